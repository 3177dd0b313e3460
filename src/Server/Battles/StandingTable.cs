using System.Text.Json;
using Microsoft.Data.Sqlite;
using Quorvel.Server.Accounts;
using Quorvel.Server.Friends;
using Quorvel.Server.Master;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Battles;

/// <summary>
/// What rankings show of each player who has fought, in their order. It is a copy that follows the players' documents, so
/// that a ranking reads a page of small rows and not everybody's belongings.
/// </summary>
public sealed class StandingTable(SqliteConnection connection)
{
    public const string Schema = """
        create table standing (
            player integer not null, event integer not null, point integer not null, rank_point integer not null,
            battles integer not null, streak integer not null, experience integer not null, profile text not null,
            primary key (player, event));
        create index standing_order on standing (event, point desc, player, rank_point);
        """;

    /// <summary>All ranked matches count in one record.</summary>
    private const int Ranked = 0;

    private const string InClass = "event = $1 and rank_point between $2 and $3";

    public void Write(Player player)
    {
        connection.Execute("delete from standing where player = $1", player.Id);
        foreach (var (@event, record) in player.Events.Append(new(Ranked, player.Ranked)).Where(entry => entry.Value.Battles > 0))
        {
            connection.Execute(
                "insert into standing values ($1, $2, $3, $4, $5, $6, $7, $8)",
                player.Id, @event, record.Point, record.RankPoint ?? player.Ranked.Point, record.Battles, record.BestStreak, player.Experience,
                JsonSerializer.Serialize(Profile.Of(player, level: 0)));
        }
    }

    /// <summary>How many other players of a class stand before one with so many points.</summary>
    public int CountAhead(BattleEvent @event, PointSpan rank, int point, int player) => connection.First(
        $"select count(*) from standing where {InClass} and point >= $4 and (point > $4 or player < $5) and player <> $5",
        row => row.GetInt32(0),
        KeyOf(@event), rank.Lowest, rank.Highest, point, player);

    /// <summary>Players of a class in their order, still without their numbers.</summary>
    public List<Place> List(BattleEvent @event, PointSpan rank, int skip, int count, LevelTable levels) => connection.All(
        $"select profile, experience, point, battles, streak from standing where {InClass} order by point desc, player limit $4 offset $5",
        row => new Place(
            0, JsonSerializer.Deserialize<Profile>(row.GetString(0))! with { Level = levels.At(row.GetInt32(1)).Number },
            row.GetInt32(2), row.GetInt32(3), row.GetInt32(4)),
        KeyOf(@event), rank.Lowest, rank.Highest, count, skip);

    private static int KeyOf(BattleEvent @event) => @event.Kind == BattleKind.Ranked ? Ranked : @event.Id;
}
