/*
 * Serves the store's key, purchases and receipts over HTTP. Apart from the key, each route goes
 * through AnswerAsync, which finds the session and then runs the handler in the database's turn.
 * Buy records an order that stays in the list of purchases until Consume deletes it.
 */
using Quorvel.Server.Api;
using Quorvel.Server.Shop;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Platform;

/// <summary>
/// Plays the phone's store: it sells every crystal pack for nothing, but signs receipts and keeps unconsumed purchases as
/// a real one does. Whoever has signed in to the game is signed in here.
/// </summary>
public sealed class StoreServer(World world, Database database)
{
    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/store/key", context => context.Response.WriteAsJsonAsync(new { key = world.StoreKey.PublicKey }));
        routes.MapPost("/store/buy", context => AnswerAsync(context, Buy));
        routes.MapGet("/store/purchases", context => AnswerAsync(context, (records, account, _) =>
            records.Orders.List(account).Select(Receipt)));
        routes.MapPost("/store/consume", context => AnswerAsync(context, Consume));
    }

    private object Buy(Records records, int account, Arguments arguments)
    {
        var (product, payload) = (arguments.Text("product_id"), arguments.Text("payload"));
        Refusal.If(payload == "" || !world.Master.Shop.CrystalPacks.Values.Any(pack => pack.Product == product), ApiError.Invalid);
        // An account that has no player yet skips the charge but still gets its order.
        if (records.Accounts.Find(account)?.Player is { } player)
        {
            // Charging comes first, so a refusal thrown here leaves no order behind.
            PurchaseCalls.Charge(new Call(world, records, arguments).FindPlayer(player)!, payload, world.OpenPurchases);
        }

        return Receipt(records.Orders.FindOrAdd(account, product, payload));
    }

    private static object Consume(Records records, int account, Arguments arguments)
    {
        // An order that is unknown, another account's or already consumed is refused alike, so
        // repeating a successful call fails.
        Refusal.If(!records.Orders.Consume(account, arguments.Text("order_id")), ApiError.Invalid);
        return new { };
    }

    private object Receipt(Order order)
    {
        // The signature covers these exact characters, so the same string is sent along;
        // serializing it again could break verification.
        var data = order.ToData();
        return new { order_id = order.Id, data, signature = world.StoreKey.Sign(data) };
    }

    private Task AnswerAsync(HttpContext context, Func<Records, int, Arguments, object> answer) =>
        PlatformReply.SendAsync(context, async arguments =>
        {
            // The account comes from the session and not from the body, so callers reach only
            // their own orders.
            var session = world.Sessions.Use(context.Request.Headers[ApiHeader.Token]) ?? throw new Refusal(ApiError.SignedOut);
            return await database.RunAsync(records => records.Attempt(() => answer(records, session.Account, arguments)));
        });
}
