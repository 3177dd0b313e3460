/*
 * Confirms and carries out the purchase of a ready-made deck. Show fills in the dialog and wires
 * its details button; the positive button runs buy, which picks a deck number, sends the request
 * and reloads the decks before it reports. BuyResult then opens the result dialog with that
 * number, handed over in deckId.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Shop;

/// <summary>Sells a ready-made deck, which takes the player's lowest free deck number.</summary>
public sealed class BuyDeckConfirmBoard() : ShopBoardBase("shop/ui/UI_SP_00018000_Dialog_DeckCheck")
{
    private Action<int>? callback;
    private int deckId;

    /// <summary>What the result's positive button does with the new deck's number.</summary>
    public void SetOnClickCallback(Action<int>? onClick) => callback = onClick;

    public override void Show(ShopData item)
    {
        Describe(item);
        Need<ButtonView>("UI_Btn_10009300_DeckDetails").SetOnClickListener(_ => PrebuiltDeckDetailData.Load(item.id, () =>
            DialogController.CreateDialog<PrebuiltDeckDetailBoard>().Show(PrebuiltDeckDetailData.Get(), item.desc, null)));
        base.Show(item);
    }

    protected override void buy() => IfAffordable(() => DeckData.Load(() =>
    {
        deckId = DeckData.GetFreeDeckId();
        // Zero means that no number is free. The alert ends the purchase without a Report, so the
        // completion callback does not run.
        if (deckId == 0)
        {
            DialogController.ShowAlert("構築済みデッキ購入", "デッキの空きがありません。\nデッキを削除してください。");
            return;
        }

        ApiRequest.BuyDeck(item.id, deckId, () => DeckData.Load(() => Report(true)), ReportRefusal);
    }));

    protected override void BuyResult(bool result)
    {
        if (result)
        {
            var board = DialogController.CreateDialog<BuyDeckResultBoard>();
            board.SetDeckID(deckId);
            board.SetOnClickCallback(callback);
            board.Show(item);
        }
    }
}
