/*
 * Keeps what the client knows of one player. The constructor reads the server's JSON once and
 * fixes identity, record, titles and flags; after that only the connection side is meant to move.
 * A waiting room moves it through SetState, a battle through SetConnection, and both write the
 * same state field. SetConnection also notes how long the player is waited for, which
 * SecondsToReturn then counts down.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Game.Online;

public sealed partial class BattleServer
{
    /// <summary>A player in a waiting room, a battle or a replay.</summary>
    public sealed class PlayerInfo
    {
        /// <summary>
        /// SetState yields the two ready states and SetConnection yields unstable and reconnect;
        /// connect and disconnect can come from either.
        /// </summary>
        public const int STATE_DISCONNECT = 0;
        public const int STATE_CONNECT = 1;
        public const int STATE_READYING = 2;
        public const int STATE_READY = 3;
        public const int STATE_UNSTABLE = 4;
        public const int STATE_RECONNECT = 5;

        public int uid;
        public string name;
        public int skin;

        /// <summary>None in a waiting room.</summary>
        public DeckData.Deck? deck;

        public int rankPoint;
        public int winCount;
        public int loseCount;
        public int consecutiveWin;
        public int consecutiveWinMax;
        /// <summary>
        /// Two ids, from the first two entries of "title"; GetTitle leaves out those that TitleData
        /// does not hold.
        /// </summary>
        public int[] titles;
        /// <summary>
        /// Holds until the first status or report, since the constructor reads none.
        /// </summary>
        public int state = STATE_CONNECT;
        public bool isOwner;
        /// <summary>
        /// ATTR_ bits joined with OR. The friend bit is looked up on construction, so a later
        /// change to the friend list does not show here.
        /// </summary>
        public int attr;

        /// <summary>
        /// Valid only together with _awaitedSince, the moment it was reported. With 60 reported,
        /// SecondsToReturn gives 45 after 15 seconds and stays at 0 from 60 on.
        /// </summary>
        private int _secondsAwaited;
        private long _awaitedSince;

        /// <summary>Replays name the user id "id".</summary>
        public PlayerInfo(JSONObject json)
        {
            uid = json[json["uid"] == null ? "id" : "uid"].AsInt;
            name = json["name"].Value;
            skin = json["skin_id"].AsInt;
            deck = json["deck"].IsNothing() ? null : ReadDeck(json["deck"]);
            rankPoint = json["point"].AsInt;
            winCount = json["win"].AsInt;
            loseCount = json["lose"].AsInt;
            consecutiveWin = json["consecutive_win"].AsInt;
            consecutiveWinMax = json["consecutive_win_max"].AsInt;
            titles = [json["title"][0].AsInt, json["title"][1].AsInt];
            isOwner = json["host"].AsBool;
            attr = (json["certified"].AsBool ? UserData.ATTR_OFFICIAL : 0)
                | (FriendDataList.IsFriend(uid) ? UserData.ATTR_FRIEND : 0)
                | (json["npc"].AsBool ? UserData.ATTR_NPC : 0);
        }

        /// <summary>For how long a player who has gone is still waited for; 0 when the server has not said.</summary>
        public int SecondsToReturn => (int)Math.Max(_secondsAwaited - UnixTime.SecondsSince(_awaitedSince), 0);

        /// <summary>Takes over a status of the matching server.</summary>
        public void SetState(string? status) => state = status switch
        {
            RoomStatus.Ready => STATE_READY,
            RoomStatus.Choosing => STATE_READYING,
            RoomStatus.Entered => STATE_CONNECT,
            "DISCONNECTED" => STATE_DISCONNECT,
            _ => state,
        };

        /// <summary>Takes over a connection report of the battle server.</summary>
        public void SetConnection(JSONObject report)
        {
            // Established counts as a reconnect only when the player was away before; coming from
            // unstable it is a plain connect. An unknown value keeps the state, yet the wait below
            // is still overwritten.
            state = report[After].Value switch
            {
                ConnectionState.Established => report[Before].Value == ConnectionState.Away ? STATE_RECONNECT : STATE_CONNECT,
                ConnectionState.Unstable => STATE_UNSTABLE,
                ConnectionState.Away or ConnectionState.Gone => STATE_DISCONNECT,
                _ => state,
            };
            (_secondsAwaited, _awaitedSince) = (report[Left].AsInt, UnixTime.MSec());
        }

        /// <summary>
        /// Names are joined in order without a separator; with no known title the result is empty.
        /// </summary>
        public string GetTitle() => string.Concat(titles.Where(TitleData.Contains).Select(static id => TitleData.Get(id).name));

        public bool IsNpc() => (attr & UserData.ATTR_NPC) != 0;

        /// <summary>
        /// Does not check the number of cards; RoomInfo.HasBothDecks does that before a battle is
        /// built.
        /// </summary>
        private static DeckData.Deck ReadDeck(JSONObject json) => new()
        {
            card = [.. json["card"].Childs.Select(static card => new Card(card["id"].AsInt, card["evolution_count"].AsInt))],
            sleeve = json["sleeve_id"].AsInt,
        };
    }
}
