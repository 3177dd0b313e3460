/*
 * Holds the JSON of one battle and replays it. Play builds a RecordedBattle that reports to the
 * trace, lets Start apply the rule, seed and players, and then has the trace carry out the log
 * record by record. Write puts the same JSON back as text.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Tools.Battles;

/// <summary>
/// A recorded battle: its seed, rule, lives, decks and the records of both players. Everything else follows from them.
/// </summary>
public sealed class BattleFile(JSONClass root)
{
    public IEnumerable<JSONObject> Log => root["log"].Childs;

    public static BattleFile Read(string path) => new(
        JSONObject.Parse(File.ReadAllText(path)) as JSONClass ?? throw new FormatException($"{path} holds no battle"));

    /// <summary>Writes the file with one record a line.</summary>
    public void Write(TextWriter output)
    {
        output.Write('{');
        foreach (var (key, value) in root)
        {
            if (key != "log")
            {
                output.WriteLine($"\"{key}\": {OneLineJson.Value(value)},");
            }
        }

        // The log is held back by the loop and written last, wherever it stood in root, so the
        // comma after each earlier value is always followed by another key.
        output.WriteLine("\"log\": [");
        output.WriteLine(string.Join(",\n", Log.Select(OneLineJson.Value)));
        output.WriteLine("]}");
    }

    /// <summary>Plays the whole battle for a trace.</summary>
    public void Play(BattleTrace trace)
    {
        var battle = new RecordedBattle(trace);
        // Watch has to come before Start, since a trace that follows a card looks into the battle
        // at every report.
        trace.Watch(battle, battle.Records);
        Start(battle);
        trace.Play(Log, battle.ExecuteLog);
    }

    /// <summary>Sets a battle up and starts it.</summary>
    public void Start(BattleManager battle)
    {
        var seed = root["seed"].AsInt;
        var first = root["first"].AsInt;
        var rule = root["rule"];
        // A "first" other than 0 or 1 leaves the choice to the lowest bit of the seed: seed 7 lets
        // player 1 begin, seed 8 player 0.
        battle.SetRule(new BattleManager.Rule
        {
            firstPlayerIdx = first is 0 or 1 ? first : seed & 1,
            enableJokerTime = IsSet("joker_time"),
            disableShuffle = IsSet("disable_shuffle"),
            enableForceJoker = IsSet("force_joker"),
            enablePreTurn = IsSet("pre_turn"),
            enablePlayFirstPut = IsSet("first_put"),
            enableTimeLimit = false,
            drawType = rule["draw_type"].AsInt,
            continueCount = rule["continues"].AsInt,
        });
        battle.SetRandomSeed(seed);
        for (var pid = 0; pid < BattleManager.PLAYER_NUM; pid++)
        {
            var deck = new DeckData.Deck { card = [.. root["decks"][pid].Childs.Select(ToCard)] };
            // An extra card whose first number is 0 means that the player has none.
            var extra = root["extra_card"][pid];
            battle.EntryPlayer(pid, "", "", 0, 0, 0, root["life"][pid].AsInt, deck, extra[0].AsInt == 0 ? null : ToCard(extra));
        }

        bool IsSet(string name) => rule[name] != null && rule[name].AsBool;
    }

    private static Card ToCard(JSONObject card) => new(card[0].AsInt, 1, 1, card[1].AsInt);
}
