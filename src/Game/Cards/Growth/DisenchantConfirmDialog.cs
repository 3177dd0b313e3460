/*
 * Recomputes the yield and the hint for one card whenever the base dialog sets a count.
 */
using Quorvel.Game.Profile;

namespace Quorvel.Game.Cards;

/// <summary>Asks how many copies of one card are to be disenchanted.</summary>
public sealed class DisenchantConfirmDialog : CopiesDialog
{
    private readonly YieldView _yield;

    public DisenchantConfirmDialog() : base("deck/UI_Board_00002600_DisenchantCheck") => _yield = Need<YieldView>("Yield");

    protected override int MostCopies(UserCardData card) => Disenchantment.SpareCopies(card);

    protected override bool RefreshMessage()
    {
        var card = GetCard();
        _yield.Show(new Disenchantment([(card, GetCount())]).Yield);
        if (!card.GetDisenchantItems().Any(static item => item.itemData.IsMedal()))
        {
            _yield.HideMedals();
        }

        // With 3 copies and 3 spare, the first text shows at 3 and goes at 2; with only 2 spare,
        // the second shows at any count the buttons reach.
        SetMessage(
            GetCount() == card.count ? "すべて分解すると、この札はなくなります"
            : Disenchantment.SpareCopies(card) < card.count ? "この札は、必ず1枚残ります"
            : "");
        return true;
    }
}
