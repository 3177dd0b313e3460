using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>The red NEW mark that screens pin onto buttons.</summary>
public sealed class NewBadge : View
{
    public NewBadge() : this("home_common/ui/Frame/UI_Cmn_20004000_Badge")
    {
    }

    private NewBadge(string template) : base(template) => SetPosition(0, 0);

    /// <summary>Where the badge sits on its parent.</summary>
    public enum SET
    {
        DEFAULT,
        CENTERTOP,
        RIGHTTOP,
        RIGHTCENTER,
        LEFTTOP,
    }

    /// <summary>Pins a badge on. A layout moves it off its picture with a part named "BadgePlace"; on a "GemPlace" it is a small gem.</summary>
    public static NewBadge? SetBadge(View? parent, SET mode)
    {
        if (parent is null)
        {
            return null;
        }

        var gemPlace = parent.FindView("GemPlace");
        var badge = gemPlace is null ? new NewBadge() : new NewBadge("home_common/ui/Frame/Gem");
        badge.Set(gemPlace ?? parent.FindView("BadgePlace") ?? parent, mode);
        return badge;
    }

    public static void RemoveBadge(NewBadge? badge)
    {
        if (badge?.GetParent() is { } parent)
        {
            parent.RemoveView(badge);
            badge.SetVisible(false);
            badge.Destroy();
        }
    }

    public void Set(View parent, SET mode)
    {
        var (own, on) = (GetRect(), parent.GetRect());
        SetParent(parent, false);
        var (left, right) = (on.X - (own.X * 0.5f), on.Max.X - (own.Max.X * 0.5f));
        // A view's rectangle has its upper edge as its place.
        var top = on.Y - (own.Y * 0.5f);
        var (x, y) = mode switch
        {
            SET.CENTERTOP => (0, on.Y * 0.5f),
            SET.RIGHTCENTER => (right, own.Y),
            SET.LEFTTOP => (left, top),
            _ => (right, top),
        };
        SetPosition(x, y);
    }
}
