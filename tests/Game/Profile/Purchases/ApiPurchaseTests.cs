/*
 * Buys boosters, items, a refill and a deck through ApiRequest and compares the client's own
 * bookings with the server's. Balances are read before the purchases, then again after
 * AssertInStep has reloaded everything, so both sides are covered. One test breaks the connection
 * in the middle of a purchase, the other runs through the kinds of payment.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Server.Items;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Profile;

public sealed class ApiPurchaseTests
{
    [Fact]
    public void A_purchase_is_booked_once_when_its_sign_in_ends_before_the_second_try()
    {
        using var host = new PlayerHost();
        host.Load();
        var (gold, bought) = (UserData.GetGold(), 0);
        using (var line = new BadLine(host, ApiPath.Booster))
        {
            ApiRequest.BuyBooster(1, 1, new(ItemIds.ID_GOLD, 1000), (_, _) => bought++, null);
            host.WaitFor("サーバーに接続できません");
            // The long sleep lets the sign-in run out between the failed try and the retry.
            host.Sleep(TimeSpan.FromHours(50));
            line.MendAndRetry();
            host.AdvanceUntil(() => bought > 0, "The purchase never ends.");
        }

        Assert.Equal((1, gold - 1000), (bought, UserData.GetGold()));
        host.AssertInStep();
        // AssertInStep has reloaded by now, so this is the server's gold. Holdings leaves gold and
        // crystals out, hence the separate check.
        Assert.Equal(gold - 1000, UserData.GetGold());
        Assert.NotEmpty(UserData.GetLoginBonus());
    }

    [Fact]
    public void Whatever_is_bought_and_paid_is_booked_as_the_server_does()
    {
        using var host = new PlayerHost();
        host.ChangePlayer(static scope =>
        {
            scope.Grant(new(1000, 2), new Source("テスト"));
            // Stamina that is not yet full leaves the refill something to do.
            scope.Player.Stamina.FullAt = scope.Now + 3000;
        });
        host.Load();
        List<BuyCard> cards = [];

        // A booster paid with a ticket, one paid with gold, an item, a pack of items and a refill.
        var (gold, crystals) = (UserData.GetGold(), UserData.GetCrystal());
        host.Await(done => ApiRequest.BuyBooster(3, 1, new(1000, 1), Opened(done), null));
        host.Await(done => ApiRequest.BuyBooster(1, 1, new(ItemIds.ID_GOLD, 1000), Opened(done), null));
        host.Await(done => ApiRequest.BuyItem(101, 2, false, done, null));
        // One of two tickets is left. The gold booster costs 1000, and the two of item 101 the
        // other 1000.
        Assert.Equal((1, gold - 2000), (UserItemData.Get(1000).count, UserData.GetGold()));
        host.Await(done => ApiRequest.BuyItem(502, 1, false, done, null));
        host.Await(done => ApiRequest.BuyUseItem(ItemIds.ID_HEALSTAMINA, done));
        host.AssertInStep();
        // The ten cards come from both boosters together.
        Assert.Equal((10, gold - 2000, crystals - PriceOf(502) - PriceOf(ItemIds.ID_HEALSTAMINA)), (cards.Count, UserData.GetGold(), UserData.GetCrystal()));

        host.ChangePlayer(static scope => scope.Player.FreeCrystals = 500);
        host.Await(done => ApiRequest.BuyDeck(1, done, null));
        host.Await(DeckData.Load);
        Assert.Equal((2, "火と影の軍勢"), (DeckData.Count(), DeckData.GetDeck(2)!.name));

        static int PriceOf(int item) => ShopData.Get(item)!.needItem!.count;

        OnCompleteBuyBooster Opened(Action done) => (got, _) =>
        {
            cards.AddRange(got);
            done();
        };
    }
}
