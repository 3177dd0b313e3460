using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>Shows the code by which others can copy a deck.</summary>
public sealed class DeckCodeBoard() : CommonDialog("deck/UI_DE_40021000_DeckCodeChecked")
{
    /// <summary>Gets and shows the code of a deck, or says that the deck is not complete. The action follows either.</summary>
    public static void Issue(DeckData.Deck deck, Action? onClose = null)
    {
        if (new DeckDispData(deck).uncomplete)
        {
            DialogController.ShowAlert("デッキコード発行", "デッキが完成していません。\nデッキコードの発行はできません。\nデッキを完成させてください。", onClose);
            return;
        }

        DeckData.RegisterDeckCode(deck.id, code =>
        {
            var board = DialogController.CreateDialog<DeckCodeBoard>();
            board.SetOnCloseListener(onClose);
            board.Show(code);
        });
    }

    public void Show(string code)
    {
        Write("Text_DeckCode", code);
        Need<ButtonView>("BtnCopy").SetOnClickListener(_ =>
        {
            ClipboardCtrl.ClipboardString = code;
            SetMessage("デッキコードをコピーしました。");
        });
        Show();
    }
}
