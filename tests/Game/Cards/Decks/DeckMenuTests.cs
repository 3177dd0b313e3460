/*
 * Covers the deck menu, where each entry opens a screen or acts on the decks at once, and the
 * separate creation screen. The tests press entries by their text or object name, answer the
 * dialogs, and then compare the client's decks with the server's or count the requests.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.DeckPlay;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckMenuTests
{
    [Fact]
    public void Every_entry_leads_to_its_screen_and_the_badges_go_when_the_new_cards_are_seen()
    {
        using var host = PlayerHost.At("scene/Deck", prepare: static scope => scope.Player.Cards[0].IsNew = true);
        host.Look("deck-menu");
        Assert.True(host.Shows("NEW"));

        (string Entry, string Screen)[] entries =
        [
            ("札一覧", "CardList"), ("UI_DE_30003000_DeckEdit", "DeckList"), ("所持札から編成", "DeckList"), ("札合成", "CardList"),
            ("札覚醒", "CardList"), ("札分解", "CardList"), ("覚醒素材一覧", "SynthesisItemList"),
        ];
        foreach (var (entry, screen) in entries)
        {
            host.Tap(entry);
            host.WaitForScreen(screen);
            // The title must repeat the entry's text, as several entries share the CardList screen
            // and differ only in its type. Entries that lead to the deck list are exempt.
            Assert.True(screen == "DeckList" || host.Sees(entry), $"{entry} leads to a list with another title.");
            host.Tap("BtnBack");
            host.WaitForScreen("Deck");
            // The first entry already shows the new card, so no badge may be left from the first
            // return onwards. A hidden badge keeps its text, hence the look at IsActive.
            Assert.DoesNotContain(
                ScreenObjects.Find("Menu")[0].FindAllBelow<Engine.Ui.TextGraphic>(), static text => text.Text == "NEW" && text.Object.IsActive);
        }
    }

    [Fact]
    public void Best_decks_are_built_until_no_place_is_free()
    {
        using var host = PlayerHost.At("scene/Deck");
        // Each round must add a deck, or the loop would not end.
        while (DeckData.CanCreateDeck())
        {
            host.Press("サイコー編成");
            host.Look("deck-best-built");
            host.Answer("サイコー編成のデッキを作成しました。");
            host.Settle();
        }

        Assert.Equal(Known(2), host.Stored(2));
        // With no free place the client refuses by itself, without asking the server.
        Assert.Empty(host.RequestsDuring(() => host.Press("サイコー編成")));
        host.Answer("デッキの空きがありません。", "閉じる");
    }

    [Fact]
    public void A_deck_is_deleted_after_a_yes_but_never_the_last()
    {
        using var host = PlayerHost.At("scene/Deck", prepare: AddGappyDeck);
        // A "no" leaves both decks in place. The same deck is then deleted with a "yes", after
        // which the starter deck is the last and is refused.
        host.Press("デッキ削除", Gappy, "いいえ");
        Assert.Equal(2, DeckData.Count());

        host.Press("デッキ削除", Gappy);
        host.Look("deck-delete");
        host.Press("はい", "デッキ削除", Starter);
        host.Answer("最後のデッキは消せません。", "閉じる");

        Assert.Empty(host.Stored(2));
        // One request in all: neither the declined deletion nor the refused one reached the
        // server.
        Assert.Equal(1, host.Asked("deck_delete"));
    }

    [Fact]
    public void A_new_player_is_told_about_decks_once()
    {
        using var host = PlayerHost.At("scene/Deck", Career.New);
        Assert.True(DialogController.IsShow());
        // The dialog must be read to its end before the tutorial counts as complete.
        host.PassBoards();
        Assert.True(UserData.IsCompleteTutorial(TutorialData.ID_DECK_EDIT));
    }

    [Fact]
    public void The_separate_creation_screen_copies_a_deck_under_the_given_number()
    {
        // The number is 3 although 2 would be the next, so the copy must go by the intent and not
        // by the first free place.
        using var host = PlayerHost.At("scene/DeckCreate", intent: new SceneBase.Intent().Set("deckId", 3));
        host.Look("deck-create");
        host.Press("BtnCopy", Starter);
        host.WaitForScreen("DeckEdit");

        Assert.Equal(host.Stored(1), host.Stored(3));
    }
}
