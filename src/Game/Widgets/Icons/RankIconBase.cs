using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>A picture for the rank with the number of the class on it.</summary>
public abstract class RankIconBase : View
{
    private readonly ImageView icon;
    private readonly TextView text;
    private readonly string[] iconRankImage;

    protected RankIconBase(SceneObject obj, string iconName, string[] images) : base(obj)
    {
        icon = Need<ImageView>(iconName);
        text = Need<TextView>("Text_Class");
        iconRankImage = images;
    }

    /// <summary>Levels count from 1; those beyond the pictures show the nearest one.</summary>
    public int rank
    {
        set => icon.SetImageSource("home_common/ui/RankIcon/Textures/" + iconRankImage[Math.Clamp(value, 1, iconRankImage.Length) - 1]);
    }

    public int rankClass
    {
        set => text.SetText($"{value}");
    }

    public int point
    {
        set
        {
            var step = RankData.GetData(value);
            (rank, rankClass) = (step.lv, step.grade);
        }
    }
}
