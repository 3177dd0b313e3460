/*
 * Drives the card list as a player would, by pressing, holding and dragging, and checks both what
 * the tiles show and what reaches the server. A test sets the player up at the server through a
 * prepare callback or the host's constructor, opens the scene with an intent that selects the
 * list's type, and reads the grid back through Listed and Grid. Pickers end on the Ground screen,
 * where the host holds the result they returned. Several tests load or restart afterwards, to tell
 * lasting state from what the client merely remembers.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Widgets;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.CardListPlay;
using static Quorvel.Game.Widgets.CardListIntents;

namespace Quorvel.Game.Tests.Cards;

public sealed class CardListTests
{
    [Fact]
    public void Tabs_filters_and_orders_shape_the_list_and_only_the_orders_outlast_the_visit()
    {
        using var host = Open(TYPE_NORMAL, career: Career.Everything);
        host.Moment("list");
        Assert.DoesNotContain(Listed(), card => card.GetNumber() is 2 or 7);

        (string[] Buttons, Predicate<UserCardData> Holds)[] steps =
        [
            (["絵札"], card => card.IsMonster() && card.IsHighNumber()),
            (["Btn_Filter", "神族"], card => card.GetRace() == 1 && card.IsHighNumber()),
            (["数札"], card => card.GetRace() == 1 && !card.IsHighNumber()),
            (["マジック", "Btn_Filter", "回復"], card => card.GetSpell()!.IsFilter(SpellData.TYPE_HEAL)),
            (["召喚獣", "Btn_Filter", "フルハウス"], card => card.GetNumber() == 19),
            (["すべて", "Btn_Sort", "攻撃力順"], card => card.GetRace() == 1),
        ];
        // The steps share one list, so their order matters. Race 1, chosen in the second step,
        // must still hold in the third, and again in the last, after the visits to the spells and
        // summons.
        foreach (var (buttons, holds) in steps)
        {
            host.Press(buttons);
            // Assert.All passes on an empty list, so a filter that hid everything would go
            // unnoticed without this.
            Assert.NotEmpty(Listed());
            Assert.All(Listed(), card => Assert.True(holds(card), $"{card} after {buttons[^1]}"));
        }

        host.Moment("list-filtered");
        // Leaving and restarting separates the two kinds of setting: the attack order must come
        // back, while the race filter must not, so a card of another race has to be listed again.
        host.Press("BtnBack");
        host.Restart();
        host.Open(Scene);
        var attacks = Listed().ConvertAll(static card => card.GetAtk());
        Assert.Equal(attacks.OrderDescending(), attacks);
        Assert.Contains(Listed(), card => card.GetRace() != 1);
    }

    [Fact]
    public void After_a_fast_scroll_each_tile_shows_its_own_card()
    {
        using var host = Open(TYPE_NORMAL, career: Career.Everything, prepare: scope =>
        {
            foreach (var (index, card) in scope.Player.Cards.Index())
            {
                // Spreads the states by index, so that neighbouring tiles differ and a tile that
                // kept an earlier card's look is caught. The remainder keeps the evolution within
                // what the card has: with two evolutions, index 5 gives 5 % 3 = 2, the last one.
                card.Evolution = index % (scope.Master.Cards[card.Id].Evolutions.Count + 1);
                (card.Count, card.Chance, card.IsNew, card.Time) = (1 + (index % 13), index % 4 == 0 ? 60 : 1 + (index % 9), false, index * 37 % 101);
                card.IsNew = index % 3 == 0;
            }
        });
        host.Press("Btn_ChangeInfo", "Btn_Sort", "数字順");
        for (var flick = 0; flick < 3; flick++)
        {
            host.Drag(ScreenObjects.Spot(0.5f, 0.2f), ScreenObjects.Spot(0.5f, 0.78f), 0.1f);
            // The check comes 0.3 seconds after the finger lifts, without waiting for the list to
            // settle, because tiles are most likely to lag behind their cards while it moves.
            host.Advance(0.3f);
            var grid = Grid();
            // GetView gives null for a position that has no tile at the moment, so these pairs are
            // dropped and the rest are compared.
            var shown = Listed().Select((card, position) => (Card: card, Tile: grid.GetView(position))).Where(pair => pair.Tile is not null).ToList();
            // The lower bound keeps the next assertion from passing on nothing. The upper one, six
            // rows of four, shows that tiles exist for only a part of the list.
            Assert.InRange(shown.Count, 8, 24);
            // A tile writes its number to one of two texts, so TxtChanceMax is read when TxtChance
            // gives none.
            Assert.All(shown, pair => Assert.Equal(
                (pair.Card.GetImgPath(), $"{pair.Card.GetLuck()}", pair.Card.isChanceMax, pair.Card.isNew, pair.Card.evoLv == 2),
                (pair.Tile!.Picture("Image"), pair.Tile!.Text("TxtChance") ?? pair.Tile!.Text("TxtChanceMax")!, pair.Tile!.Shows("Img_MAX"),
                    pair.Tile!.Shows("NewIcon"), pair.Tile!.Shows("Evo2"))));
        }

        host.Advance(3);
        host.Moment("list-growth");
    }

    [Fact]
    public void Only_a_long_press_at_rest_opens_the_details_which_send_a_lock_at_once()
    {
        // Owns must run first: it replaces the card with a fresh one, and FindCard then returns
        // that one to be marked as new.
        using var host = Open(TYPE_NORMAL, scope => scope.Owns(Emperor, 2, 10).Player.FindCard(Emperor)!.IsNew = true);
        // Two near misses: a press on the spot that is too short at 0.4 seconds, and a drag that
        // lasts 1.5 seconds but moves. Neither may open a dialog.
        host.HoldCard(Emperor, 0.4f);
        host.Drag(ScreenObjects.Spot(0.5f, 0.31f), ScreenObjects.Spot(0.5f, 0.47f), 1.5f);
        Assert.False(DialogController.IsShow());

        // The drag may have left the list moving, and a long press counts only at rest.
        host.Advance(2);
        host.HoldCard(Emperor);
        host.Press("Btn_UnLock");
        // Checked while the details are still open, so the lock cannot have waited for them or the
        // list to close.
        Assert.True(host.AtServer(static player => player.FindCard(Emperor)!.IsLocked));
        host.Press("閉じる", "BtnBack");
        Assert.Equal((SceneBase.RESULT_CANCEL, false), (host.Result?.Code, UserBadgeData.isShow(UserBadgeData.HOME_CARD)));
        host.Load();
        Assert.Equal((true, false), (UserCardData.Get(Emperor)!.isLock, UserCardData.IsNew()));
    }

    [Fact]
    public void Pickers_offer_what_fits_and_answer_with_the_card()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.Load();
        // The decks are there only after the load, and the thumbnail intent below needs the id of
        // one.
        var deck = DeckData.GetDeckAt(0);
        (string Name, SceneBase.Intent Intent, Predicate<UserCardData> Fits)[] cases =
        [
            ("select", Make(TYPE_SELECT), _ => true),
            ("thumbnail", MakeThumbnailIntent(deck.id), card => !card.IsSpell() && deck.card.Contains(card)),
            ("background", MakeBackgroundIntent(), card => card.IsSummon()),
        ];
        foreach (var (name, intent, fits) in cases)
        {
            host.Open(Scene, intent);
            host.Moment("pick-" + name);
            // The background picker offers summons alone, so it has neither the summon tab nor the
            // button that changes the tile's information. The other two pickers show both.
            Assert.All(["Btn_CardSummon", "Btn_ChangeInfo"], button => Assert.Equal(name != "background", host.Shows(button)));
            var cards = Listed();
            Assert.True(cards.TrueForAll(fits));
            // The second card is tapped, because a picker that answered with the first whatever
            // was tapped would otherwise pass.
            host.TapCard(cards[1].GetId());
            host.WaitForScreen(PlayerHost.Ground);
            Assert.Equal((SceneBase.RESULT_OK, cards[1]), (host.Result!.Value.Code, PickedCard(host.Result!.Value.Data)));
        }
    }

    [Fact]
    public void The_card_to_lend_is_saved_after_a_yes()
    {
        using var host = new PlayerHost(Career.MidGame, scope => scope.Owns(Emperor, 1, 10));
        host.Open(Scene, MakeHelperIntent());
        Assert.All(Listed(), card => Assert.True(card.IsMonster() && card.IsHighNumber()));
        host.Moment("pick-helper");
        // With high-numbered monsters alone on offer, there is no tab to choose them by.
        Assert.False(host.Shows("Btn_CardPic"));
        host.TapCard(Emperor);
        host.Press("BtnPositive");
        host.WaitForScreen(PlayerHost.Ground);
        Assert.Equal(SceneBase.RESULT_OK, host.Result?.Code);
        // ChangePlayer serves here to read: the assertion runs inside the callback, on the
        // server's own player.
        host.ChangePlayer(scope => Assert.Equal(Emperor, scope.Player.LentCard));
    }

    [Fact]
    public void Cards_from_packs_keep_their_order_and_count_as_seen_only_when_tapped()
    {
        // Owns appends, so the last two cards are the Emperor and the Maiden. The slice is a new
        // list of the same objects, and marking them as new therefore changes the player's cards.
        using var host = PlayerHost.At(
            Scene,
            intent: MakeBoosterResultIntent([new(Maiden, true), new(Emperor, true), new(999, true), new(Maiden, false)], [new(ItemIds.ID_MEDAL, 3)]),
            prepare: scope => scope.Owns(Emperor, 1, 10).Owns(Maiden, 2, 1).Player.Cards[^2..].ForEach(card => card.IsNew = true));
        host.WaitFor("札宮メダル");
        host.Press(Key.Escape);
        host.Settle();
        host.Moment("booster-result");
        // Of the four entries, 999 gets no tile, while the second Maiden keeps a tile of her own
        // in place of being merged with the first.
        Assert.Equal([Maiden, Emperor, Maiden], Listed().Select(card => card.GetId()));

        // Only the Emperor is touched, so after the load he is no longer new while the Maiden, who
        // was merely listed, still is.
        host.TapCard(Emperor);
        host.HoldCard(Emperor);
        Assert.False(host.Shows("Btn_Awake"));
        host.Press("閉じる", "BtnBack");
        host.Load();
        Assert.Equal((true, false), (UserCardData.Get(Maiden)!.isNew, UserCardData.Get(Emperor)!.isNew));

        // The same type without any pack entries must give an empty list with its notice.
        host.Open(Scene, Make(TYPE_BOOSTERRESULT));
        Assert.True(host.Shows("Text_CardNone"));
        host.Moment("list-empty");
    }

    [Theory]
    [InlineData(TYPE_SYNTHESIS, "合成できる札がありません。\nどの札も、チャンスがMAXです。")]
    [InlineData(TYPE_EVOLVE, "覚醒できる札は、すべて\n最後まで覚醒しています。")]
    public void Who_has_finished_all_cards_is_not_sent_for_more(int type, string text)
    {
        // Each card gets its last evolution and a chance of 99, which leaves nothing to synthesise
        // or evolve. The notice must then say that all is finished.
        using var host = Open(type, career: Career.Everything, prepare: static scope => scope.Player.Cards.ForEach(
            card => (card.Evolution, card.Chance) = (scope.Master.Cards[card.Id].Evolutions.Count, 99)));

        Assert.Equal((true, text), (host.Shows("Text_CardNone"), host.Text("Text_CardNone")));
    }

    [Fact]
    public void The_detail_screen_shows_a_card_under_its_name()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.Open("scene/CardDetail", new SceneBase.Intent().Set("card", new Card(Emperor, 0)));
        // The title bar carries the card's name, and the effect text shows the gain of 10 that the
        // Emperor has before he evolves.
        Assert.Equal(("日輪の大帝", true), (host.Text("TxtHomeTitle"), host.Sees("体力を10回復")));
        host.Settle();
        host.Moment("detail-screen");
    }
}
