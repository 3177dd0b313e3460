/*
 * Checks that breaking up cards takes and yields exactly what the dialogs announce, for a single
 * card, a hand-picked selection and the surplus of full-grown cards. These tests open the card
 * list on a prepared player, read the figures from the confirmation, confirm, and compare them
 * with the result dialog and with the counts, gold and materials in the profile. Two further tests
 * create the bulk dialogs directly to check their counting and layout.
 */
using Quorvel.Game.Cards;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Server.Accounts;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.CardListPlay;
using static Quorvel.Game.Tests.Widgets.CardScreen;
using static Quorvel.Game.Widgets.CardListIntents;

namespace Quorvel.Game.Tests.Cards;

public sealed class DisenchantTests
{
    /// <summary>
    /// Sums five consecutive material ids, so a test can compare totals without knowing which kinds
    /// a card yields; a wrong mix with the right total would pass.
    /// </summary>
    private static int Drops => Enumerable.Range(ItemIds.ID_MAT_MIN, 5).Sum(static id => UserItemData.Get(id).count);

    [Fact]
    public void A_card_that_was_just_unlocked_goes_whole_and_yields_what_was_promised()
    {
        using var host = Open(TYPE_NORMAL, scope => scope.Owns(Emperor, 3, 10, isLocked: true));
        var (before, gold) = (Drops, UserData.GetGold());
        host.HoldCard(Emperor);
        // On a locked card Btn_Lock lifts the lock, and the second press must work at once,
        // without the details being opened anew.
        host.Press("Btn_Lock", "Btn_Liquify");
        // Three copies give 15 materials, 300 gold and 6 medals, that is 5, 100 and 2 for each
        // copy.
        Assert.Equal(("3", true), (host.Text("Text_CardSheets"), host.Sees("15コ")));
        Assert.Equal(("300", "6"), (host.Text("Text_GoldValue"), host.Text("Text_MedalValue")));
        host.Moment("disenchant-one");
        host.Press("BtnPositive");

        // The splinters have to be seen first; otherwise the later check that they are gone would
        // also pass if they had never appeared.
        host.AdvanceUntil(() => host.Shows("Splinters"), "The card never falls apart.");
        host.WaitFor("札分解完了");
        host.Advance(0.2f);
        Assert.False(host.Shows("Splinters"));
        Assert.Equal(("3", true), (host.Text("Text_CardValue"), host.Sees("15コ")));
        host.Press("OK");
        // With the last copy the whole record goes, so Get returns null instead of a count of 0.
        Assert.Equal((before + 15, gold + 300, null), (Drops, UserData.GetGold(), UserCardData.Get(Emperor)));
        Assert.DoesNotContain(Listed(), card => card.GetId() == Emperor);
        host.AssertInStep();
    }

    [Fact]
    public void Cards_in_a_deck_or_lent_out_keep_a_copy_and_one_locked_meanwhile_leaves_the_choice()
    {
        var inDeck = 0;
        using var host = Open(TYPE_DISENCHANT, scope =>
        {
            // The card is known only once the player exists, so the callback stores it in the
            // outer variable; Open has to run before inDeck is used.
            inDeck = FirstInDeck(scope);
            scope.WithSingles().Owns(inDeck, 3, 1).Owns(Emperor, 2, 10).Owns(Summon, 2, 10).Owns(200414, 4, 5).Player.LentCard = Emperor;
        });
        var before = Drops;
        host.Moment("disenchant");
        host.Press("まとめて分解");
        Array.ForEach([inDeck, Emperor, Summon, 200414], host.TapCard);
        host.HoldCard(200414);
        // Btn_UnLock is what a card without a lock shows, so pressing it locks 200414 and takes it
        // out of the selection.
        host.Press("Btn_UnLock", "閉じる");
        // Read after the lock, so the promise covers just the three cards that are left.
        var promised = int.Parse(host.Text("Text_MarkValue"));
        host.Moment("disenchant-bulk");

        host.Press("Btn_LiquifyMultiple");
        // The confirmation's figures are kept as a list, and the result dialog has to show the
        // same ones in the same order.
        var confirmed = Figures();
        Assert.True(host.Sees("召喚の雫"));
        // One kind disappears for good: the summon. The deck card and the lent Emperor each keep a
        // copy.
        Assert.True(host.Sees("1種類の札が、すべてなくなります"));
        Assert.True(host.Sees("覚醒後の合成に使える札が"));
        host.Moment("disenchant-bulk-confirm");
        host.Press("BtnPositive");
        host.WaitFor("分解完了");
        Assert.Equal(confirmed, Figures());
        host.Press("OK");
        // The counts go from 3 to 1 in the deck, from 2 to 1 for the lent card, from 2 to nothing
        // for the summon, and stay at 4 for the locked one.
        Assert.Equal([1, 1, null, 4], new[] { inDeck, Emperor, Summon, 200414 }.Select(id => UserCardData.Get(id)?.count));
        Assert.Equal(before + promised, Drops);
        host.AssertInStep();

        // The lent card is down to its one copy, so there is nothing left to take and the button
        // is dead.
        host.TapCard(Emperor);
        Assert.Equal(("0", false), (host.Text("Text_CardSheets"), IsUsable("BtnPositive")));

        List<string> Figures() => [host.Text("Text_CardValue"), .. ScreenObjects.Texts().Where(static text => text.EndsWith('コ'))];
    }

