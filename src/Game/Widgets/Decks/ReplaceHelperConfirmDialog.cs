/*
 * Fills two banners through one helper, the card lent so far under "Dst" and the one offered under
 * "Src", and keeps the offered card's id in idMonster for reading after Show.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>Asks whether another card shall be the one that the player lends.</summary>
public sealed class ReplaceHelperConfirmDialog() : CommonDialog("community/ui/UI_Cmm_30003000_Board_HelperCompare")
{
    /// <summary>The card offered.</summary>
    [Vocabulary]
    public int idMonster { get; private set; }

    public void Show(UserCardData? before, UserCardData after)
    {
        idMonster = after.GetId();
        Fill("Dst", before);
        Fill("Src", after);
        Show();
    }

    private void Fill(string place, UserCardData? card)
    {
        var banner = Need<View>(place).Need<FriendMonsterHelperListRow>("UI_DE_10002000_CardBannerPanel");
        banner.SetCard(card);
        // No card lent yet is allowed for: the count then reads 0.
        banner.SetPossession($"{card?.count ?? 0}");
    }
}
