using Quorvel.Engine.Animation;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>The button that goes on; it moves when it is pressed.</summary>
public class PositiveButton : ButtonView
{
    public PositiveButton(SceneObject obj) : base(obj)
    {
        obj.GetOrAdd<AnimationPlayer>().Controller = AssetManager.Load<AnimationController>("default/Button");
        SetTransition(ControlLook.Animation);
    }

    public PositiveButton(string path) : this(Inflate(path))
    {
    }
}
