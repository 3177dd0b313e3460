/*
 * Compares the game's JSONObject with System.Text.Json's JsonNode on one text of about two million
 * characters, grown from the rows of card.json. Run builds the text once, and both sides get the
 * same string. For the time each side parses it, visits every value of every row and writes the
 * table out again; for the memory it only parses and visits. Both figures are ratios, ours over
 * theirs.
 */
using System.Text.Json.Nodes;
using Quorvel.Server;

namespace Quorvel.Bench;

/// <summary>Reading, using and writing a master table of 2 MB with the game's JSON model and with System.Text.Json.</summary>
internal static class JsonModel
{
    private const int Size = 2_000_000;

    public static void Run()
    {
        var text = MakeTable();
        var ours = Measure.Seconds(1, () => ReadAndWrite(text));
        var theirs = Measure.Seconds(1, () => ReadAndWriteNode(text));
        Console.WriteLine($"json-time: {ours / theirs:0.00} times that of JsonNode (goal: at most 2)");

        var memory = (double)Retained(() => ReadAll(JSONObject.Parse(text)!)) / Retained(() => ReadAllNode(JsonNode.Parse(text)!));
        Console.WriteLine($"json-memory: {memory:0.00} times that of JsonNode (goal: at most 3)");
    }

    private static string MakeTable()
    {
        // The first and last lines are cut off as the array's brackets, so the file must keep one
        // card to a line.
        var cards = File.ReadAllLines(Path.Combine(new ServerOptions().ContentFolder, "master", "card.json"))[1..^1];
        var rows = new List<string>();
        for (var length = 0; length < Size; length += rows[^1].Length)
        {
            // Ids differ as in a real table; the rest repeats as it does there.
            var card = cards[rows.Count % cards.Length].TrimEnd(',');
            // All from the first comma on is kept behind a new id, 100000 for the first row and
            // 100001 for the next, so the id must come first in each line.
            rows.Add($"{{\"id\": {100000 + rows.Count}{card[card.IndexOf(',')..]}");
        }

        return $"[\n{string.Join(",\n", rows)}\n]";
    }

    private static int ReadAndWrite(string text) => ReadAll(JSONObject.Parse(text)!).ToString()!.Length;

    private static int ReadAndWriteNode(string text) => ReadAllNode(JsonNode.Parse(text)!).ToJsonString().Length;

    private static JSONObject ReadAll(JSONObject table)
    {
        var sum = 0L;
        foreach (var row in table.Childs)
        {
            foreach (var value in row.Childs)
            {
                sum += value.AsInt + value.Value.Length;
            }
        }

        // Returning by way of the sum makes the reads count, and a table that yields nothing fails
        // instead of giving a good time.
        return sum > 0 ? table : throw new InvalidOperationException();
    }

    private static JsonNode ReadAllNode(JsonNode table)
    {
        var sum = 0L;
        foreach (var row in table.AsArray())
        {
            foreach (var (_, value) in row!.AsObject())
            {
                // A value that is neither an int nor a string throws here.
                sum += value is JsonValue leaf && leaf.TryGetValue<int>(out var number) ? number : value!.GetValue<string>().Length;
            }
        }

        return sum > 0 ? table : throw new InvalidOperationException();
    }

    private static long Retained(Func<object> make)
    {
        var before = GC.GetTotalMemory(forceFullCollection: true);
        var made = make();
        var after = GC.GetTotalMemory(forceFullCollection: true);
        // Without this the collector could take the tree before the second reading, and the
        // difference would come out near zero.
        GC.KeepAlive(made);
        return after - before;
    }
}
