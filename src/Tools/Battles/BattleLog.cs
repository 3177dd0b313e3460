using System.Text.RegularExpressions;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Tools.Battles;

/// <summary>
/// The quest battles in a game's log, the oldest first. Each begins with a line of all that it follows from; its records come
/// after that. One that was closed and came back to stands there twice, the second time with everything from its start.
/// </summary>
internal sealed partial class BattleLog
{
    private readonly List<(string Time, JSONObject Start, List<JSONObject> Records)> _battles = [];

    private BattleLog(IEnumerable<string> lines)
    {
        foreach (var match in lines.Select(static line => Line.Match(line)).Where(static match => match.Success))
        {
            var json = JSONObject.Parse(match.Groups["json"].Value)!;
            if (match.Groups["kind"].Value == "Battle")
            {
                _battles.Add((match.Groups["time"].Value, json, []));
            }
            else if (_battles.Count > 0)
            {
                _battles[^1].Records.Add(json);
            }
        }
    }

    [GeneratedRegex(@"^(?<time>[\d-]+ [\d:]+)\S* Info: (?<kind>Battle|AddLog) (?<json>\{.*\})$")]
    private static partial Regex Line { get; }

    /// <summary>Reads a log, and before it the full one that it has replaced.</summary>
    public static BattleLog Read(string path) =>
        new([.. File.Exists(path + ".old") ? File.ReadLines(path + ".old") : [], .. File.ReadLines(path)]);

    /// <summary>The battle of a number from 1 on, or else the last one.</summary>
    public QuestBattle Find(int? number)
    {
        if (_battles.ElementAtOrDefault((number ?? _battles.Count) - 1) is not { Start: { } start } battle)
        {
            throw new FormatException(_battles.Count == 0
                ? "The log has no quest battle"
                : string.Join('\n', [$"The log has no battle {number}, only:", .. _battles.Select(Describe)]));
        }

        var rule = start["rule"];
        return new(
            start["opponent"].AsInt, start["type"].AsInt, start["seed"].AsInt, start["first"].AsInt == 0, start["life"][0].AsInt,
            new DeckData.Deck { card = [.. start["deck"].Childs.Select(ToCard)] },
            start["extra_card"] == null ? null : ToCard(start["extra_card"]),
            rule["joker_time"].AsBool, rule["force_joker"].AsBool, rule["continues"].AsInt,
            start["lesson"] != null, battle.Records);
    }

    private static string Describe((string Time, JSONObject Start, List<JSONObject> Records) battle, int index)
    {
        var opponent = battle.Start["opponent"].AsInt;
        return $"{index + 1}: {battle.Time} {NpcData.Get(opponent)?.name ?? MonsterData.Get(opponent)?.GetName()}, {battle.Records.Count} records";
    }

    private static Card ToCard(JSONObject card) => new(card[0].AsInt, 1, 1, card[1].AsInt);
}
