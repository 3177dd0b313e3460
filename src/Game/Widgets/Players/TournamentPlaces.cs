using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>The banner of a tournament and the places that the player has in it, wherever a layout shows them.</summary>
public static class TournamentPlaces
{
    public const int RankedByClassToo = 1;

    public static void Show(View layout, UserBattleData data)
    {
        layout.Need<ImageView>("Img_Banner").SetImageSource("playerbattle/ui/Textures/" + data.GetBanner());
        layout.Need<View>("TotalPlace02").SetVisible(data.GetRankingType() == RankedByClassToo);
        foreach (var (index, place) in data.GetRanking().Index())
        {
            layout.Write($"Text_Place{index + 1:00}_Value", place > 0 ? Util.NumberString(place) : "-");
        }
    }
}
