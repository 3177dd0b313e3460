using System.Numerics;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>Arrows that point at the control a lecture has just explained. An arrow that was hidden is used again.</summary>
public sealed class NavigationArrow(View layer)
{
    private readonly List<View> _arrows = [];

    public View Show(Vector2 position)
    {
        var arrow = _arrows.Find(static arrow => !arrow.IsVisible()) ?? AddArrow();
        arrow.SetScreenPosition(position);
        arrow.SetVisible(true);
        arrow.Play("On");
        return arrow;
    }

    private View AddArrow()
    {
        var arrow = new View("tutorial/ui/UI_TT_50002000_Arrow");
        _arrows.Add(arrow);
        layer.AddView(arrow);
        return arrow;
    }
}
