namespace Quorvel.Game.Widgets;

/// <summary>The small label of a rank, for the side of a name.</summary>
public class RankMiniIcon(SceneObject obj) : RankIconBase(obj, "Img_Label", Labels)
{
    private static readonly string[] Labels =
    [
        "UI_Rank_00012010_RankE", "UI_Rank_00012020_RankD", "UI_Rank_00012030_RankC", "UI_Rank_00012040_RankB",
        "UI_Rank_00012050_RankA", "UI_Rank_00012060_RankAA", "UI_Rank_00012070_RankS", "UI_Rank_00012080_RankSS",
    ];

    public RankMiniIcon() : this(Inflate("home_common/ui/RankIcon/UI_Rank_00011000_RankLabel"))
    {
    }
}
