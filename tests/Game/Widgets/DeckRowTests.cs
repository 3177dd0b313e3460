/*
 * Runs deck widgets inside a PlayerHost with a mid-game career and checks what they show, report
 * and send. Starter is the baseline deck, and WithGaps derives an incomplete one from it, so the
 * tests can set the two against each other. Deck summaries are checked as plain data, while lists,
 * boards and dialogs are shown, given time to settle and then tapped by their visible text. Look
 * carries the shared open, settle and answer sequence for dialogs.
 */
using Quorvel.Engine;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Widgets;

public sealed class DeckRowTests : IDisposable
{
    private readonly PlayerHost _host = new(Career.MidGame);

    private static DeckData.Deck Starter => DeckData.GetDeck(1)!;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Empty_slots_and_cards_that_are_not_owned_leave_a_deck_incomplete()
    {
        var borrowed = new DeckData.Deck(Starter);
        // Picks the first id from 200101 to 200120 for which the player has no card. First throws
        // if all twenty are owned, so the career must leave at least one out.
        borrowed.card[0] = new Card(Enumerable.Range(200101, 20).First(static id => UserCardData.Get(id) is null), 0);
        DeckDispData[] summaries = [new(Starter), new(WithGaps()), new(borrowed)];
        // The race counts add up to the filled slots: 62 for the full deck and 62 - 3 = 59 with
        // three gaps. The borrowed card still counts towards its race, so that deck has no empty
        // slot and is incomplete purely through ownership. The first result also shows that
        // changing borrowed leaves Starter as it was.
        Assert.Equal([(false, 0, 62), (true, 3, 59), (true, 0, 62)], summaries.Select(static deck => (deck.uncomplete, deck.None, deck.race.Sum())));
    }

    [Fact]
    public void A_list_tells_taps_on_a_deck_its_settings_and_the_new_deck_apart()
    {
        var list = new DeckListView(new SceneObject("List", rect: true));
        SceneBase.GetCurrent()!.AddView(list);
        list.SetWidth(1080);
        list.SetHeight(1200);
        List<string> heard = [];
        list.SetOnItemClickListener((_, _, position) => heard.Add($"row {position}"));
        list.SetOnImageClickListener(id => heard.Add($"settings {id}"));
        // Positions follow this order: 0 is the full deck, 1 the one with gaps and 2 the null
        // entry that stands for a new deck.
        list.SetList([new(Starter), new(WithGaps()), new(null)]);
        _host.Advance(0.1f);
        _host.Moment("deck-list");
        _host.Tap("未完成");
        _host.Tap("空き");
        _host.Tap("新規作成");
        // The settings listener receives the deck id, 7 from WithGaps, while the row listener
        // receives a list position. A tap that reached both listeners would add a further entry
        // and fail the comparison.
        Assert.Equal(["settings 7", "row 1", "row 2"], heard);

        var mark = new DeckListRow.RaceNoneView();
        SceneBase.GetCurrent()!.AddView(mark);
        mark.SetData(3);
        // Calling without a number after a 3 must empty the text, since a reused view would
        // otherwise keep the old count.
        mark.SetData();
        Assert.Equal("", mark.Need<TextView>("Text_Sheets").GetText());
        mark.Destroy();

        var detail = new DeckDetailView();
        SceneBase.GetCurrent()!.AddView(detail);
        list.SetVisible(false);
        detail.Show(Starter);
        _host.Advance(0.1f);
        _host.Moment("deck-detail");
        _host.Tap("OK");
        Assert.False(detail.IsVisible());
    }

    [Fact]
    public void Only_a_complete_deck_gets_a_code_which_can_be_copied()
    {
        DeckCodeBoard.Issue(WithGaps());
        _host.Answer("デッキが完成していません。");
        _host.Settle();
        DeckCodeBoard.Issue(Starter);
        _host.Tap("コピー");
        _host.Settle();
        _host.Moment("deck-code");
        Assert.Equal(_host.Text("Text_DeckCode"), PlatformServices.Clipboard.Text);
        // Counts requests over both calls to Issue, so it also proves that the incomplete deck
        // sent none.
        Assert.Single(_host.Requests, static request => request.Contains("deckcode_register"));
    }

    [Fact]
    public void Small_boards_compare_cards_and_tell_about_copies_of_decks()
    {
        // The second card is the ninth from the end, so the player needs at least nine cards.
        var (before, after) = (UserCardData.GetAt(3), UserCardData.GetAt(UserCardData.GetCount() - 9));
        Look<ReplaceConfirmDialog>("compare-cards", after.GetName(), board => board.Show(before, after));
        Look<ReplaceHelperConfirmDialog>("compare-helpers", "設定なし", board => board.Show(null, after));
        Look<NoneCardBoard>("no-card", "札がありません", static board => board.Show());
        Look<ReplayDeckCopyConfirmBoard>("copy-deck", "レンさん", static board => Tell(board, "レンさんのデッキをコピーします。\nよろしいですか？"));
        Look<ReplayDeckCopyCompleteBoard>("copied-deck", "レンさん", static board => Tell(board, "レンさんのデッキを作成しました。"));

        static void Tell(ReplayDeckConfirmBoardBase board, string message)
        {
            board.SetMessage(message);
            board.Show();
        }
    }

    private static DeckData.Deck WithGaps()
    {
        var deck = new DeckData.Deck(Starter) { id = 7, name = "作りかけのデッキ", thumbnail = 0, sleeve = 7003 };
        // Card id 0 marks an empty slot. The three slots share one Card instance.
        deck.card[0] = deck.card[1] = deck.card[2] = new Card(0, 0);
        return deck;
    }

    /// <summary>
    /// Settles once before the answer so the dialog has opened, and once after it so the dialog is
    /// gone before the next one is created.
    /// </summary>
    private void Look<T>(string moment, string text, Action<T> show) where T : CommonDialog, new()
    {
        show(DialogController.CreateDialog<T>());
        _host.Settle();
        _host.Moment(moment);
        _host.Answer(text, "BtnPositive");
        _host.Settle();
    }
}
