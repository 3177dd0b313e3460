/*
 * Covers the purchase of crystals: the question of age that comes before it, the password and the
 * limit for the young, and the store that charges. The tests tap through the boards and compare
 * the crystals shown with the player at the server. AtGate and SetPassword prepare the player up
 * to the question, while ConfirmAtStore answers the store's own dialog. Replies are lost and the
 * game is ended between the charge and the crystals, which must still arrive once.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Shop;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Shop;

public sealed class CrystalTests
{
    private const string Board = "クリスタル購入";
    /// <summary>
    /// Stands for the key in the lists of steps below, not for a label on the screen.
    /// </summary>
    private const string Escape = "Escape";
    private const string Starter = "クリスタル1,000コ＋包み";

    [Theory]
    [InlineData("BtnPositive", true)]
    [InlineData("BtnNegative", false)]
    public void A_dialog_of_the_age_question_remembers_how_it_was_answered(string button, bool result)
    {
        using var host = new PlayerHost();
        var board = DialogController.ShowDialog<AgeU16ConfirmBoard>();
        host.Tap(button);
        host.Settle();
        Assert.Equal(result, board.result);
    }

    [Fact]
    public void An_adult_is_asked_once_a_day_buys_from_the_header_and_finds_the_starter_pack_sold_out()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.Open(SceneBoosterConfirm.Scene, SceneBoosterConfirm.MakeIntent(BoosterData.Get(2)!, 0));
        OpenFromHeader(host);
        host.WaitFor("年齢確認");
        host.Moment("age");
        host.Tap("20歳以上");
        host.TapInRow(Starter, "Btn_Buy");
        // The first try is cancelled at the store; the pack must still be for sale afterwards.
        host.Answer("実際の代金はかかりません", "キャンセル");
        host.TapInRow(Starter, "Btn_Buy");
        ConfirmAtStore(host);
        host.WaitFor("所持数:2,250");
        host.WaitFor("2,250");
        Assert.False(host.Sees(Board));

        // The question has been answered today, so this time the list has to open at once.
        OpenFromHeader(host);
        host.WaitFor("購入済み");
        host.Moment("crystals");
        // The starter pack is sold out and has lost its button, hence one fewer than there are
        // purchases.
        Assert.Equal(PurchaseData.Count() - 1, ScreenObjects.Named("Btn_Buy").Count());
        foreach (var button in (string[])["BtnPaymentServicesAct", "BtnSpecifiedCommercialTransactionLaw"])
        {
            host.Tap(button);
            host.Settle();
            Assert.True(host.Shows("WebView"));
            host.Press(Key.Escape);
        }

        Assert.True(host.Sees(Board));
    }

    [Fact]
    public void The_question_is_due_on_every_other_game_day()
    {
        using var host = new PlayerHost();
        // The game day does not turn at midnight but TIME_MIDNIGHT later, so the cases are laid
        // around that second.
        var change = UnixTime.Parse("2026-05-03 00:00:00") + DefineData.GetInt("TIME_MIDNIGHT");
        const int day = 86_400;
        (long Answered, long Now, bool IsDue)[] cases =
            [(0, change, true), (change, change + day - 1, false), (change - 1, change, true), (change, change + (31 * day), true), (change, change + (2 * day) - 1, true)];
        // An answer of 0 means never asked. One second before the change belongs to the day
        // before, so the question is due; a day less one second after it is still the same day.
        // The case of 31 days leads from May 3 to June 3 and would slip through if only the day of
        // the month were compared.
        Assert.All(cases, static row => Assert.Equal(row.IsDue, BuyCrystalBoard.IsQuestionDue(row.Answered, row.Now)));
    }

    [Fact]
    public void A_minor_passes_the_password_and_the_limit_of_the_band_charges_nothing()
    {
        using var host = AtGate(password: "つきよ42");
        host.Tap("16歳未満");
        Type(host, "つきよ42");
        host.Moment("age-password");
        host.Tap("OK");
        host.WaitFor("この内容で進みますか？");
        host.Moment("age-under-16");
        host.Tap("はい");
        host.TapInRow("￥9,800", "Btn_Buy");
        host.Answer("上限");
        host.Settle();
        // The pack for 9,800 is over the limit and is stopped before the store, so the server
        // knows of no purchase at all.
        Assert.Equal((1250, 0, true), (host.Wealth().Crystals, host.AtServer(static player => player.Purchases.Count), host.Sees(Board)));

        // The store has charged but the reply to the receipt is lost. Sending it again must add
        // the 5,000 crystals just once: 1,250 becomes 6,250.
        using var line = new BadLine(host, "purchase_receipt");
        host.TapInRow("￥4,900", "Btn_Buy");
        ConfirmAtStore(host);
        line.MendAndRetry();
        host.WaitFor("6,250");
        Assert.Equal(6250, host.Wealth().Crystals);
    }

    [Fact]
    public void Every_way_out_of_the_question_leaves_the_screen_usable_and_stores_no_answer()
    {
        (bool HasPassword, string[] Steps)[] ways =
        [
            (false, ["キャンセル"]), (false, [Escape]), (false, ["16歳未満", "キャンセル"]), (false, ["16歳から19歳", Escape]),
            (true, ["16歳未満", "キャンセル"]), (true, ["16歳未満", Escape]), (true, ["16歳未満", "=●●●●", "OK", "閉じる"]),
            (true, ["16歳未満", "OK", Escape]), (true, ["16歳未満", "=1234", "OK", "キャンセル"]), (true, ["16歳から19歳", "=1234", "OK", Escape]),
        ];
        using var host = PlayerHost.At("scene/ShopEntry");
        foreach (var (hasPassword, steps) in ways)
        {
            // Set anew for each way, since the password decides whether a choice of age leads to
            // the password field or straight to a consent question.
            SetPassword(host, hasPassword ? "1234" : null);
            host.Tap("Btn_Crystal");
            // A step is the Escape key, a text to type if it begins with =, or otherwise a label
            // to tap. The pattern drops the sign, so "=1234" types 1234. The cast on the last arm
            // gives the switch its delegate type.
            foreach (var step in steps)
            {
                host.Advance(0.5f);
                (step switch
                {
                    Escape => () => host.Press(Key.Escape),
                    ['=', .. var typed] => () => Type(host, typed),
                    _ => (Action)(() => host.Tap(step)),
                })();
            }

            host.Advance(0.8f);
            // A stored time of 0 means that no answer was kept. The steps are passed as the
            // message, so a failure names the way that caused it.
            Assert.True(!DialogController.IsShow() && UserOptionData.GetOptions().buyCrystalTime == 0, string.Join(' ', steps));
        }

        // The unseen board is dismissed while it waits for the server.
        UserData.ClearCache();
        DialogController.ShowDialog<BuyCrystalBoard>().Cancel();
        host.Advance(0.8f);
        Assert.False(DialogController.IsShow());

        // ShowNoConfirm leads to the list of packs without the question of age.
        DialogController.CreateDialog<BuyCrystalBoard>().ShowNoConfirm();
        host.WaitFor(Starter);
    }

    [Fact]
    public void Crystals_that_the_store_has_charged_arrive_once_wherever_the_game_ends()
    {
        using var host = AtGate(password: null);
        host.Tap("16歳から19歳");
        host.WaitFor("同意を得ていますか？");
        host.Moment("age-consent");
        host.Tap("はい");
        // The number of frames grows by one each round, so the game ends at a different step after
        // the store has been confirmed.
        for (var frames = 0; frames < 5; frames++)
        {
            host.TapInRow("￥120", "Btn_Buy");
            ConfirmAtStore(host);
            Enumerable.Range(0, frames).ToList().ForEach(_ => host.Advance(0));
            host.RestartOverTitle();
            host.PassBoards();
            // A pack for 120 holds 100 crystals, so the paid crystals must be 100 for each charged
            // purchase. A charge without crystals breaks this as much as crystals that arrive
            // twice.
            Assert.Equal(host.AtServer(static player => player.Purchases.Count(static purchase => purchase.IsCharged) * 100), host.AtServer(static player => player.PaidCrystals));
            OpenFromHeader(host);
        }

        // Five rounds bring 500 at most; the lower bound allows one round to end before the store
        // has charged.
        Assert.InRange(host.AtServer(static player => player.PaidCrystals), 400, 500);
    }

    private static PlayerHost AtGate(string? password)
    {
        var host = PlayerHost.At("scene/ShopEntry");
        SetPassword(host, password);
        host.Tap("Btn_Crystal");
        return host;
    }

    /// <summary>
    /// Loads first because the new options are a copy of the current ones with two fields changed;
    /// null switches the protection off.
    /// </summary>
    private static void SetPassword(PlayerHost host, string? password)
    {
        host.Await(UserOptionData.Load);
        UserOptionData.SetOptions(UserOptionData.GetOptions() with { safety = password is not null, password = StopperPassword.StoredForm(password ?? "") });
        host.Await(UserOptionData.Save);
    }

    private static void OpenFromHeader(PlayerHost host) => host.Tap(HomeUI.GetCrystalButton().ToString());

    /// <summary>
    /// The dialogs of the age question use the name BtnPositive too, so the text of the store is
    /// awaited first to press the right one.
    /// </summary>
    private static void ConfirmAtStore(PlayerHost host)
    {
        host.WaitFor("実際の代金はかかりません");
        host.Tap("BtnPositive");
    }

    private static void Type(PlayerHost host, string text)
    {
        host.Tap("InputField");
        host.Type(text);
    }
}
