/*
 * Checks what is on sale and at what price: shop rows, ready-made decks and boosters. Each test
 * writes its tables, loads them and asks for rows by id or by position. Missing columns are part
 * of the data, since defaults and nulls decide whether something can be sold and what it costs.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Tests.Master;

public sealed class ShopTests
{
    [Fact]
    public void Only_shown_rows_are_on_sale()
    {
        using var files = new MasterFiles
        {
            ["shop.json"] = """{"200": {"iid": 1, "icount": 300, "show": 1, "w": -1}, "201": {"iid": 1, "icount": 300, "w": -1}, "202": {"show": 1}}""",
            ["prebuilt_deck.json"] = """{"3": {"need": 1, "amount": 500, "name": "赤の軍", "w": -1}}""",
        };
        ShopData.Load(null);
        PrebuiltDeckData.Load(null);

        // A shop row needs show to be on sale, and 201 has none. A ready-made deck has no such
        // column and is valid without it.
        Assert.True(ShopData.Get(200)!.IsValid(0));
        Assert.False(ShopData.Get(201)!.IsValid(0));
        // A row without an item id has no price item, and an unknown id has no row.
        Assert.Equal((300, null, null), (ShopData.Get(200)!.GetNeedItem()!.count, ShopData.Get(202)!.GetNeedItem(), ShopData.Get(9)));
        Assert.True(PrebuiltDeckData.Get(3)!.IsValid(0));
        Assert.Equal(500, PrebuiltDeckData.GetAt(0).GetNeedItem()!.count);
    }

    [Fact]
    public void A_booster_gathers_its_options()
    {
        using var files = new MasterFiles
        {
            ["booster.json"] = """
                [
                {"id": 5, "repeat": 1, "need": 1, "amount": 300, "name": "A", "pickup": "200011,200012"},
                {"id": 5, "repeat": 10, "need": 1, "amount": 3000, "name": "B"}
                ]
                """,
            ["booster_effect.json"] = """{"2": {"srr": 0.5, "hrr": 0.25}}""",
        };
        BoosterData.Load(null);
        BoosterEffectData.Load(null);

        var booster = BoosterData.GetAt(0);
        // The two rows with id 5 make one booster, which takes its name from the first. Pack and
        // emblem are in neither row and come out as 1000.
        Assert.Equal((1, "A", 1000, 1000), (BoosterData.Count(), booster.name, booster.pack, booster.emblem));
        Assert.Equal([200011, 200012], booster.pickup);
        // Quantities are found by their repeat, not by position or booster id, so 10 finds the
        // second row and 5 finds nothing.
        Assert.Equal((3000, null), (booster.GetQuantity(10)!.needItem.count, booster.GetQuantity(5)));
        // Level 6 reads srr and 5 reads hrr; a level without a value and an unknown effect both
        // give 0.
        Assert.Equal((0.5f, 0.25f, 0f, 0f), (BoosterEffectData.GetProbability(2, 6), BoosterEffectData.GetProbability(2, 5), BoosterEffectData.GetProbability(2, 4), BoosterEffectData.GetProbability(1, 6)));
    }

    [Fact]
    public void A_ready_made_deck_stands_in_card_order()
    {
        using var files = new MasterFiles
        {
            ["card.json"] = """[{"id": 1, "number": 9, "suit": 1, "aeff": "0", "ase": "0"}, {"id": 2, "number": 2, "suit": 4, "aeff": "0", "ase": "0"}, {"id": 3, "number": 2, "suit": 1, "aeff": "0", "ase": "0"}]""",
            ["prebuilt_deck_card/prebuilt_deck_card12.json"] = """[{"cardId": 1}, {"cardId": 2}, {"cardId": 3}]""",
        };
        // The deck file holds only card ids, while the order needs numbers and suits, so the cards
        // are loaded first.
        CardData.Load(null);
        PrebuiltDeckDetailData.Load(12, null);

        var deck = PrebuiltDeckDetailData.Get();
        Assert.Equal("構築済みデッキデータ", deck.name);
        // Sorted by number and then suit: 3 and 2 share number 2 and are parted by suits 1 and 4,
        // and card 1 with number 9 comes last.
        Assert.Equal([3, 2, 1], deck.card.ConvertAll(card => card.GetId()));
    }
}
