using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Shop;

/// <summary>
/// Sells crystals through the store. Once a game day it first asks for the player's age, and waits unseen meanwhile: every way
/// out of that question either shows the board or closes it, for its blind is up from the start.
/// </summary>
public sealed partial class BuyCrystalBoard : ShopBoardBase
{
    private readonly CrystalListView listView;
    private int creditLimit;

    public BuyCrystalBoard() : base("shop/ui/UI_SP_30001000_BoardCrystal")
    {
        listView = Need<CrystalListView>("Scroll View");
        listView.onBuy = BuyCrystal;
        Link("BtnPaymentServicesAct", "act_on_settlement_android.html", "資金決済法に基づく表示");
        Link("BtnSpecifiedCommercialTransactionLaw", "specified_commercial_transactions_law_android.html", "特定商取引法に基づく表示");

        void Link(string button, string page, string title) => Need<ButtonView>(button).SetOnClickListener(_ => WebDialog.ShowPage(page, title));
    }

    /// <param name="onBought">Runs when crystals have arrived.</param>
    public static void Open(Action? onBought) =>
        DialogController.ShowDialog<BuyCrystalBoard>().SetOnCompleteCallback(_ => onBought?.Invoke());

    /// <summary>True unless the age was given on this game day.</summary>
    public static bool IsQuestionDue(long answered, long now)
    {
        return answered == 0 || GameDay(answered) != GameDay(now);

        static DateTime GameDay(long time) => UnixTime.FromUnixTime(time - DefineData.GetInt("TIME_MIDNIGHT")).Date;
    }

    public override void Show() => UserOptionData.Load(UnlessDismissed(() =>
    {
        var options = UserOptionData.GetOptions();
        creditLimit = options.limitCredit;
        if (IsQuestionDue(options.buyCrystalTime, ApiRequest.GetServerTime()))
        {
            Confirm();
        }
        else
        {
            ShowCrystalBoard();
        }
    }));

    public void ShowNoConfirm() => ShowCrystalBoard();

    /// <summary>The back key reaches the board also while it waits unseen for the server.</summary>
    private Action UnlessDismissed(Action action) => WhileOpen(() =>
    {
        if (!IsClosing)
        {
            action();
        }
    });

    private void Confirm()
    {
        var gate = DialogController.CreateDialog<AgeSelectBoard>();
        gate.SetOnCompleteListner(() => KeepAnswer(gate.creditLimit));
        gate.SetOnCancelListener(WhileOpen(Close));
        gate.Show();
    }

    private void KeepAnswer(int band)
    {
        creditLimit = band;
        UserOptionData.SetOptions(UserOptionData.GetOptions() with { limitCredit = band, buyCrystalTime = (int)ApiRequest.GetServerTime() });
        UserOptionData.Save(UnlessDismissed(ShowCrystalBoard));
    }

    private void ShowCrystalBoard()
    {
        base.Show();
        UserData.Load(WhileOpen(() => listView.SetList([.. PurchaseData.All])));
    }

    private void BuyCrystal(PurchaseData purchase)
    {
        if (IsClosing || Loading.IsShow())
        {
            return;
        }

        var close = WhileOpen(Close);
        IAP.Purchase(purchase.id, purchase.productId, creditLimit, isSuccess =>
        {
            if (isSuccess)
            {
                close();
                HomeUI.RefreshPlayerStatus();
                UserData.Load(() => Report(true));
            }
        });
    }
}
