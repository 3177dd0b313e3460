using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Community;

/// <summary>Offers the orders of the list of respected players.</summary>
public sealed class SortFavoriteBoard() : ChoiceBoard(
    "並べ替え",
    [
        new(0, "登録順", "icon/clock"),
        new(1, "ランク順", "icon/ranking"),
        new(2, "レベル順", "icon/up"),
        new(3, "勝利数順", "icon/battle"),
        new(4, "注目度順", "icon/replay"),
        new(5, "リスペクト数順", "icon/star"),
    ])
{
    /// <summary>The order of each code; the first keeps the list as it is.</summary>
    public static IReadOnlyList<Comparison<FriendData>?> SortMethods { get; } =
    [
        null, PersonalData.SortRankDesc, PersonalData.SortLevelDesc, PersonalData.SortWinDesc,
        PersonalData.SortReplayDesc, PersonalData.SortFavNumDesc,
    ];
}
