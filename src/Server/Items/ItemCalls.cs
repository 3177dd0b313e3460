/*
 * Lists what a player owns, has received and can still collect, and hands out presents. Receive
 * moves a present from the box into the inventory through Grant, which also writes the history
 * rows that the two history calls show.
 */
using Quorvel.Server.Api;

namespace Quorvel.Server.Items;

public static class ItemCalls
{
    /// <summary>
    /// Crystals, gold and cards are missing here, as Grant keeps them outside of Items.
    /// </summary>
    [Get(ApiPath.ItemGet)]
    public static object List(PlayerCall call) => call.Player.Items.Select(item => new Item(item.Key, item.Value));

    /// <summary>
    /// The history keeps up to 300 present rows beside 300 others, so the newest 300 of both are
    /// cut out here.
    /// </summary>
    [Get(ApiPath.HistoryItems)]
    public static object ListHistory(PlayerCall call) => Show(call.Player.History.Take(Inventory.HistoryRows));

    [Get(ApiPath.HistoryPresents)]
    public static object ListReceived(PlayerCall call) =>
        Show(call.Player.History.Where(row => row.Source.IsPresent));

    /// <summary>
    /// New presents are added at the end, so reversing shows the newest first. AsEnumerable picks
    /// the LINQ Reverse; the list's own would reorder the stored box.
    /// </summary>
    [Get(ApiPath.PresentList)]
    public static object ListPresents(PlayerCall call) => new
    {
        present = call.Player.Presents.AsEnumerable().Reverse().Select(present => new
        {
            id = present.Id,
            message = present.Message,
            item = present.Items,
        }),
    };

    /// <summary>Hands presents out and tells which: one that would partly be lost stays in the box.</summary>
    [Post(ApiPath.PresentReceive)]
    public static object Receive(PlayerCall call)
    {
        var received = new List<int>();
        foreach (var id in call.Arguments.Ints("ids"))
        {
            var present = call.Player.Presents.Find(present => present.Id == id);
            // An id that was already handed out in this call is no longer in the box and is
            // refused too.
            Refusal.If(present is null, ApiError.Invalid);
            // Checked anew for each present, so what earlier ones in the same call granted counts
            // already.
            if (!call.HasRoomFor(present.Items))
            {
                continue;
            }

            received.Add(id);
            call.Player.Presents.Remove(present);
            foreach (var item in present.Items)
            {
                call.Grant(item, new Source(Source.Present, present.Message));
            }
        }

        return new { received };
    }

    private static object Show(IEnumerable<HistoryRow> rows) => rows.Select(row => new
    {
        id = row.Item.Id,
        count = row.Item.Count,
        time = row.Time,
        source = new { type = row.Source.Type, message = row.Source.Message, packid = row.Source.Pack },
    });
}
