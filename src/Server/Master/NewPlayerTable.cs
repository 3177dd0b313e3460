namespace Quorvel.Server.Master;

public sealed record Gift(string Message, IReadOnlyList<Item> Items);

/// <summary>What everybody starts with besides the cards of their character.</summary>
public sealed class NewPlayerTable
{
    public NewPlayerTable(TableFolder tables)
    {
        var table = tables.Read("new_player.json");
        Skins = [.. table["skins"].Ints()];
        Items = ReadItems(table["items"]);
        Presents = [.. table["presents"].Childs.Select(row => new Gift(row["message"].Value, ReadItems(row["items"])))];
    }

    /// <summary>What each character wears at first; one who has no skin of their own wears the first.</summary>
    public IReadOnlyList<int> Skins { get; }

    public IReadOnlyList<Item> Items { get; }

    public IReadOnlyList<Gift> Presents { get; }

    private static Item[] ReadItems(JSONObject items) =>
        [.. items.Childs.Select(row => new Item(row["id"].AsInt, row["count"].AsInt))];
}
