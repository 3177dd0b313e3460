/*
 * Compares item.json with the tables of titles, skins, sleeves and stamps in both directions,
 * looks for item packs that contain themselves, and checks the items a new player receives. Each
 * collection owns a range of item ids, both ends included, and that range decides which items its
 * table must list.
 */
namespace Quorvel.Tools.Check;

/// <summary>The id of an item tells its kind, and items of the collection stand in the table of their kind too.</summary>
internal sealed class Items : ICheck
{
    private static readonly (int First, int Last, string Table)[] Collections =
    [
        (ItemIds.ID_TITLE_MIN, ItemIds.ID_TITLE_MAX, "master/title.json"),
        (ItemIds.ID_SKIN_MIN, ItemIds.ID_SKIN_MAX, "master/skin.json"),
        (ItemIds.ID_SLEEVE_MIN, ItemIds.ID_SLEEVE_MAX, "master/sleeve.json"),
        (ItemIds.ID_STAMP_MIN, ItemIds.ID_STAMP_MAX, "master/stamp.json"),
    ];

    public IEnumerable<Finding> Run(ContentFolder content)
    {
        var items = content["master/item.json"];
        return Collections.SelectMany(kind => CheckCollection(content, items, kind.First, kind.Last, kind.Table))
            .Concat(CheckPacks(content["master/item_pack.json"]))
            .Concat(CheckNewPlayer(content, [.. items.Select(item => item.Key)]));
    }

    private static IEnumerable<Finding> CheckCollection(ContentFolder content, IReadOnlyList<Row> items, int first, int last, string table)
    {
        // Holds the items of this range that no row has claimed yet. Keys must be whole numbers,
        // or Parse throws.
        var ofKind = items.Where(item => int.Parse(item.Key) >= first && int.Parse(item.Key) <= last).ToDictionary(item => item.Key);
        foreach (var row in content[table])
        {
            // Removing each matched item leaves only those without a row in the table, which the
            // last loop reports.
            if (!ofKind.Remove(row.Key, out var item))
            {
                yield return row.Says($"item.json needs {row.Key} too, between {first} and {last}");
            }
            else if (row.Text("name") is { Length: > 0 } name && !item.Text("name").Contains(name, StringComparison.Ordinal))
            {
                // The item may say what it is around the name, as titles do.
                yield return row.Says("item.json has another name");
            }
        }

        foreach (var item in ofKind.Values)
        {
            yield return item.Says($"{table} needs this row too");
        }
    }

    private static IEnumerable<Finding> CheckPacks(IReadOnlyList<Row> contents)
    {
        // A lookup gives an empty sequence for an unknown id, so the search ends at items that are
        // not packs.
        var packs = contents.ToLookup(row => row.Id);
        return packs.Where(pack => Holds(pack.Key, pack.Key, packs.Count)).Select(pack => pack.First().Says("the pack holds itself"));

        // Depth starts at the number of packs, enough for the longest loop, and ends the search
        // when it runs into a loop without the wanted pack. If 1 holds 2 and 2 holds 1, Holds(1,
        // 1, 2) calls Holds(2, 1, 1), which finds 1, and both packs are reported.
        bool Holds(int pack, int wanted, int depth) =>
            depth > 0 && packs[pack].Any(row => row.Int("iid") == wanted || Holds(row.Int("iid"), wanted, depth - 1));
    }

    private static IEnumerable<Finding> CheckNewPlayer(ContentFolder content, HashSet<string> items)
    {
        const string file = "server/new_player.json";
        var lines = content.Exists(file) ? File.ReadAllLines(content.PathOf(file)) : [];
        // Works on plain text so that each id keeps its line. Split drops what stands before the
        // first id, and the digits after each mark are the id, so a line may hold several. An id
        // is seen only with exactly one space after the colon.
        return from line in lines.Index()
               from part in line.Item.Split("\"id\": ").Skip(1)
               let id = string.Concat(part.TakeWhile(char.IsDigit))
               where !items.Contains(id)
               select new Finding(file, line.Index + 1, $"no item {id}");
    }
}
