/*
 * Buys items, sleeves, decks and stamina in the shop by taps and checks the price, the message and
 * what the player then holds. Each kind is tried at the edge of its price: one less must be
 * refused without a request, and the exact sum must do. Some tests change the player at the server
 * alone or lose a reply, so that the game acts on an outdated state. AtServer and AssertInStep
 * then tell whether both sides agree.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Shop;
using Quorvel.Server.Accounts;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Shop;

public sealed class GoodsTests
{
    private const string Buy = "UI_Btn_50001100_Buy";
    private const int Potion = 102;
    /// <summary>
    /// Photographed in addition to the first row of its list.
    /// </summary>
    private const int Skin = 6006;

    [Theory]
    [InlineData(ShopCategory.Items, "OK")]
    [InlineData(ShopCategory.Sleeves, "閉じる")]
    public void Every_row_is_bought_for_its_price_and_what_is_sold_once_leaves_the_list(ShopCategory category, string close)
    {
        using var host = Open(category, static scope =>
        {
            (scope.Player.FreeCrystals, scope.Player.Items[ItemIds.ID_MEDAL]) = (9000, 900);
            // Takes away part of the goods that are sold once, so that there is something to buy:
            // 5005 leaves a remainder of 1 and ends in 5, so it goes, while 5001 stays owned and
            // must not be listed. ToList copies the ids before the removal changes the collection
            // they come from.
            scope.Player.Items.Keys.Where(static id => id is > 4000 and < 8000 && id % 4 == 1 && id % 1000 > 4).ToList().ForEach(id => scope.Player.Items.Remove(id));
        });
        host.Look($"shop-{category}");
        // Works out from the catalogue which rows the shop should show: those of this category
        // that may be bought again or are not owned yet.
        var rows = ShopData.All.Where(row =>
            row.isShow && row.GetItemData().IsSleeve() == (category == ShopCategory.Sleeves) && (row.limit == 0 || !UserItemData.Contains(row.GetItemData()))).ToList();
        foreach (var row in rows)
        {
            var (name, price) = (row.GetItemData().name, row.needItem!);
            // Worked out before the purchase, since the game's own count changes with it.
            var left = UserItemData.Get(price.GetId()).count - price.count;
            host.TapInRow(name, Buy);
            host.WaitFor($"{name}を購入しますか？");
            Moment("ask");
            Assert.Equal($"所持数 {left + price.count:N0}", host.Text("TxtOwned"));
            host.Tap("購入する");
            host.WaitFor($"{name}を購入しました。");
            Moment("bought");
            host.Tap(close);
            host.Settle();
            Assert.Equal(left, UserItemData.Get(price.GetId()).count);
            // A row without a limit stays for sale, and any other must be gone after one purchase.
            Assert.Equal(row.limit == 0, host.Shows(name));

            void Moment(string step)
            {
                if (row == rows[0] || row.id == Skin)
                {
                    host.Moment($"shop-{step}-{row.id}");
                }
            }
        }

        host.AssertInStep();
        // Sleeves are all sold once, so after the loop their list is empty and shows its notice;
        // items remain for sale.
        Assert.Equal(category == ShopCategory.Sleeves, host.Shows("Text_ItemNone"));
        host.Moment($"shop-{category}-end");
    }

    [Fact]
    public void One_less_sends_nothing_and_the_exact_price_is_charged_once_though_the_reply_is_lost()
    {
        // The potion costs 800 gold, so 799 is one short.
        using var host = PlayerHost.At(SceneShop.Scene, prepare: static scope => scope.Player.Gold = 799);
        var (name, held) = (ItemData.Get(Potion).name, UserItemData.Get(Potion).count);
        host.TapInRow(name, Buy);
        host.Tap("購入する");
        host.Answer("ゴールドが足りません。");
        Assert.Equal(0, host.Asked("item_buy"));

        host.ChangePlayer(static scope => scope.Player.Gold = 800);
        host.Load();
        using var line = new BadLine(host, "item_buy");
        host.TapInRow(name, Buy);
        host.WaitFor("800ゴールド");
        // Both clicks go to one fixed place, the second without waiting for what the first has
        // done. With the lost reply there are two chances to be charged twice, and the server must
        // have taken 800 gold and given one potion.
        var button = ScreenObjects.Reach("購入する");
        host.Click(button);
        host.Click(button);
        line.MendAndRetry();
        host.Answer("を購入しました。");
        Assert.Equal((0, held + 1), host.AtServer(static player => (player.Gold, player.Items[Potion])));
        host.AssertInStep();
    }

    [Fact]
    public void A_deck_takes_the_lowest_free_number_and_without_one_nothing_is_sent()
    {
        using var host = Open(ShopCategory.Decks);
        // The free number is taken from the server before the purchase; the new deck has to appear
        // under it and be the one that is opened.
        var (deck, free) = (PrebuiltDeckData.GetAt(0), Enumerable.Range(1, 99).First(id => host.AtServer(player => player.FindDeck(id)) is null));
        host.Look("shop-decks");
        host.TapInRow(deck.desc, Buy);
        host.WaitFor("500クリスタル");
        host.Moment("shop-ask-deck");
        host.Tap("札を見る");
        host.WaitFor("デッキの札");
        host.Moment("shop-deck-cards");
        Assert.DoesNotContain(ScreenObjects.Texts(), static text => text is "2" or "7");
        host.Tap("閉じる");
        host.Tap("購入する");
        host.WaitFor("を購入しました。");
        host.Moment("shop-bought-deck");
        Assert.Equal((750, true), (host.Wealth().Crystals, DeckData.GetDeck(free) is not null));
        host.Tap("デッキを見る");
        host.AdvanceUntil(() => host.ScreenName != "Shop", "The new deck is not shown.");
        Assert.Equal(free, SceneBase.GetCurrent()!.GetIntent().Get("DeckID", 0));

        // Fills each number that is still free with a copy of the first deck's cards. ToList
        // settles which are free before the list begins to grow.
        host.ChangePlayer(static scope => scope.Player.Decks.AddRange(
            Enumerable.Range(1, UserData.GetMaxDeckCount()).Where(id => scope.Player.FindDeck(id) is null)
                .Select(id => new Server.Decks.Deck { Id = id, Name = $"{id}", Cards = scope.Player.Decks[0].Cards }).ToList()));
        host.Restart();
        host.Open(SceneShop.Scene, SceneShop.MakeIntent(ShopCategory.Decks));
        host.TapInRow(deck.desc, Buy);
        host.Tap("購入する");
        host.Answer("デッキの空きがありません。");
        // 750 crystals would pay for another deck at 500, so the refusal is due to the full list
        // and not to the price.
        Assert.Equal(750, host.Wealth().Crystals);
    }

    [Fact]
    public void Stamina_is_refilled_for_crystals_and_only_when_some_is_missing()
    {
        using var host = PlayerHost.At("scene/ShopEntry", prepare: static scope =>
        {
            scope.Player.FreeCrystals = 49;
            // Stamina is kept as the time at which it is full; a time 3,000 seconds ahead means
            // that some is missing now.
            scope.Player.Stamina.FullAt = scope.Now + 3000;
        });
        host.Look("shop-entry");
        host.Tap("Btn_Stamina");
        host.WaitFor($"（現在値）　→　{UserData.GetStaminaMax()}（回復値）");
        host.Moment("shop-ask-stamina");
        host.Tap("回復する");
        host.Answer("クリスタルが足りません。");
        Assert.Equal(0, host.Asked("item_buy"));

        host.ChangePlayer(static scope => scope.Player.FreeCrystals = 50);
        host.Load();
        host.Tap("Btn_Stamina");
        host.Tap("回復する");
        host.Answer($"スタミナ：{UserData.GetStaminaMax()}");
        host.Tap("Btn_Stamina");
        host.Answer("スタミナは最大まで回復しています。", "閉じる");
        Assert.Equal((0, false), (host.Wealth().Crystals, host.Shows("HealEffect")));

        // It fills up while the player is asked.
        host.ChangePlayer(static scope => (scope.Player.FreeCrystals, scope.Player.Stamina.FullAt) = (50, scope.Now + 3000));
        host.Load();
        host.Tap("Btn_Stamina");
        // Only the server knows that the stamina is full. The game still sends its request, which
        // must succeed without taking the 50 crystals.
        host.ChangePlayer(static scope => scope.Player.Stamina.Refill());
        host.Tap("回復する");
        host.Answer("クリスタルは使われませんでした。");
        Assert.Equal((50, UserData.GetStaminaMax()), (host.Wealth().Crystals, UserData.GetStamina()));

        host.Tap("Btn_Sleeve");
        host.WaitFor("ショップ - スリーブ");
        host.Press(Key.Escape);
        host.WaitForScreen("ShopEntry");
    }

    [Fact]
    public void The_shop_stands_the_tapper() =>
        RandomTapper.Try("scene/ShopEntry", actions: 150, screens: ["ShopEntry", "Shop"]);

    /// <summary>
    /// Starts in the given category with the same career each time; prepare changes the player
    /// before the game loads it.
    /// </summary>
    private static PlayerHost Open(ShopCategory category, Action<IPlayerScope>? prepare = null) =>
        PlayerHost.At(SceneShop.Scene, Career.MidGame, SceneShop.MakeIntent(category), prepare);
}
