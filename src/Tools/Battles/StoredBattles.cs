/*
 * Brings battles from three places to a BattleTrace: a replay from the server's database, a quest
 * battle from the game's log, and the battle of the client's quest save. For the save, the deck's
 * cards come from the database as well. Read opens the database, takes out what is needed and
 * closes it again before any battle is played. What cannot be found ends in an exception whose
 * message tells what is missing.
 */
using System.Security.Cryptography;
using System.Text;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Battles;
using Quorvel.Server.Storage;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Tools.Battles;

/// <summary>Plays what the game itself has kept of its battles, mostly in the folder with "client" and "server".</summary>
public static class StoredBattles
{
    public static void PlayReplay(string gameFolder, int id, BattleTrace trace)
    {
        var detail = Read(gameFolder, records => ShowReplay(records, id));
        var room = new BattleServer.RoomInfo(detail, detail["players"][0], detail["players"][1]);
        var battle = new RecordedBattle(trace);
        trace.Watch(battle, battle.Records);
        room.Seat(battle, viewerUid: 0);
        // Only the Data part of a room's record is what the battle can execute.
        trace.Play(room.logs.Childs.Select(static record => record[Data]), record => battle.ExecutePeerLog(record));
    }

    /// <summary>Plays a quest's battle from the game's log: the one of a number, or else the last.</summary>
    public static void PlayLoggedBattle(string log, int? number, BattleTrace trace) => BattleLog.Read(log).Find(number).Play(trace);

    /// <summary>The save names the deck, whose cards lie at the server.</summary>
    public static void PlayQuestBattle(string gameFolder, BattleTrace trace)
    {
        var (player, save) = Read(gameFolder, records => FindQuest(Path.Combine(gameFolder, "client", "quest"), records.Players.All()));
        // A save without a battle has the id 0, which would otherwise be looked up as an opponent.
        if (save.BattleId == 0)
        {
            throw new FormatException("The quest stands in no battle");
        }

        // Catalogue.Load leaves the quests out, so they are loaded here.
        QuestData.Load(null);
        var quest = QuestData.Get(save.Id) ?? throw new FormatException($"These tables have no quest {save.Id}");
        // A pupil always begins, whatever was drawn.
        new QuestBattle(
            save.BattleId, save.BattleType, save.BattleSeed, save.PlayFirst || quest.IsTutorial(), save.Life, DeckOf(player, save.DeckId), save.FriendCard,
            quest.enableJokerTime, save.ForceJoker, quest.continueCount, quest.IsTutorial(), save.BattleLogs).Play(trace);
    }

    private static JSONObject ShowReplay(Records records, int id)
    {
        // The server's reply is serialised and parsed again, which gives RoomInfo the replay as
        // JSON, in the form of a reply.
        if (records.Replays.Find(id) is { } replay)
        {
            return JSONObject.Parse(Encoding.UTF8.GetString(Reply.Serialize(ReplayCalls.Show(replay, records.Replays.ReadLog(id)))))!;
        }

        var known = records.Replays.List(records.Players.All().Select(static player => player.Id), withClosed: true);
        throw new FormatException(string.Join('\n', [$"There is no replay {id}, only:", .. known.Select(Describe)]));
    }

    /// <summary>With what the game's own list shows of it, which knows no numbers.</summary>
    private static string Describe(Replay replay) =>
        $"{replay.Id}: {string.Join(" - ", replay.Sides.Select(static side => side.Profile.Name))}, {ReplayListRow.ShowTimeString(UnixTime.Now() - replay.Time)}";

    /// <summary>Only its player's number opens a save.</summary>
    private static (Player Player, QuestSave Save) FindQuest(string file, List<Player> players)
    {
        // The save does not tell whose it is, so each player's number is tried. A wrong one can
        // fail with either exception below or yield text that is no save, hence the look for
        // btlLogs.
        foreach (var player in players)
        {
            try
            {
                if (JSONObject.Parse(SaveData.LoadText(file, player.Id.ToString())) is JSONClass save && save["btlLogs"] != null)
                {
                    return (player, QuestSave.FromJson(save));
                }
            }
            catch (Exception fault) when (fault is CryptographicException or FormatException)
            {
                // Another player's.
            }
        }

        throw new FormatException($"{file} is of no player of this server");
    }

    /// <summary>
    /// A deck lists card ids alone; the evolution comes from the player's own cards and is 0 for a
    /// card not found there.
    /// </summary>
    private static DeckData.Deck DeckOf(Player player, int id) => new()
    {
        card = [.. (player.FindDeck(id) ?? throw new FormatException($"The player has no deck {id}")).Cards
            .Select(card => new Card(card, 1, 1, player.FindCard(card)?.Evolution ?? 0))],
    };

    private static T Read<T>(string gameFolder, Func<Records, T> read)
    {
        var folder = Path.Combine(gameFolder, "server");
        if (!Directory.Exists(folder))
        {
            throw new DirectoryNotFoundException($"{gameFolder} holds no server's data");
        }

        // The database is closed when this method returns, so the function has to bring back
        // finished values, not a query that still reads. An exception it throws reaches the caller
        // as it is, not wrapped in an AggregateException.
        using var database = new Database(folder, reset: false, Console.Error.WriteLine);
        return database.RunAsync(read).GetAwaiter().GetResult();
    }
}
