/*
 * Follows a crystal purchase from IAP.Purchase through the store, the server's receipt and the
 * consuming of the order, and interrupts it at various points. Whatever happens, the crystals must
 * arrive once and the waiting screen must hear the right outcome. Purchase collects the outcomes
 * in _results, and LoadCrystals reads the balance afresh from the server. IAP.Startup has to run
 * after each simulated start, since it picks up orders left over from the last one.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Server.Api;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Profile;

public sealed class PurchaseTests : IDisposable
{
    /// <summary>
    /// One finished purchase of it adds 100 crystals, the step in which the balances below are
    /// counted.
    /// </summary>
    private const string Product = "quorvel.crystal.100";

    private readonly PlayerHost _host = new();
    private readonly List<bool> _results = [];
    /// <summary>
    /// Initializers run in the order of the fields, so the host has signed the player up before
    /// this is read.
    /// </summary>
    private readonly int _before = UserData.GetCrystal();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("store/buy")]
    [InlineData("purchase_receipt")]
    [InlineData("store/consume")]
    public void Crystals_are_booked_once_wherever_the_game_ends(string lastRequest)
    {
        IAP.Startup();
        Buy();
        // Stops as soon as the request is logged, which leaves the rest of the purchase undone
        // when the game restarts. The three cases end it at the store's sale, at the server's
        // booking and at the consuming.
        _host.AdvanceUntilAsked(lastRequest);

        _host.Restart();
        IAP.Startup();
        _host.Advance(0.5f);
        Assert.Equal((_before + 100, true), (LoadCrystals(), UserData.IsPurchased(1)));
        // With nothing left to book or consume, another start makes a single request.
        Assert.Single(_host.RequestsDuring(() =>
        {
            IAP.Startup();
            _host.Advance(0.5f);
        }));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Crystals_come_without_another_start_when_the_store_took_the_money_and_its_answer_was_lost(bool isLineAway)
    {
        IAP.Startup();
        _host.Advance(0.5f);
        // The reply to the sale is lost in both cases. With isLineAway the query for purchases
        // fails as well, so the client cannot find the order by itself and shows an error until
        // the player confirms it.
        using var line = new BadLine(_host, call => call == "buy" || (isLineAway && call == "purchases"));
        Buy();
        _host.Advance(0.5f);
        Assert.Equal(isLineAway, _host.Sees("Playストアを利用出来ません"));
        if (isLineAway)
        {
            line.IsMended = true;
            _host.Click("OK");
            _host.Advance(0.5f);
        }

        // The screen hears of it, too, so that nobody buys again for want of crystals.
        Assert.Equal([true], _results);
        Assert.False(DialogController.IsShow() || Loading.IsShow());
        Assert.Equal(_before + 100, LoadCrystals());
        Assert.Single(_host.Requests, static request => request.Contains("purchase_receipt"));
    }

    [Theory]
    [InlineData("リトライ")]
    [InlineData("キャンセル")]
    public void Crystals_whose_booking_fails_at_the_server_are_booked_before_the_player_can_pay_again(string answer)
    {
        IAP.Startup();
        using var line = new BadLine(_host, "purchase_receipt") { Refusal = ApiError.Internal };
        Buy();
        _host.WaitFor("サーバーでエラーが発生しました");
        // No outcome is reported while the booking is still open, since the money is taken but the
        // crystals are not there.
        Assert.Empty(_results);
        line.IsMended = true;
        _host.Tap(answer);
        // A retry goes on where it was, while cancelling leads back over the title.
        if (answer != "リトライ")
        {
            _host.PassTitle();
        }

        _host.Advance(0.5f);
        Assert.Equal(_before + 100, LoadCrystals());
        Assert.False(Loading.IsShow());

        // A second purchase that adds another 100 shows that the first order no longer stands in
        // the way.
        Buy();
        _host.Advance(0.5f);
        Assert.Equal(_before + 200, LoadCrystals());
    }

    [Fact]
    public void An_order_left_over_whose_booking_fails_leaves_home_in_reach_and_is_booked_once_the_server_is_well()
    {
        _host.ChangePlayer(static scope => scope.Live(Career.MidGame));
        IAP.Startup();
        Buy();
        _host.AdvanceUntilAsked("store/buy");

        _host.RestartProgram();
        using (new BadLine(_host, "purchase_receipt") { Refusal = ApiError.Internal })
        {
            _host.PassTitle();
            _host.PassBoards();
            _host.Tap("BtnShop");
            _host.WaitForScreen("ShopEntry");
            // Proves that the booking was tried and failed on the way, so that reaching the shop
            // means something.
            Assert.Contains(_host.Errors, static error => error.Contains("purchase_receipt"));
        }

        // Read anew because _before dates from before the player was given the mid-game career.
        var before = LoadCrystals();
        _host.RestartOverTitle();
        _host.Advance(0.5f);
        Assert.Equal(before + 100, LoadCrystals());
        _host.RestartOverTitle();
        _host.Advance(0.5f);
        // After a second start the log holds one receipt request, so the order was not sent for
        // booking again.
        Assert.Single(_host.Requests, static request => request.Contains("purchase_receipt"));
    }

    [Fact]
    public void A_question_that_stood_open_for_a_day_says_that_it_is_over_and_the_next_one_sells()
    {
        IAP.Startup();
        Purchase(Product);
        _host.Advance(0.5f);
        _host.Sleep(TimeSpan.FromHours(25));
        _host.Click("購入");
        _host.Answer("購入の受付が終わりました");
        _host.Advance(0.5f);
        Buy();
        _host.Advance(0.5f);
        Assert.Equal([false, true], _results);
    }

    [Fact]
    public void The_screen_hears_of_its_own_purchase_only()
    {
        IAP.Startup();
        Buy();
        _host.AdvanceUntilAsked("store/buy");
        _host.Restart();

        // The old purchase is finished while the player makes a new one.
        IAP.Startup();
        // The leftover order is of the same product as the new one, so the product alone cannot
        // tell which callback is due. The old crystals arrive while _results stays empty.
        Purchase(Product);
        _host.Advance(0.5f);
        Assert.Equal(_before + 100, LoadCrystals());
        Assert.Empty(_results);

        _host.Click("購入");
        _host.Advance(0.5f);
        Assert.Equal([true], _results);
        Assert.Equal(_before + 200, LoadCrystals());
    }

    [Fact]
    public void Purchases_can_be_called_off_and_refused()
    {
        IAP.Startup();
        Purchase(Product);
        _host.Advance(0.5f);
        _host.Click("キャンセル");
        _host.Advance(0.5f);
        Assert.Equal([false], _results);

        // A purchase above the limit of the player's age.
        Purchase("quorvel.crystal.5000", ApiRequest.CREDIT_LIMIT_5000);
        _host.Advance(0.5f);
        _host.Click("購入");
        _host.Advance(0.5f);
        // This one gets its false without a click on the buy button, though the earlier purchase
        // under the same limit went through.
        Purchase("quorvel.crystal.550", ApiRequest.CREDIT_LIMIT_5000);
        _host.Advance(0.5f);
        Assert.Equal([false, true, false], _results);
        Assert.True(_host.Sees("エラー"));
        Assert.False(Loading.IsShow());
    }

    [Fact]
    public void What_a_paid_pack_holds_is_there_at_once()
    {
        _host.Load();
        var before = PlayerHost.Holdings();
        IAP.Startup();
        Purchase("quorvel.crystal.starter");
        _host.Advance(0.5f);
        _host.Click("購入");
        _host.Advance(1);
        // Unlike PlayerHost.Load, these loads come without clearing the caches first. AssertInStep
        // clears them afterwards and compares.
        _host.Await(DeckData.Load);
        _host.Await(UserItemData.Load);
        Assert.NotEqual(before, PlayerHost.Holdings());
        _host.AssertInStep();
    }

    /// <summary>
    /// Returns right after the click, before the purchase has run its course, so that a caller can
    /// choose where to interrupt it. The half second gives the store's question time to appear.
    /// </summary>
    private void Buy()
    {
        Purchase(Product);
        _host.Advance(0.5f);
        _host.Click("購入");
    }

    private void Purchase(string product, int limit = ApiRequest.CREDIT_LIMIT_NONE)
    {
        var row = PurchaseData.All.First(row => row.productId == product);
        IAP.Purchase(row.id, product, limit, _results.Add);
    }

    /// <summary>
    /// Without the cleared cache this could return the client's own count instead of the server's.
    /// </summary>
    private int LoadCrystals()
    {
        UserData.ClearCache();
        _host.Await(UserData.Load);
        return UserData.GetCrystal();
    }
}
