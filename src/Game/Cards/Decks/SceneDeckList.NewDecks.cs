/*
 * Holds the four ways to a new deck that ShowMethods offers, and the copying of a replay's deck.
 * The starter deck and a plain copy go through CreateDeckFromCopy, which replaces the list with
 * the editor; an automatic deck or one from a code leaves the player on the list, which is
 * refreshed. A replay's deck passes from AskToCopy to CopyDeckData, and the screen finishes when
 * the closing message is dismissed. Server replies are wrapped in WhileHere, so they do nothing
 * once the player has left.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The ways in which a deck comes to be.</summary>
public sealed partial class SceneDeckList
{
    private const string OwnersDeck = "のデッキ";

    private void ShowMethods()
    {
        var board = DialogController.CreateDialog<DeckEditMethodBoard>();
        board.SetOnCreateClickListener(() => CreateDeckFromCopy(0));
        board.SetOnCopyClickListener(() => StartScene(DeckSelectIntents.Scene, DeckSelectIntents.MakeCopyIntent(), REQUEST_DECKCOPY));
        board.SetOnAutoClickListener(() =>
            DialogController.ShowDialog<DeckAutoGenerateBoard>().SetOnComplete((type, race) => DeckDialogs.BuildBest(type, race, WhileHere(Refresh))));
        board.SetOnCodeClickListener(coded => DialogController.CreateDialog<DeckCodeDetailBoard>().Show(coded, () => CopyDeckCodeData(coded)));
        board.Show();
    }

    /// <summary>Copies a deck, or with 0 the starter deck, and gives way to the editor.</summary>
    private void CreateDeckFromCopy(int copyId)
    {
        // Taken once and kept, because the callback must open the very number that was created.
        // GetFreeDeckId gives 0 when there is no room; the row that leads here is listed only
        // while CanCreateDeck holds.
        var id = DeckData.GetFreeDeckId();
        DeckData.CreateDeck(id, copyId, WhileHere(() => SceneDeckEdit.Replace(this, id)));
    }

    private void CopyDeckCodeData(DeckData.Deck coded) =>
        DeckData.CopyDeck(DeckData.GetFreeDeckId(), DeckData.CreateOwnedCopy(coded.name, coded.card), WhileHere(() =>
        {
            Refresh();
            DeckDialogs.TellCreated("デッキコードのデッキを作成しました。", null);
        }));

    /// <summary>Offers to put a replay's deck in the place of one of the player's or, without one, into a free place.</summary>
    private void AskToCopy(ReplayUserData user, DeckData.Deck? replaced)
    {
        var board = DialogController.ShowDialog<ReplayDeckCopyConfirmBoard>();
        board.SetMessage(replaced is null
            ? $"{user.GetName()}さんのデッキをコピーします。\nよろしいですか？"
            : $"{user.GetName()}さんのデッキを\nあなたの\n{replaced.name}に\n上書きしてよろしいですか？\n\nこの操作は戻せません。");
        // A replaced deck gives up its number to the copy; without one the next free number is
        // used.
        board.SetOnPositiveClickListener(() => CopyDeckData(user, replaced?.id ?? DeckData.GetFreeDeckId()));
    }

    private void CopyDeckData(ReplayUserData user, int id)
    {
        // The suffix has four characters, so the player's name is shortened to DECK_NAME_MAX less
        // four and the suffix stays whole.
        var name = Util.Shorten(user.GetName(), DeckData.DECK_NAME_MAX - OwnersDeck.Length) + OwnersDeck;
        DeckData.CopyDeck(id, DeckData.CreateOwnedCopy(name, user.GetDeck().GetCardList()), WhileHere(() =>
        {
            Refresh();
            DeckDialogs.TellCreated($"{user.GetName()}さんのデッキを作成しました。", Finish);
        }));
    }
}
