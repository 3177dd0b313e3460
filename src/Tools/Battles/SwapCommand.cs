using System.Text.Json.Nodes;
using Quorvel.Game.Master;

namespace Quorvel.Tools.Battles;

/// <summary>Puts every card that players can own into a deck, one at a time, and tells what that does to the deck.</summary>
internal static class SwapCommand
{
    public static void Run(string[] args)
    {
        Catalogue.Load(args[3]);
        var (first, second) = (DuelSide.Parse(args[0]), DuelSide.Parse(args[1]));
        var usual = Play(first);
        var warnings = new SortedSet<string>(usual.SelectMany(result => result.Warnings));

        Console.WriteLine($"wins without a change: {usual.Percent(IsWon):0.0} %");
        Console.WriteLine("change of wins, and battles in which the card's own program ran, in %");
        foreach (var (id, name) in FindCards(args[3]))
        {
            if (args.Length > 4 && !args[5].Split(',').Contains($"{id}"))
            {
                continue;
            }

            // As it is at its strongest.
            var card = new Card(id, 1, 1, Card.MAX_EVOLVE_LV);
            var results = Play(first.With(card));
            warnings.UnionWith(results.SelectMany(result => result.Warnings));
            var change = results.Percent(IsWon) - usual.Percent(IsWon);
            Console.WriteLine($"{change,5:+0.0;-0.0;0.0}{results.Percent(result => result.Acted.Contains(id)),6:0.0}  {id} {card.GetSuitString()}{card.GetNumberString()} {name}");
        }

        Console.WriteLine(warnings.Count == 0 ? "no warnings" : string.Join('\n', warnings));

        // The same seeds each time: only battles in which the new card matters take another way.
        Duel.Result[] Play(DuelSide side) => Duel.PlayMany(side, second, int.Parse(args[2]));
    }

    private static IEnumerable<(int Id, string Name)> FindCards(string folder) => JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "card.json")))!.AsArray()
        .Select(row => ((int)row!["id"]!, (string)row["name"]!)).Distinct().Where(card => card.Item1 < CardCodes.JOKER);

    private static bool IsWon(Duel.Result result) => result.Winner == 0;
}
