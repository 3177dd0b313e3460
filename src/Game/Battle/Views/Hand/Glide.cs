using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Lets the children of a layout glide to the places that a change gives them.</summary>
internal static class Glide
{
    public const float Seconds = 0.3f;

    /// <summary>Those who were there before start from where they are, even in mid-glide; newcomers stand in place at once.</summary>
    public static void Through(ViewGroup layout, Easing easing, Action change)
    {
        var parent = layout.GetTransform();
        var before = parent.Children.Select(static child => (child, child.LocalPosition, child.LocalEuler)).ToList();
        before.ForEach(static start => Tweens.Cancel(start.child.Object));
        change();
        foreach (var (child, position, rotation) in before.Where(start => start.child.Parent == parent))
        {
            Tweens.Move(child.Object, child.LocalPosition, Seconds).Ease(easing);
            Tweens.Rotate(child.Object, child.LocalEuler, Seconds).Ease(easing);
            (child.LocalPosition, child.LocalEuler) = (position, rotation);
        }
    }
}
