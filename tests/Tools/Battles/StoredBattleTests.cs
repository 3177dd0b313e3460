/*
 * Checks that battles a real game has left behind can be played again as traces: from a quest's
 * save, from the game log and from the server's replays. Two tests drive a hosted game to a
 * certain turn, copy its files into a temporary folder and compare the trace with the battle on
 * the screen. The third follows a single number through a recorded battle. All read the trace as
 * lines of JSON.
 */
using Quorvel.Engine;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Quests.Rules;
using Quorvel.Support;
using Quorvel.Tools.Battles;

namespace Quorvel.ToolsTests.Battles;

public sealed class StoredBattleTests : IDisposable
{
    private readonly DirectoryInfo _game = Directory.CreateTempSubdirectory("quorvel-test-");

    public void Dispose() => _game.Delete(recursive: true);

    [Fact]
    public void The_battle_of_a_quest_comes_to_where_the_player_stands_from_its_save_and_from_the_log()
    {
        AssetManager.MasterFolder = null;
        using var host = new PlayerHost(Career.MidGame);
        var log = Path.Combine(_game.FullName, "game.log");
        // The handler has to be in place before the battle begins, or its start would be missing
        // from the log. The time stamp is the same for each record, and the message expected at
        // the end relies on it.
        GameLog.Written += record => File.AppendAllText(log, $"2026-06-01 10:00:00.000 {record.Level}: {record.Message}\n");
        host.Await(static done => QuestManager.EnterQuest(10013, 1, done, static _ => false));
        QuestManager.EnterBattle(1023);
        BoardWalker.Open(host);
        new ScreenFighter(host, 3).FightUntil(static () => ScreenFighter.Screen.battleManager.GetTurnCount() == 4);
        host.Advance(1);
        var battle = ScreenFighter.Screen.battleManager;
        // The files are copied while the battle is still open, so the save matches the state of
        // the battle read above.
        KeepFiles();

        var lines = Trace(trace => StoredBattles.PlayQuestBattle(_game.FullName, trace));

        var last = LastState(lines);
        // The last state in the trace must match the screen: first the life of both sides, then
        // each card on the field with its number, attack, defence and remaining attacks.
        Assert.Equal(Sides(battle).Select(static side => side.life), last["life"].Ints());
        Assert.Equal(
            Sides(battle).Select(static side => string.Join(' ', side.field.Select(static card => $"{card.gid} {card.atk} {card.def} {card.canAttackCnt}"))),
            last["field"].Childs.Select(static side => string.Join(' ', side.Childs.SelectMany(static card => card.Ints()))));

        // Save and log must lead to the same trace, line for line.
        Assert.Equal(lines, Trace(trace => StoredBattles.PlayLoggedBattle(log, null, trace)));
        Assert.StartsWith(
            "The log has no battle 99, only:\n1: 2026-06-01 10:00:00 ",
            Assert.Throws<FormatException>(() => Trace(trace => StoredBattles.PlayLoggedBattle(log, 99, trace))).Message);
    }

    [Fact]
    public void A_replay_is_played_from_the_servers_folder_and_an_unknown_one_is_told()
    {
        AssetManager.MasterFolder = null;
        using var host = new PlayerHost(Career.MidGame);
        var battle = host.OpenBattle(null).battleManager;
        new ScreenFighter(host, 3).FightUntil(() => battle.GetTurnCount() == 4);
        // The player on the screen is about to give up, so the other side is the winner.
        var winner = battle.GetSelfPlayer()!.enemy;
        battle.Surrender(battle.GetSelfPlayer()!.gid);
        // The game goes on to the result before the files are copied; replay 1 is then read from
        // the copy.
        host.ToResult();
        KeepFiles();

        var lines = Trace(trace => StoredBattles.PlayReplay(_game.FullName, 1, trace));

        // The trace ends with a line break, so splitting leaves an empty last element, and the
        // last real line is the second from the end.
        Assert.Equal($"{{\"winner\": {winner.gid}}}", lines[^2]);
        // A player's gid serves as the index into the life array.
        Assert.Equal(winner.life, LastState(lines)["life"][winner.gid].AsInt);
        Assert.StartsWith(
            $"There is no replay 2, only:\n1: {string.Join(" - ", Sides(battle).Select(static side => side.name))}, ",
            Assert.Throws<FormatException>(() => Trace(trace => StoredBattles.PlayReplay(_game.FullName, 2, trace))).Message);
    }

    [Fact]
    public void A_followed_life_changes_from_its_beginning_to_its_end_without_a_gap()
    {
        var steps = Follow(1);

        Assert.Equal(BattleManager.INITIAL_PLAYER_LIFE, steps[0]["is"].AsInt);
        // Pairs each step with the one after it: if a step ends at 15, the next has to start from
        // 15.
        Assert.Equal(steps.SkipLast(1).Select(static step => step["is"].AsInt), steps.Skip(1).Select(static step => step["was"].AsInt));

        // Both players have this card.
        Assert.Equal("[ [ 38, 20, 45, 1 ], [ 91, 20, 45, 1 ] ]", Follow(200101)[0]["is"].ToString());
        // A number that does not occur in the battle is refused instead of giving an empty trace.
        Assert.Throws<FormatException>(static () => Follow(9999));
    }

    private static List<JSONObject> Follow(int number)
    {
        Catalogue.Load(RecordedBattles.MasterFolder);
        using var output = new StringWriter { NewLine = "\n" };
        BattleFile.Read(RecordedBattles.PathOf("plain-02.json")).Play(new BattleTrace(output, number));
        // Only lines with a former value are steps of the followed number; the rest of the trace
        // is dropped.
        return [.. output.ToString().Split('\n').Where(static line => line.Contains("\"was\"")).Select(static line => JSONObject.Parse(line)!)];
    }

    /// <summary>
    /// The order by player number matches the order of the arrays in the trace, so the two can be
    /// compared directly.
    /// </summary>
    private static BattleManager.Player[] Sides(BattleManager battle) => [battle.GetPlayer(0)!, battle.GetPlayer(1)!];

    /// <summary>
    /// State lines are recognised by their first key. Last throws if the trace has none.
    /// </summary>
    private static JSONObject LastState(string[] lines) =>
        JSONObject.Parse(lines.Last(static line => line.StartsWith("{\"n\"", StringComparison.Ordinal)))!;

    private static string[] Trace(Action<BattleTrace> play)
    {
        using var output = new StringWriter { NewLine = "\n" };
        play(new BattleTrace(output));
        return output.ToString().Split('\n');
    }

    /// <summary>As a game leaves them that was ended at this moment.</summary>
    private void KeepFiles()
    {
        var (client, server) = (_game.CreateSubdirectory("client"), _game.CreateSubdirectory("server"));
        // Only a quest leaves this file, so it may be absent after another kind of battle.
        if (File.Exists(Path.Combine(App.DataFolder, "quest")))
        {
            File.Copy(Path.Combine(App.DataFolder, "quest"), Path.Combine(client.FullName, "quest"));
        }

        // The pattern also takes files whose names continue after server.db, so that whatever the
        // database keeps beside it is copied too.
        foreach (var file in Directory.GetFiles(Path.Combine(App.DataFolder, "server"), "server.db*"))
        {
            File.Copy(file, Path.Combine(server.FullName, Path.GetFileName(file)));
        }
    }
}
