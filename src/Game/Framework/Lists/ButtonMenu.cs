using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Buttons that stay where their template puts them and are told apart by their order. Other children only count.</summary>
public sealed class ButtonMenu(SceneObject obj) : View(obj)
{
    public void SetOnItemClickListener(Action<int> listener)
    {
        foreach (var (position, child) in rect.Children.Index())
        {
            if (child.Object.Get<ButtonControl>() is not null)
            {
                new ButtonView(child.Object).SetOnClickListener(_ => listener(position));
            }
        }
    }
}
