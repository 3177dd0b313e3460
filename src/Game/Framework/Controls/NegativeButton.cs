namespace Quorvel.Game.Framework;

/// <summary>The button that goes back.</summary>
public class NegativeButton : ButtonView
{
    public NegativeButton(SceneObject obj) : base(obj)
    {
    }

    public NegativeButton(string path) : base(path)
    {
    }
}
