/*
 * Follows an edit to a deck from the screen to the stored deck, with the detours of a failed save,
 * a restart, a refused save and a visit to another screen. Open starts the editor on deck 2,
 * prepared with AddGappyDeck; Change goes through the picker to fill a slot, and Reopen restarts
 * the game on the same player. The tests then compare Shown, the ids on screen, with
 * host.Stored(2) and Known(2). DeckEditListTests and DeckRoadTests borrow helpers from here.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.DeckPlay;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckEditTests
{
    internal const string Slots = "DeckCardList";
    internal const string Owned = "ReserveCardList";
    internal const string Candidates = "Candidates";

    private const string Question = "保存せずに終了してよろしいですか？";

    [Fact]
    public void Edits_reach_the_stored_deck_only_by_saving()
    {
        // The test passes through the editor three times: edits dropped, the same edit saved, and
        // the saved deck read back. Both restarts matter, because they show that the result does
        // not hang on what the running game remembers.
        using var host = Open();
        var before = host.Stored(2);
        host.Look("deck-edit");
        Assert.Equal(before, Shown());
        // An id of 0 marks an empty slot, so the counter has to equal the number of other entries.
        Assert.Equal($"{before.Count(static card => card != 0)}", host.Text("Text_Filled"));

        var chosen = FillGap(host);
        host.Look("deck-edit-changed");
        host.Press(Key.Escape);
        host.Look("deck-edit-leaving");
        host.Answer(Question, "いいえ");
        // Leaving for the shop has to ask just as Escape did, and a refusal keeps both the screen
        // and the edit.
        host.Press("ショップ", "いいえ");
        Assert.Equal(("DeckEdit", chosen), (host.ScreenName, Shown()[Gap]));
        host.Press("BtnBack", "はい");
        host.WaitForScreen(PlayerHost.Ground);
        Assert.Equal(before, Known(2));

        Reopen(host);
        Assert.Equal(before, Shown());
        // The snapshot becomes the expected deck: one entry changes, so the later comparisons also
        // catch a save that disturbs another slot.
        before[Gap] = FillGap(host);
        host.Press("保存");
        host.Answer("保存しました。", "閉じる");
        host.Press("BtnBack");
        host.WaitForScreen(PlayerHost.Ground);
        Assert.Equal(SceneBase.RESULT_OK, host.Result!.Value.Code);

        Reopen(host);
        Assert.Equal(before, Shown());
        Assert.Equal(before, host.Stored(2));
        // The last slot was empty from the start and still is, so a deck with holes can be saved
        // and comes back with its 0 in place.
        Assert.Equal(0, before[^1]);
    }

    [Fact]
    public void A_save_that_fails_keeps_the_edits()
    {
        using var host = Open();
        var chosen = FillGap(host);
        host.IsServerAway = true;
        host.Tap("保存");
        host.WaitFor("サーバーに接続できません");
        // The screen keeps the new card while the deck the game knows still has 0 in the gap.
        Assert.Equal((chosen, 0), (Shown()[Gap], Known(2)[Gap]));

        host.IsServerAway = false;
        host.Tap("リトライ");
        host.Answer("保存しました。", "閉じる");
        Assert.Equal(chosen, host.Stored(2)[Gap]);
    }

    [Fact]
    public void Unsaved_edits_outlast_the_end_of_the_game_until_the_player_drops_them()
    {
        using var host = Open();
        var chosen = FillGap(host);
        // The restart comes without saving or leaving, so the edit can return only from a draft
        // kept outside the stored deck.
        Reopen(host);
        host.Look("deck-edit-draft");
        host.Answer("保存していない変更が残っていました。", "閉じる");
        Assert.Equal((chosen, 0), (Shown()[Gap], Known(2)[Gap]));

        host.Press("BtnBack", "はい");
        host.WaitForScreen(PlayerHost.Ground);
        Reopen(host);
        // Dropping the edits must also drop the draft: no notice appears after this restart and
        // the gap is 0 again.
        Assert.Equal((false, 0), (DialogController.IsShow(), Shown()[Gap]));
    }

    [Fact]
    public void Edits_can_be_saved_after_a_night()
    {
        using var host = Open();
        var chosen = FillGap(host);
        // Thirty hours pass with the editor open, so the save has to work more than a day after
        // the edit.
        host.Sleep(TimeSpan.FromHours(30));
        host.Tap("保存");
        host.Answer("保存しました。", "閉じる");
        Assert.Equal(chosen, host.Stored(2)[Gap]);
    }

    [Fact]
    public void A_card_that_has_gone_meanwhile_leaves_the_other_edits_to_be_saved()
    {
        using var host = Open();
        var gone = FillGap(host);
        var summon = Change(host, slot: 61);
        // The card vanishes from the player's data behind the running game, which still shows it
        // in the gap. The first save is therefore refused; the second must go through with the gap
        // empty and slot 61 filled.
        host.ChangePlayer(scope => scope.Player.Cards.RemoveAll(card => card.Id == gone));
        host.Press("保存");
        host.Answer("保存できませんでした。", "閉じる");
        host.Settle();
        host.Press("保存");

        Assert.Equal((0, summon), (host.Stored(2)[Gap], host.Stored(2)[61]));
    }

    [Fact]
    public void The_collection_offers_a_card_for_its_own_slot_and_leaves_the_fixed_cards_alone()
    {
        using var host = Open(page: 1);
        // The card must be picked out before the swap, since the later steps look for the same
        // object in both lists.
        var offered = CardsOn(Owned).First(card => InSlot(Gap)(card));
        host.TapTile(Owned, static card => card.GetNumber() == 7);
        Assert.False(DialogController.IsShow());

        host.TapTile(Owned, card => card == offered);
        host.Look("deck-edit-replace");
        // The hidden page is scrolled to its end first, so the check for a view at index 0 after
        // the swap fails if that grid is left at the bottom.
        GridOn(Slots).SetScrollPosition(1, false);
        host.Press("入れ替える");
        Assert.All([Slots, Owned], static page => Assert.NotNull(GridOn(page).GetView(0)));
        host.Look("deck-edit-owned");
        Assert.Equal(offered.GetId(), Shown()[Gap]);

        // Now that the card is in the deck, tapping it opens the picker for its slot, which must
        // not offer the card itself.
        host.TapTile(Owned, card => card == offered);
        Assert.Equal("DeckEditCardList", host.ScreenName);
        Assert.DoesNotContain(offered, CardsOn(Candidates));
    }

    [Fact]
    public void Growing_a_card_asks_first_and_comes_back_to_the_edits()
    {
        using var host = Open();
        var chosen = FillGap(host);
        // Holding for 0.8 seconds, unlike a tap, leads to the card's details instead of the
        // picker.
        host.TapTile(Slots, InSlot(Gap), seconds: 0.8f);
        host.Press("Btn_Synthesis");
        host.Answer(Question, "はい");
        host.WaitForScreen("CardList");
        host.Press("キャンセル", "BtnBack");
        host.WaitForScreen("DeckEdit");

        Assert.Equal(chosen, Shown()[Gap]);
    }

    [Fact]
    public void A_card_can_be_chosen_for_a_stored_deck_that_is_named_by_its_number()
    {
        using var host = new PlayerHost(Career.Everything);
        // The order counts: the deck is added to the player, then loaded, and only then read
        // through DeckData for the intent.
        host.ChangePlayer(AddGappyDeck);
        host.Load();
        host.Open("scene/DeckEditCardList", Intent().Set("beforeCard", (UserCardData)DeckData.GetDeck(2)!.card[Gap]));
        var chosen = CardsOn(Candidates)[0];
        host.TapTile(Candidates, card => card == chosen);
        host.Press("入れ替える");
        host.WaitForScreen(PlayerHost.Ground);
        Assert.Equal(chosen.GetId(), host.Result!.Value.Data!.Get("cardID", 0));
    }

    /// <summary>
    /// The page goes into the intent as Category: 0 opens on the slots, 1 on the player's
    /// collection.
    /// </summary>
    internal static PlayerHost Open(int page = 0, Career career = Career.Everything) =>
        PlayerHost.At("scene/DeckEdit", career, Intent().Set("Category", page), AddGappyDeck);

    /// <summary>
    /// Prepares no deck, so whatever was stored or drafted before the restart is what the editor
    /// meets.
    /// </summary>
    internal static void Reopen(PlayerHost host)
    {
        host.Restart();
        host.Open("scene/DeckEdit", Intent());
    }

    /// <summary>Puts the first card on offer into a slot, and returns its id.</summary>
    internal static int Change(PlayerHost host, int slot)
    {
        host.TapTile(Slots, InSlot(slot));
        // Read before the tap, because the candidates are gone once the editor is back. The index
        // fails if the slot has no other card on offer.
        var chosen = CardsOn(Candidates)[0];
        host.TapTile(Candidates, card => card == chosen);
        host.Press("入れ替える");
        host.WaitForScreen("DeckEdit");
        return chosen.GetId();
    }

    private static int FillGap(PlayerHost host) => Change(host, Gap);

    private static SceneBase.Intent Intent() => new SceneBase.Intent().Set("deckId", 2);

    /// <summary>
    /// Position equals slot number only while the slot page is unfiltered; indexing with Gap relies
    /// on that.
    /// </summary>
    private static int[] Shown() => [.. CardsOn(Slots).Select(static card => card.GetId())];
}
