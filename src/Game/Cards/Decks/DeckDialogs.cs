using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The questions and messages that several of the deck screens share. The decks are loaded.</summary>
internal static class DeckDialogs
{
    /// <summary>Builds and stores the best deck of the collection by a quality and a race, if there is room for it.</summary>
    public static void BuildBest(int type, int race, Action? onClose = null)
    {
        var id = DeckData.GetFreeDeckId();
        if (id == 0)
        {
            Tell("サイコー編成", "デッキの空きがありません。\nデッキを削除してください。");
            return;
        }

        DeckData.CreateBestDeck(id, DeckData.CreateBestDeckData(type, race), () =>
            TellCreated("サイコー編成のデッキを作成しました。", onClose).SetText("サイコー編成完了確認"));
    }

    /// <summary>Deletes a deck when the player says yes, but never the last one.</summary>
    public static void AskToDelete(DeckData.Deck deck, Action onDeleted, Action onKept)
    {
        if (DeckData.Count() < 2)
        {
            Tell("デッキ削除", "最後のデッキは消せません。").SetOnCloseListener(onKept);
            return;
        }

        DialogController.CreateDialog<ConfirmBoard>()
            .Show("デッキ削除確認", deck.name + "を削除します\nよろしいですか？", () => DeckData.DeleteDeck(deck.id, onDeleted), onKept);
    }

    public static ReplayDeckCopyCompleteBoard TellCreated(string message, Action? onClose)
    {
        var board = DialogController.ShowDialog<ReplayDeckCopyCompleteBoard>();
        board.SetMessage(message);
        board.SetOnCloseListener(onClose);
        return board;
    }

    public static AlertDialog Tell(string title, string message)
    {
        var alert = DialogController.ShowAlert(title, message);
        alert.SetPositiveButton("閉じる", null);
        return alert;
    }
}
