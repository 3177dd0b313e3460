/*
 * Defines the choices of the sort dialog, which SceneFavoriteList also uses directly to sort its
 * players.
 */
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Community;

/// <summary>Offers the orders of the list of respected players.</summary>
public sealed class SortFavoriteBoard() : ChoiceBoard(Orders.Title, Orders.All)
{
    /// <summary>
    /// Numbers match positions here, and 0 is where the scene starts. Its comparison calls all
    /// players equal, so it prefers none.
    /// </summary>
    public static Choices<SortChoice<FriendData>> Orders { get; } = new("並べ替え", [
        new(0, "登録順", "icon/clock", static (_, _) => 0),
        new(1, "ランク順", "icon/ranking", PersonalData.SortRankDesc),
        new(2, "レベル順", "icon/up", PersonalData.SortLevelDesc),
        new(3, "勝利数順", "icon/battle", PersonalData.SortWinDesc),
        new(4, "注目度順", "icon/replay", PersonalData.SortReplayDesc),
        new(5, "リスペクト数順", "icon/star", PersonalData.SortFavNumDesc),
    ]);
}
