namespace Quorvel.Game.Master;

public static class ItemRows
{
    /// <summary>Reads rows with an id and a count.</summary>
    public static IEnumerable<Item> Items(this JSONObject array) =>
        array.Childs.Select(static item => new Item(item["id"].AsInt, item["count"].AsInt));
}
