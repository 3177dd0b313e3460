using Quorvel.Game.Battle.Rules;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Game.Online;

public sealed partial class BattleServer
{
    /// <summary>A battle's room, or a waiting room of the matching server.</summary>
    public sealed class RoomInfo
    {
        public readonly int seed;
        public readonly int firstPlayerIdx;

        /// <summary>The wrapped records that the room held when the client came in.</summary>
        public readonly JSONArray logs;

        /// <summary>In a battle by rising uid, so that all clients give the sides the same numbers.</summary>
        public readonly List<PlayerInfo> player;

        public RoomInfo(JSONObject room, JSONObject? user, JSONObject? rival)
        {
            seed = room[Seed].AsInt;
            firstPlayerIdx = seed & 1;
            logs = room[Log].AsArray ?? new JSONArray();
            player =
            [
                .. new[] { user, rival }.OfType<JSONClass>().Select(static json => new PlayerInfo(json)).OrderBy(static info => info.uid),
            ];
        }

        public bool HasBothDecks => player is [{ deck.card.Count: DeckSlot.Count }, { deck.card.Count: DeckSlot.Count }];

        /// <summary>Deals the battle as every machine does. The viewer's side, or else the first, is the engine's own.</summary>
        public void Seat(BattleManager engine, int viewerUid)
        {
            engine.SetRule(new() { firstPlayerIdx = firstPlayerIdx });
            engine.SetRandomSeed(seed);
            engine.SetSelfPid(Math.Max(player.FindIndex(info => info.uid == viewerUid), 0));
            foreach (var info in player)
            {
                engine.EntryPlayer(info.uid, info.name, info.GetTitle(), info.skin, info.rankPoint, info.attr, life: 0, info.deck!, extraCard: null);
            }
        }
    }
}
