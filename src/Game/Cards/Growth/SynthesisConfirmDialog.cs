/*
 * Prices a synthesis of several copies and previews the chance it would give. RefreshMessage works
 * both out anew from the current count, while the player's gold is written once, on creation.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Cards;

/// <summary>Asks how many copies are to be merged into a card.</summary>
public sealed class SynthesisConfirmDialog : CopiesDialog
{
    private readonly GrowthView _growth;
    private readonly TextView txtGold;

    public SynthesisConfirmDialog() : base("deck/UI_Board_00002600_SynthesisCheck")
    {
        _growth = Need<GrowthView>("Growth");
        txtGold = Need<TextView>("Text_GoldValue");
        Write("Text_PossessionGoldValue", Util.NumberString(UserData.GetGold()));
    }

    protected override int MostCopies(UserCardData card) => card.GetSynthesisCount();

    /// <summary>
    /// The result tells whether the player can pay; a cost equal to the gold held still counts as
    /// payable. The preview adds the chance step, at least 1, for every copy.
    /// </summary>
    protected override bool RefreshMessage()
    {
        var card = GetCard();
        var cost = GetCount() * card.GetSynthesizeGold();
        var isShort = cost > UserData.GetGold();
        txtGold.Show(Util.NumberString(cost), isShort);
        _growth.Show(card, card.lv + (GetCount() * Math.Max(card.GetChanceStep(), 1)));
        return !isShort;
    }
}
