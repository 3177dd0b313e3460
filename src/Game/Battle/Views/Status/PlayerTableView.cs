/*
 * Shows a player's name, attributes, rank and life. The rank is either a word or an icon: each
 * SetRank overload shows its own widget and hides the other, so the last call wins. Both stay
 * hidden until one of them is called.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>The plate beside an avatar: name, rank and life.</summary>
public sealed class PlayerTableView : View
{
    private readonly AttributeIcons _icons;
    private readonly TextView txtName;
    private readonly TextView txtRank;
    private readonly RankMiniIcon rankIcon;
    private readonly LifeGauge lifeGauge;

    public PlayerTableView(SceneObject obj) : base(obj)
    {
        _icons = new(this);
        txtName = Need<TextView>("TxtName");
        txtRank = Need<TextView>("TxtRank");
        rankIcon = Need<RankMiniIcon>("RankIcon");
        lifeGauge = new(this, "LifeText");
        SetName("");
        txtRank.SetVisible(false);
        rankIcon.SetVisible(false);
    }

    public new void SetName(string name) => txtName.SetText(name);

    /// <summary>A word in the place of the rank label.</summary>
    public void SetRank(string rank)
    {
        txtRank.SetText(rank);
        txtRank.SetVisible(true);
        rankIcon.SetVisible(false);
    }

    public void SetRank(int points)
    {
        rankIcon.point = points;
        rankIcon.SetVisible(true);
        txtRank.SetVisible(false);
    }

    public void SetAttr(int attr) => _icons.Show(attr);

    /// <summary>
    /// Redraws the last life against the new maximum at once; a maximum below 1 counts as 1.
    /// </summary>
    public void SetMaxLife(int max) => lifeGauge.SetMax(max);

    /// <summary>
    /// A life above the maximum raises it: after a maximum of 200, a life of 250 fills the bar, and
    /// 200 then fills four fifths.
    /// </summary>
    public void SetLife(int life) => lifeGauge.Set(life);
}
