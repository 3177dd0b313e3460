/*
 * Hands RankIconBase the large layout's image and its eight pictures, ordered by level: level 1
 * takes the first, level 9 is clamped to the last.
 */
namespace Quorvel.Game.Widgets;

/// <summary>The large emblem of a rank.</summary>
public class RankIcon(SceneObject obj) : RankIconBase(obj, "Img_Icon", Emblems)
{
    private static readonly string[] Emblems =
    [
        "UI_Rank_00002010_RankE", "UI_Rank_00002020_RankD", "UI_Rank_00002030_RankC", "UI_Rank_00002040_RankB",
        "UI_Rank_00002050_RankA", "UI_Rank_00002060_RankAA", "UI_Rank_00002070_RankS", "UI_Rank_00002080_RankSS",
    ];

    public RankIcon() : this(Inflate("home_common/ui/RankIcon/UI_Rank_00001000_RankIcon"))
    {
    }
}
