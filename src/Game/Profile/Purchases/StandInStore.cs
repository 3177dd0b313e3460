using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>A store at the game's server. It asks as a real one does, but takes no money.</summary>
public sealed class StandInStore : IStoreBilling
{
    // The game's server checks the signatures itself.
    public void ListOrders(string publicKey, Action<IReadOnlyList<StoreOrder>> done, StoreFailed failed) => PlatformServer.Send(
        "store/purchases", null, reply => done([.. reply.Childs.Select(Read)]), Failed(failed));

    public void Buy(string product, string payload, Action<StoreOrder> done, StoreFailed failed)
    {
        var row = PurchaseData.All.First(row => row.productId == product);
        var dialog = DialogController.CreateDialog<ConfirmDialog>();
        dialog.SetTitle("ストア");
        dialog.SetMessage($"{row.name}\n¥{Util.NumberString(row.price)}\n\n購入しますか？\n（実際の代金はかかりません）");
        dialog.SetPositiveButton("購入", () => PlatformServer.Send(
            "store/buy",
            new JSONClass { ["product_id"] = product, ["payload"] = payload },
            reply => done(Read(reply)),
            Failed(failed)));
        dialog.SetNegativeButton(null, Cancel);
        dialog.SetOnCancelListener(Cancel);
        // The loading overlay lies over other dialogs.
        dialog.SetLayer(IDialog.LAYER_ERROR);
        dialog.Show();

        void Cancel() => failed(InAppPurchaseBridge.ERROR_USER_CANCELED, "");
    }

    public void Consume(StoreOrder order, Action done, StoreFailed failed) => PlatformServer.Send(
        "store/consume", new JSONClass { ["order_id"] = order.Id }, _ => done(), Failed(failed));

    private static StoreOrder Read(JSONObject reply)
    {
        var data = reply["data"].Value;
        var order = JSONObject.Parse(data)!;
        return new(order["order_id"].Value, order["product_id"].Value, order["payload"].Value, data, reply["signature"].Value);
    }

    /// <summary>A refusal keeps its own code, so that the player reads the server's reason.</summary>
    private static Action<int, string> Failed(StoreFailed failed) =>
        (status, message) => failed(status == 0 ? InAppPurchaseBridge.ERROR_BILLING_UNAVAILABLE : status, message);
}
