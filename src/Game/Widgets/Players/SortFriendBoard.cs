using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>Offers the orders of a list of friends or helpers.</summary>
public sealed class SortFriendBoard() : ChoiceBoard(Orders.Title, Orders.All)
{
    public static Choices<SortChoice<FriendData>> Orders { get; } = new("並べ替え", [
        new(0, "ログイン順", "icon/clock", PersonalData.SortLoginTimeDesc),
        new(1, "レベル順", "icon/up", PersonalData.SortLevelDesc),
        new(2, "チャンス順", "icon/star", FriendData.SortChanceDesc),
        new(3, "攻撃力順", "icon/attack", FriendData.SortAttackDesc),
        new(4, "体力順", "icon/defence", FriendData.SortDeffenceDesc),
    ]);
}