    [Fact]
    public void The_surplus_is_all_but_one_copy_of_full_grown_cards_locked_or_not()
    {
        // Maiden at 20 and Emperor at 10 are full-grown, while 200102 at 19 is one short and must
        // keep its 9 copies.
        using var host = Open(TYPE_DISENCHANT, scope => scope.WithSingles().Owns(Maiden, 4, 20, isLocked: true).Owns(Emperor, 3, 10).Owns(200102, 9, 19));
        var all = Listed();
        Assert.DoesNotContain(all, card => card.GetId() == Maiden);
        // Cancelling the surplus selection must bring back the very list that stood there before.
        host.Press("Btn_LiquifyChanceMaxSelect", "Btn_Cancel");
        Assert.Equal(all, Listed());

        host.Press("Btn_LiquifyChanceMaxSelect");
        Assert.Equal([Emperor, Maiden], Listed().Select(card => card.GetId()));
        host.Press("Btn_LiquifyMultiple");
        // All but one copy each: 3 of Maiden and 2 of Emperor make 5.
        Assert.Equal("5", host.Text("Text_CardValue"));
        host.WaitFor("覚醒後の合成に使える札が1種類");
        host.Moment("disenchant-surplus");
        host.Press("BtnPositive");
        host.Answer("分解完了");
        Assert.Equal([1, 1, 9], new[] { Maiden, Emperor, 200102 }.Select(id => UserCardData.Get(id)!.count));
        host.AssertInStep();
    }

    [Fact]
    public void A_common_card_yields_no_medals_and_shows_no_place_for_them()
    {
        using var host = Open(TYPE_DISENCHANT, scope => scope.Owns(Maiden, 3, 1));
        host.TapCard(Maiden);
        Assert.False(host.Shows("Medal"));
        host.Moment("disenchant-common");
    }

    [Fact]
    public void A_result_has_room_for_every_kind_of_material()
    {
        using var host = new PlayerHost(Career.Everything);
        host.Load();
        var all = Enumerable.Range(0, UserCardData.GetCount()).Select(static index => (UserCardData.GetAt(index), 11));
        DialogController.CreateDialog<DisenchantsMaxResultDialog>().Show(new Disenchantment(all));
        host.WaitFor("召喚の雫");
        host.Moment("disenchant-result");
        var names = Array.ConvertAll([5, 3, 4, 6, 7], static id => new Item(id, 1).GetName());
        // Filtering the texts on screen keeps their order, so this checks that each material
        // appears once and in the order of names.
        Assert.Equal(names, ScreenObjects.Texts().Where(names.Contains));
    }

    [Fact]
    public void The_bulk_dialogs_count_what_each_may_take_and_show_given_totals()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.ChangePlayer(scope => scope.Owns(Maiden, 5, 1));
        host.Load();
        List<UserCardData> cards = [UserCardData.Get(Maiden)!];
        // Maiden has 5 copies at 20 gold each. The result dialog counts all 5 and shows 100; the
        // surplus confirmation leaves one copy and shows 80.
        Check(() => DialogController.CreateDialog<DisenchantsResultDialog>().Show(cards), "100");
        Check(() => DialogController.CreateDialog<DisenchantsMaxConfirmDialog>().Show(cards), "80");
        Check(() => DialogController.CreateDialog<SynthesisesConfirmDialog>().Show(0, 1700, [], 0), "1,700");

        var (club, marks) = (new Item(ItemIds.ID_MAT_C, 9), new int[4]);
        // The array has one place for each mark, and ConvMarkCode finds the club's; the other
        // three stay 0 and must not show up as rows.
        marks[DisenchantsConfirmDialogBase.ConvMarkCode(club)] = club.count;
        DialogController.CreateDialog<DisenchantsResultDialog>().Show(3, 6000, marks, 2);
        host.WaitFor(club.GetName());
        Assert.Equal(
            ("3", "6,000", "2", true, false),
            (host.Text("Text_CardValue"), host.Text("Text_GoldValue"), host.Text("Text_MedalValue"), host.Shows("9コ"), host.Shows("0コ")));

        // Closes each dialog before the next one opens, so that Text_GoldValue belongs to the
        // dialog under test.
        void Check(Action show, string gold)
        {
            show();
            host.Settle();
            Assert.Equal(gold, host.Text("Text_GoldValue"));
            host.Press(Engine.Input.Key.Escape);
            host.Settle();
        }
    }

    private static int FirstInDeck(IPlayerScope scope) => scope.Player.Decks[0].Cards.First(id => id != Maiden);
}
