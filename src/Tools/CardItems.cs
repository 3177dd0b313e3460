/*
 * Keeps the rows of item.json whose id lies below ItemIds.ID_CARD_BOADER word for word and puts
 * rows made from card.json, ordered by id, after them.
 */
using Quorvel.Server;
using Quorvel.Tools.Check;

namespace Quorvel.Tools;

/// <summary>Every card is an item too: writes the rows of all cards in item.json anew from card.json.</summary>
internal static class CardItems
{
    private const string Table = "master/item.json";

    public static void Run(string[] args)
    {
        var content = new ContentFolder(new ServerOptions().ContentFolder);
        // The first and last lines hold the braces. Zip pairs lines with parsed rows by position,
        // so each row must stand on a line of its own.
        var others = File.ReadAllLines(content.PathOf(Table))[1..^1]
            .Zip(content[Table])
            .Where(item => int.Parse(item.Second.Key) < ItemIds.ID_CARD_BOADER)
            .Select(item => item.First.TrimEnd(','));
        // A card has a row for each evolution level; level 0 alone gives one item per card.
        var cards = content["master/card.json"]
            .Where(card => card.Int("elv") == 0)
            .OrderBy(card => card.Id)
            .Select(card => $"\"{card.Id}\": " + OneLineJson.Object(("name", card.Text("name")), ("icon", card.Text("img")), ("desc", card.Text("flavor"))));
        File.WriteAllText(content.PathOf(Table), $"{{\n{string.Join(",\n", others.Concat(cards))}\n}}\n");
    }
}
