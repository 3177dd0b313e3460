using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>One of the player's cards with its copies, chance and skill.</summary>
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
    }
}
