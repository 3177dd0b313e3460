using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>Offers the orders of a list of helpers; a code is a place in <see cref="FriendData.SortMethods"/>.</summary>
public sealed class SortFriendBoard() : ChoiceBoard(
    "並べ替え",
    [
        new(0, "ログイン順", "icon/clock"),
        new(1, "レベル順", "icon/up"),
        new(2, "チャンス順", "icon/star"),
        new(3, "攻撃力順", "icon/attack"),
        new(4, "体力順", "icon/defence"),
    ]);
