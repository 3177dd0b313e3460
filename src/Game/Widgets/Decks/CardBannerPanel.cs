using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>One of the player's cards with its copies, chance and skill, or an empty slot of a deck.</summary>
public class CardBannerPanel(SceneObject obj) : FriendMonsterHelperListRow(obj)
{
    public CardBannerPanel() : this("deck/ui/UI_DE_10002000_CardBannerPanel")
    {
    }

    public CardBannerPanel(string path) : this(Inflate(path))
    {
    }

    public void SetData(UserCardData card)
    {
        SetCard(card);
        SetPossession($"{card.count}");
        var isEmptySlot = card.GetId() == 0;
        Need<View>("CardPossetion").SetActive(!isEmptySlot);
        Need<View>("Chance").SetActive(!isEmptySlot);
        if (isEmptySlot)
        {
            SetMonster(card.IsSummon() ? $"未セット（{card.GetPokerHandName()}）" : "未セット");
            WriteOrHide("Text_State", "この枠には、まだ札が入っていません");
        }
    }
}
