/*
 * Buys items, decks and stamina through the shop's own buttons while taps are doubled, a reply is
 * lost or the game is restarted, and compares the player's crystals and goods with what one
 * purchase should change. An Offer ties a shop category to its server call, price and count held,
 * and its Ask leads up to the buying button without pressing it. The counts held and the wealth
 * are read at the server, not from the screen.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Shop;
using Quorvel.Server.Accounts;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Shop;

/// <summary>Whatever befalls a purchase of goods, it is charged once and delivered once.</summary>
public sealed class PurchaseTests
{
    private const int Elixir = 104;

    /// <summary>
    /// Name is a function so that the master data is read when Ask runs, not when this table is
    /// built. Price must match what the shop charges, since the expected balances are worked out
    /// from it.
    /// </summary>
    private static readonly Dictionary<ShopCategory, Offer> Offers = new()
    {
        [ShopCategory.Items] = new("item_buy", 20, static () => ItemData.Get(Elixir).name, static player => player.Items.GetValueOrDefault(Elixir)),
        [ShopCategory.Decks] = new("prebuilt_deck", 500, static () => PrebuiltDeckData.GetAt(0).desc, static player => player.Decks.Count),
    };

    [Fact]
    public void A_deck_needs_its_exact_price_and_comes_once_through_hurried_taps_and_a_lost_reply()
    {
        var offer = Offers[ShopCategory.Decks];
        // The player starts one crystal short, at 499 of 500. The refusal must come from the
        // client alone, with no purchase request sent.
        using var host = PlayerHost.At(SceneShop.Scene, Career.MidGame, SceneShop.MakeIntent(ShopCategory.Decks), scope => scope.Player.FreeCrystals = offer.Price - 1);
        var (decks, cards) = (host.AtServer(offer.Held), host.Wealth().Cards);
        host.Click(offer.Ask(host));
        host.Answer("クリスタルが足りません。");
        Assert.Equal(0, host.Asked(offer.Call));

        host.ChangePlayer(scope => scope.Player.FreeCrystals = offer.Price);
        host.Load();
        using var line = new BadLine(host, offer.Call);
        var button = offer.Ask(host);
        host.Click(button);
        host.Click(button);
        line.MendAndRetry();
        host.Answer("を購入しました。", "閉じる");
        host.Settle();

        // The details have to be loaded first, because Get takes no id and returns the deck loaded
        // last.
        PrebuiltDeckDetailData.Load(PrebuiltDeckData.GetAt(0).id, null);
        Assert.Equal((0, cards + PrebuiltDeckDetailData.Get().card.Count), host.Wealth());
        Assert.Equal((decks + 1, false), (host.AtServer(offer.Held), DialogController.IsShow()));
        host.AssertInStep();
    }

    [Fact]
    public void Stamina_is_charged_once_through_hurried_taps_and_a_lost_reply()
    {
        // FullAt lies ahead of the present, so the stamina is not full. One charge takes 50 of the
        // 200 crystals; a second would leave 100 instead of 150.
        using var host = PlayerHost.At("scene/ShopEntry", prepare: static scope => (scope.Player.FreeCrystals, scope.Player.Stamina.FullAt) = (200, scope.Now + 3000));
        using var line = new BadLine(host, "item_buy");
        host.Tap("Btn_Stamina");
        host.Advance(0.4f);
        var button = ScreenObjects.Reach("回復する");
        host.Click(button);
        host.Click(button);
        line.MendAndRetry();
        host.Answer("スタミナ：");
        Assert.Equal(150, host.Wealth().Crystals);
        host.AssertInStep();
    }

    [Theory]
    [InlineData(ShopCategory.Items)]
    [InlineData(ShopCategory.Decks)]
    public void The_game_may_end_at_any_step(ShopCategory category)
    {
        const int crystals = 5000;
        var offer = Offers[category];
        using var host = new PlayerHost(Career.MidGame, static scope => scope.Player.FreeCrystals = crystals);
        var (held, bought) = (host.AtServer(offer.Held), 0);
        // The count is of frames between the tap and the restart. The first round, with 20, must
        // complete its purchase; the shorter ones may or may not.
        foreach (var frames in (int[])[20, 0, 1, 2, 4])
        {
            host.Open(SceneShop.Scene, SceneShop.MakeIntent(category));
            host.Click(offer.Ask(host));
            Enumerable.Range(0, frames).ToList().ForEach(_ => host.Advance(0));
            host.Restart();
            var before = bought;
            bought = host.AtServer(offer.Held) - held;
            // With one bought before, the count may now be 1 or 2: nothing is lost and at most one
            // is added. The balance must then agree with whichever it was.
            Assert.InRange(bought, Math.Max(before, 1), before + 1);
            Assert.Equal(crystals - (bought * offer.Price), host.Wealth().Crystals);
        }
    }

    /// <summary>A row of the shop that costs crystals, and how many of its kind a player holds.</summary>
    private sealed record Offer(string Call, int Price, Func<string> Name, Func<Player, int> Held)
    {
        /// <summary>Opens the confirmation, and returns the place of the button that buys.</summary>
        public System.Numerics.Vector2 Ask(PlayerHost host)
        {
            // Waits for the question and lets the dialog settle, then returns a place instead of a
            // button, so that the caller can click the same spot twice even if the first click
            // changes the dialog.
            host.TapInRow(Name(), "UI_Btn_50001100_Buy");
            host.WaitFor("を購入しますか？");
            host.Advance(0.4f);
            return ScreenObjects.Reach("購入する");
        }
    }
}
