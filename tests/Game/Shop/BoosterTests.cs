/*
 * Plays the sale of card boosters by taps, from the list over the question and the opening to the
 * list of drawn cards, and compares crystals and cards before and after. Several tests start right
 * at the question for one booster with a chosen number of crystals. They then disturb the
 * purchase: too little money, a player changed behind the game's back, a lost reply, a restart in
 * the middle. The rest look at what the list offers as the clock moves on, at its time labels and
 * at views that are opened directly.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Shop;
using Quorvel.Game.Widgets;
using Quorvel.Support;
using static Quorvel.Game.Tests.Shop.ShopPlay;

namespace Quorvel.Game.Tests.Shop;

public sealed class BoosterTests
{
    private const string Buy = "UI_Btn_40003200_GoGacha";
    private const int Moon = 2;
    private const int Ticket = 1000;

    [Fact]
    public void Eleven_packs_for_the_exact_price_are_opened_by_taps_and_all_their_cards_are_listed_and_stored()
    {
        // 500 crystals are just the price of the multiple purchase, so a check that asks for more
        // than the price would refuse it.
        using var host = PlayerHost.At("scene/Booster", prepare: static scope => scope.Player.FreeCrystals = 500);
        var before = host.Wealth();
        host.Look("boosters");
        host.TapInRow("月夜ガチャ", "Btn_Multi");
        host.WaitFor("月夜ガチャ\n\n  10連ガチャ＋１\n    必要アイテム : クリスタル 500コ\n    所持数:500");
        host.Look("booster-confirm");
        Assert.True(host.Sees("×500"));
        host.Tap(Buy);
        // Each tap beside the cards moves the opening on by some amount, so the test taps until
        // the card list is there and gives up after 120 seconds.
        host.AdvanceUntil(() =>
        {
            host.TapBeside();
            return host.ScreenName == "CardList";
        }, "The opening never ends.", seconds: 120);
        host.PassBoards();
        host.Moment("booster-cards");

        // Ten packs and the free one make eleven, and with five cards each that is 55.
        Assert.Equal(55, SceneBase.GetCurrent()!.GetIntent().Get<List<BuyCard>>(CardListIntents.ItemsKey, []).Count);
        Assert.Equal((0, before.Cards + 55), host.Wealth());
        Assert.True(SceneHome.buy10NumBooster);
        host.AssertInStep();

        host.Press(Key.Escape);
        host.WaitFor("所持数:0");
    }

    [Fact]
    public void The_wheel_turns_the_list_also_over_the_featured_cards()
    {
        using var host = PlayerHost.At("scene/Booster");
        var row = ScreenObjects.Find("注目の札")[0].Transform.Parent!.Object;
        var before = ScreenObjects.CentreOf(row);
        // The pointer stands on the row of featured cards, not on the bare list, so the turn has
        // to get through to the list for the row to move.
        PointerDispatcher.Wheel(before, new(0, -1));
        host.Settle();
        Assert.True(ScreenObjects.CentreOf(row).Y > before.Y + 50);
    }

    [Fact]
    public void One_less_sends_nothing_and_the_refusal_of_the_server_changes_nothing()
    {
        // One pack costs 50. With 49 the game itself refuses, and the count of requests shows that
        // the server was not asked.
        using var host = Confirming(crystals: 49);
        host.Tap(Buy);
        host.WaitFor("必要なアイテムが足りません。");
        host.Look("booster-too-dear");
        host.Tap("OK");
        Assert.Equal(0, host.Asked("booster"));

        // The game loads 50 crystals, then the player loses one without another load. The game
        // still believes it can pay and sends the request, so this time the refusal comes from the
        // server.
        host.ChangePlayer(static scope => scope.Player.FreeCrystals = 50);
        host.Load();
        host.ChangePlayer(static scope => scope.Player.FreeCrystals = 49);
        var before = host.Wealth();
        host.Tap(Buy);
        host.Answer("足りません");
        host.Settle();
        Assert.Equal(("BoosterConfirm", before), (host.ScreenName, host.Wealth()));
    }

    [Fact]
    public void Hurried_taps_and_a_lost_reply_buy_once()
    {
        // The money would do for ten packs, so a second purchase would go through and be seen, not
        // be stopped by an empty purse.
        using var host = Confirming(crystals: 500);
        var before = host.Wealth();
        using var line = new BadLine(host, "booster");
        // The place is looked up once and then clicked again and again, as a hurried finger does,
        // whatever the screen shows there by then.
        var button = ScreenObjects.Reach(Buy);
        host.Click(button);
        host.Click(button);
        line.MendAndRetry();
        host.AdvanceUntil(() =>
        {
            host.Click(button);
            return host.ScreenName == "BoosterResult";
        }, "The packs never come.");
        host.Tap(Skip);
        host.WaitForScreen("CardList");
        Assert.Equal((450, before.Cards + 5), host.Wealth());
        // More than one request has gone out, yet only 50 crystals and five cards have moved: the
        // repeated request was not charged again. The flag is set by the multiple purchase alone.
        Assert.Equal((true, false), (host.Asked("booster") > 1, SceneHome.buy10NumBooster));
        host.AssertInStep();
    }

    [Fact]
    public void The_game_may_end_at_any_step_of_a_purchase()
    {
        using var host = Confirming(crystals: 500);
        var before = host.Wealth();
        // The game ends after so many frames without any time passing, to catch the purchase at
        // different steps.
        foreach (var frames in (int[])[0, 1, 2, 6, 40])
        {
            host.Tap(Buy);
            Enumerable.Range(0, frames).ToList().ForEach(_ => host.Advance(0));
            host.Restart();
            var (crystals, cards) = host.Wealth();
            // A pack costs 50 crystals and holds five cards, so a tenth of what was paid must
            // equal the cards gained: either 50 and 5 or 0 and 0, but never one without the other.
            Assert.Equal((before.Crystals - crystals) / 10, cards - before.Cards);
            host.Open(SceneBoosterConfirm.Scene, SceneBoosterConfirm.MakeIntent(BoosterData.Get(Moon)!, 0));
        }

        // Five rounds at 50 crystals can take 250 at most; the upper bound asks that at least one
        // purchase went through, or the loop would have proved nothing.
        Assert.InRange(host.Wealth().Crystals, 250, 450);
    }

    [Fact]
    public void The_list_offers_what_is_on_sale_today_and_a_ticket_booster_only_to_who_has_a_ticket()
    {
        using var host = PlayerHost.At("scene/Booster", prepare: static scope => scope.Player.Items[Ticket] = 1);
        Assert.Equal([1, Moon, 3, 11], Offered());
        host.TapInRow("月夜ガチャ", "Btn_Details");
        host.Settle();
        host.Moment("booster-details");
        host.Tap("閉じる");
        host.TapInRow("月夜ガチャ", "Img_Face");
        host.WaitFor(new Card(SuperRare, 2).GetName());
        host.Press(Key.Escape);

        // Its row has shown two buttons before.
        host.TapInRow("神族ガチャ", "Btn_Single");
        host.WaitFor("クリスタル 40コ");
        host.Look("booster-confirm-single");
        // The question is still open when the sale of the single booster ends, so the tap on buy
        // comes too late, and the list afterwards has 12 in place of 11.
        host.Sleep(TimeSpan.FromHours(14));
        host.Tap("UI_Btn_40003200_GoGacha");
        host.Answer("期間が終了しました");
        host.WaitForScreen("Booster");
        Assert.Equal([1, Moon, 3, 12], Offered());
        Assert.Equal(ScreenObjects.Named("月夜ガチャ").Count(), ScreenObjects.Named("Btn_Multi").Count());
        host.Look("boosters-end");

        // Without the ticket booster 3 leaves the list, while 11 to 16 are on sale five days
        // later.
        host.ChangePlayer(static scope => scope.Player.Items.Remove(Ticket));
        host.Sleep(TimeSpan.FromDays(5));
        host.Restart();
        host.Open("scene/Booster");
        Assert.Equal([1, Moon, 11, 12, 13, 14, 15, 16], Offered());
        host.Moment("boosters-sunday");

        static IEnumerable<int> Offered()
        {
            // Asks the list for its items and not the screen for its rows, so boosters outside the
            // visible part are counted too.
            var list = (SceneBooster.BoosterListview)ScreenObjects.Named("Scroll View").First().Get<ViewComponent>()!.GetView()!;
            return Enumerable.Range(0, list.ItemCount()).Select(position => list.GetItem(position).id);
        }
    }

    [Fact]
    public void The_end_of_a_sale_is_its_last_minute_in_the_zone_of_the_machine()
    {
        using var host = new PlayerHost();
        host.Time.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(8), "", ""));
        // The time is read as nine hours ahead of UTC. Midnight there is 23:00 on 2/28 in a zone
        // of eight hours, and one minute earlier is the 22:59 shown.
        Assert.Equal("2/28 22:59まで", SceneBooster.BoosterListview.EndLabel(UnixTime.Parse("2027-03-01 00:00:00")));
        // Only the largest unit is shown, cut down and not rounded: 172,799 seconds are one second
        // short of two days and give 1. Days are padded with a blank, seconds with a zero.
        Assert.Equal([" 1日", "-2時間", "59分", "07秒"], ((int[])[172_799, -7200, 3599, 7]).Select(SceneBooster.BoosterListview.ShowTimeString));
    }

    [Fact]
    public void The_list_of_obtained_cards_and_the_panel_work_though_nothing_opens_them()
    {
        using var host = new PlayerHost(Career.Everything);
        host.Open("scene/BoosterResultList", CardListIntents.MakeBoosterResultIntent(Drawn(Rare, Spell, Summon), []));
        host.Look("obtained-cards");
        host.Click(ScreenObjects.CentreOf(ScreenObjects.Find(new Card(Rare, 0).GetName())[0]));
        Assert.True(DialogController.IsShow());
        host.Press(Key.Escape);
        host.Advance(0.5f);

        var (panel, taps) = (DialogController.ShowDialog<BoosterPanelBoard>(), 0);
        panel.SetOnBoosterClickListener(() => taps++);
        host.Tap(Buy);
        host.Moment("booster-panel");
        Assert.Equal(1, taps);

        var row = new BoosterListRow();
        row.SetBooster(BoosterData.Get(Moon)!, static _ => { });
        Assert.Contains("11パック : クリスタル 500コ 所持数:90,000", row.MakeDescription());
        // The number includes the free pack: 6 is shown as five and one, just as 11 is ten and
        // one.
        row.SetMultiPackNum(6);
        Assert.Equal("5連ガチャ＋１", row.Need<View>("Btn_Multi").Need<TextView>("Text").GetText());
        row.SetBanner("Pickup");
        Assert.NotNull(row.Need<View>("Img_Banner").Need<View>("Img_Face"));
    }

    [Fact]
    public void The_boosters_stand_the_tapper() =>
        RandomTapper.Try("scene/Booster", actions: 100, screens: ["Booster", "BoosterConfirm", "BoosterResult"]);

    /// <summary>
    /// Sets the crystals before the game loads the player and skips the list, so each test begins
    /// at the question with a known sum.
    /// </summary>
    private static PlayerHost Confirming(int crystals)
    {
        var host = new PlayerHost(Career.MidGame, scope => scope.Player.FreeCrystals = crystals);
        host.Open(SceneBoosterConfirm.Scene, SceneBoosterConfirm.MakeIntent(BoosterData.Get(Moon)!, 0));
        return host;
    }
}
