/*
 * Checks how items look up their names, sounds and use effects, and how packs unfold into what
 * they hold. Both tests write the same item table and load it with the second table they need,
 * packs or use effects. Unknown ids give an item with id 0 and an empty name, so callers get an
 * object to work with.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Master;

public sealed class ItemTests
{
    /// <summary>
    /// The key "x" can't be read as an id and is skipped, which leaves five items.
    /// </summary>
    private const string Items = """
        {
        "1": {"name": "クリスタル", "icon": "item/1", "desc": "d", "se": "coin"},
        "2": {"name": "ゴールド"},
        "501": {"name": "パックA"},
        "502": {"name": "パックB"},
        "x": {"name": "no number"},
        "7000": {"name": "スリーブ"}
        }
        """;

    [Fact]
    public void Packs_give_their_contents_times_their_count()
    {
        using var files = new MasterFiles
        {
            ["item.json"] = Items,
            ["item_pack.json"] = """
                [
                {"id": 501, "iid": 1, "icount": 10},
                {"id": 502, "iid": 2, "icount": 100},
                {"id": 501, "iid": 502, "icount": 2}
                ]
                """,
        };
        ItemData.Load(null);
        ItemPackData.Load(null);

        var pack = new Item(501, 3);
        // Pack 501 holds pack 502, so unfolding goes down through both and multiplies on the way:
        // 3 × 10 = 30 crystals and 3 × 2 × 100 = 600 gold.
        Assert.Equal(["クリスタル 30コ", "ゴールド 600コ"], pack.GetInnerItems().ConvertAll(item => item.ToString()));
        // Asking again must give the same counts; multiplying the table's own entries in place
        // would make them grow with each call.
        Assert.Equal(pack.GetInnerItems().ConvertAll(item => item.count), pack.GetInnerItems().ConvertAll(item => item.count));
        var gold = new Item(2, 5);
        // An item that is no pack is its own content, the same object and not a copy.
        Assert.Same(gold, Assert.Single(gold.GetInnerItems()));
    }

    [Fact]
    public void Unknown_ids_are_items_of_no_kind()
    {
        using var files = new MasterFiles { ["item.json"] = Items, ["use_item.json"] = """{"2": {"func": 1, "args": "3,4", "se": "go"}, "1": {"func": 1}}""" };
        ItemData.Load(null);
        UseItemData.Load(null);

        Assert.Equal(5, ItemData.Count());
        Assert.Equal((0, "", "sound/se/"), (new Item(999, 1).GetId(), new Item(999, 1).GetName(), new Item(999, 1).GetSe()));
        Assert.Equal("sound/se/coin", new Item(1, 1).GetSe());
        Assert.Equal([3, 4], new Item(2, 1).GetUseEffect()!.args);
        // The use_item row of 1 has no args, so it gives no effect.
        Assert.Null(new Item(1, 1).GetUseEffect());
        Assert.True(ItemData.Get(7000).IsSleeve());
        Assert.False(new Item(7000, 1).IsSleeve());
    }
}
