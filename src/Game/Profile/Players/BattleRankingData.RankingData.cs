namespace Quorvel.Game.Profile;

public sealed partial class BattleRankingData
{
    /// <summary>A player's place in an event.</summary>
    public sealed class RankingData(JSONObject row) : FriendData(row["rival"])
    {
        private readonly int ranking = row["number"].AsInt;
        private readonly int point = row["point"].AsInt;
        private readonly int gameCount = row["count"].AsInt;
        private readonly int maxConsecutiveWin = row["win_max"].AsInt;

        public int GetRanking() => ranking;

        /// <summary>The points of the event, not of the rank matches.</summary>
        public int GetPoint() => point;

        public int GetGameCount() => gameCount;

        public int GetMaxConsecutiveWin() => maxConsecutiveWin;
    }
}
