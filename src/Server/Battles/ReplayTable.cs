/*
 * Stores fought battles in two tables: replay holds the battle with its sides as JSON and its log,
 * and replay_side links each fighter to it, so that battles can be found by player. Add writes
 * both and then lets DropForgotten prune the fighters' old battles. The other methods look battles
 * up or change one column by id.
 */
using System.Text.Json;
using Microsoft.Data.Sqlite;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Battles;

/// <summary>The battles fought, with who fought them.</summary>
public sealed class ReplayTable(SqliteConnection connection)
{
    /// <summary>
    /// Read takes these columns by position, so both must change together. The log is left out
    /// because only playback needs it.
    /// </summary>
    private const string Columns = "replay.id, kind, time, seed, winner, closed, views, sides";
    /// <summary>
    /// DropForgotten keeps battles by this number too, so raising it does not bring back those
    /// already deleted.
    /// </summary>
    private const int ListLength = 50;

    /// <summary>Keeps a battle. The log is the JSON text of its records.</summary>
    public int Add(Replay replay, string log)
    {
        // A new battle starts open and without views, whatever the record says, and its id comes
        // from the insert, not from replay.Id.
        var id = connection.Insert(
            "insert into replay (kind, time, seed, winner, closed, views, sides, log) values ($1, $2, $3, $4, 0, 0, $5, $6)",
            (int)replay.Kind, replay.Time, replay.Seed, replay.Winner, JsonSerializer.Serialize(replay.Sides), log);
        // A battle between two players of one list matches twice through these rows, which is why
        // List selects distinct ones.
        foreach (var side in replay.Sides)
        {
            connection.Execute("insert into replay_side (player, replay) values ($1, $2)", side.Profile.Id, id);
        }

        DropForgotten(replay.Sides.Select(side => side.Profile.Id));
        return id;
    }

    public Replay? Find(int id) => connection.First($"select {Columns} from replay where id = $1", Read, id);

    public string ReadLog(int id) => connection.First("select log from replay where id = $1", row => row.GetString(0), id)!;

    public void AddView(int id) => connection.Execute("update replay set views = views + 1 where id = $1", id);

    public void Close(int id) => connection.Execute("update replay set closed = 1 where id = $1", id);

    /// <summary>The newest battles of a kind that are open to all.</summary>
    public List<Replay> List(BattleKind kind) => connection.All(
        $"select {Columns} from replay where kind = $1 and closed = 0 order by id desc limit {ListLength}", Read, (int)kind);

    /// <summary>The newest battles of some players, closed ones only on demand.</summary>
    public List<Replay> List(IEnumerable<int> players, bool withClosed) => connection.All(
        $"""
        select distinct {Columns} from replay join replay_side on replay = replay.id
        where player in (select value from json_each($1)) and closed <= $2 order by replay.id desc limit {ListLength}
        """,
        Read,
        JsonSerializer.Serialize(players),
        withClosed);

    /// <summary>Deletes battles of these players that have got too old for every list.</summary>
    private void DropForgotten(IEnumerable<int> players)
    {
        // A battle goes only if it is not among the newest 50 open ranked ones and each fighter
        // has at least 50 newer open battles; with 49 for one of them it stays. Offset 49 finds
        // the 50th ranked battle, and while there are fewer, the comparison with null keeps the
        // ranked ones. Closed battles do not count as newer, because they take no place in the
        // lists that others see.
        connection.Execute(
            $"""
            delete from replay
            where id in (select replay from replay_side where player in (select value from json_each($1)))
            and (kind <> $2 or id < (select id from replay where kind = $2 and closed = 0 order by id desc limit 1 offset {ListLength - 1}))
            and id not in (
                select side.replay from replay_side side where {ListLength} > (select count(*) from (
                    select 1 from replay_side later join replay newer on newer.id = later.replay
                    where later.player = side.player and later.replay > side.replay and newer.closed = 0 limit {ListLength})))
            """,
            JsonSerializer.Serialize(players),
            (int)BattleKind.Ranked);
        connection.Execute("delete from replay_side where replay not in (select id from replay)");
    }

    private static Replay Read(SqliteDataReader row) => new(
        row.GetInt32(0), (BattleKind)row.GetInt32(1), row.GetInt64(2), row.GetInt32(3), row.IsDBNull(4) ? null : row.GetInt32(4),
        row.GetBoolean(5), row.GetInt32(6), JsonSerializer.Deserialize<ReplaySide[]>(row.GetString(7))!);
}
