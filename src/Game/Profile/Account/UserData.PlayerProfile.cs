/*
 * Holds the signed-in player's data in memory for the rest of UserData. Load builds a new object
 * from the server's reply and swaps it in whole, so nothing of the former profile is carried over.
 * Between loads the other methods of UserData patch single fields. The constructor copies the
 * plain values and leaves to ReadState those that depend on what the player is doing.
 */
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

public static partial class UserData
{
    /// <summary>The profile as the server reported it, with the small changes made since.</summary>
    private sealed class PlayerProfile
    {
        /// <summary>
        /// Stays 0 until a reply has been loaded; RequireLogin throws on that value, and Load uses
        /// it to tell a first load from a change of player.
        /// </summary>
        public int uid;
        public string name = "";
        public int skin;

        /// <summary>Paid, then free crystals.</summary>
        public int[] crystal = new int[2];
        public int lv;
        public int exp;
        public int gold;

        /// <summary>Counts only while it is above the maximum; below, stamina follows from the recovery time.</summary>
        public int stamina;
        public int staminaMax;

        /// <summary>The server time at which stamina is full again.</summary>
        public long staminaRecovery;
        public int maxDeckCount;
        public int state;
        public int questId;
        /// <summary>
        /// Comes from ReadState after a load or from Enter when a battle begins, and BookResult
        /// takes the finished battle's kind from it.
        /// </summary>
        public int btlType;
        public string btlUrl = "";
        public bool isNpcBattle;
        public (int Id, bool IsOwner)? room;
        public int rankPoint;
        public int win;
        public int lose;
        public int streak;
        /// <summary>
        /// The best streak in ranked matches; totalMaxConsecutiveWin also takes in the streaks of
        /// other events.
        /// </summary>
        public int cwinmax;
        public int totalMaxConsecutiveWin;
        public int[] title = new int[2];
        public int helper;
        public int followed;
        public int wallpaper;
        public bool certified;
        public int charId;
        public HashSet<int> completeTutorialIds = [];
        public HashSet<int> notifyIds = [];
        public List<int> purchasedIds = [];
        public JSONClass etcData = new();

        /// <summary>
        /// The empty profile used before the first load and after Reset.
        /// </summary>
        public PlayerProfile()
        {
        }

        public PlayerProfile(JSONObject ret)
        {
            uid = ret["id"].AsInt;
            name = ret["name"].Value;
            skin = ret["skin_id"].AsInt;
            crystal = [ret["crystal"]["pay"].AsInt, ret["crystal"]["free"].AsInt];
            lv = ret["level"].AsInt;
            exp = ret["experience"].AsInt;
            gold = ret["gold"].AsInt;
            stamina = ret["stamina"]["current"].AsInt;
            staminaMax = ret["stamina"]["max"].AsInt;
            // The reply gives the time left, which is turned into a fixed moment: 600 left at
            // server time 1000 is kept as 1600 and need not be counted down.
            staminaRecovery = ret["stamina"]["recovery"].AsInt + ApiRequest.GetServerTime();
            maxDeckCount = ret["numdeck"].AsInt;
            rankPoint = ret["point"].AsInt;
            win = ret["win"].AsInt;
            lose = ret["lose"].AsInt;
            streak = ret["consecutive_win"].AsInt;
            cwinmax = ret["consecutive_win_max"].AsInt;
            totalMaxConsecutiveWin = ret["win_max"].AsInt;
            title = [ret["title"][0].AsInt, ret["title"][1].AsInt];
            helper = ret["card_id"].AsInt;
            followed = ret["numfollowed"].AsInt;
            wallpaper = ret["wallpaper"].AsInt;
            certified = ret["certified"].AsBool;
            charId = ret["character_id"].AsInt;
            completeTutorialIds = [.. ret["tutorial"].Ints()];
            notifyIds = [.. ret["push"].Ints()];
            purchasedIds = [.. ret["purchase_ids"].Ints()];
            // A reply without an object here gives an empty one, so GetEtcData and SetEtcData can
            // index it without a null check.
            etcData = ret["data"] as JSONClass ?? new();
            ReadState(ret["state"]);
        }

        /// <summary>
        /// Fills just the fields that belong to the state; the others keep the defaults of the new
        /// object, such as questId 0 outside a quest.
        /// </summary>
        private void ReadState(JSONObject reply)
        {
            state = reply["state"].AsInt;
            if (state == STATE_QUEST)
            {
                questId = reply["detail"]["id"].AsInt;
            }

            // A finished or timed-out battle still needs its kind and room, since its result may
            // have yet to be collected.
            if (state is STATE_BATTLE or STATE_BATTLE_FINISHED or STATE_BATTLE_TIMEOUT)
            {
                btlType = reply["detail"]["kind"].AsInt;
                var place = reply["detail"]["room"];
                // Null when the battle was not fought in a room.
                room = place.IsNothing() ? null : (place["id"].AsInt, place["host"].AsBool);
            }

            // Only a running battle can be rejoined, so in the other states the address stays
            // empty.
            if (state == STATE_BATTLE)
            {
                btlUrl = reply["detail"]["url"].Value;
                isNpcBattle = reply["detail"]["npc"].AsBool;
            }
        }
    }
}
