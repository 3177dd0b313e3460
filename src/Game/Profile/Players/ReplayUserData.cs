using Quorvel.Game.Master;

namespace Quorvel.Game.Profile;

/// <summary>One of the two players of a listed replay, with the deck that they fought with.</summary>
public sealed class ReplayUserData : PersonalData
{
    private readonly ReplayDeckData deck;
    private int life;

    /// <summary>Reads an entry of a record's "players".</summary>
    public ReplayUserData(JSONObject player) : base(
        player["id"].AsInt,
        player["name"].Value,
        level: 0,
        [player["title"][0].AsInt, player["title"][1].AsInt],
        player["skin_id"].AsInt,
        player["win"].AsInt,
        player["lose"].AsInt,
        player["consecutive_win"].AsInt,
        player["consecutive_win_max"].AsInt,
        player["login"].AsInt,
        player["numfollow"].AsInt,
        player["point"].AsInt,
        FriendDataList.IsFriend(player["id"].AsInt),
        player["certified"].AsBool)
    {
        life = player["life"].AsInt;
        deck = new(player["deck"]);
    }

    public ReplayDeckData GetDeck() => deck;

    /// <summary>What was left at the end of the battle.</summary>
    public int GetLifePoint() => life;

    public void setParam(int rp, int life) => (RankPoint, this.life) = (rp, life);

    /// <summary>A deck as it was on the day of the battle.</summary>
    public sealed class ReplayDeckData(JSONObject record)
    {
        [Vocabulary]
        public int id { get; } = record["id"].AsInt;

        [Vocabulary]
        public string name { get; } = record["name"].Value;

        public int thumbID { get; } = record["card_id"].AsInt;

        [Vocabulary]
        public int sleeveID { get; } = record["sleeve_id"].AsInt;

        /// <summary>The deck's face; its first card stands in for one that is not in the deck.</summary>
        public Card thumb => GetCardList() is var cards && cards.Find(card => card.GetId() == thumbID) is { } face
            ? face
            : cards.FirstOrDefault() ?? new Card(0, 0);

        /// <summary>New cards, in slot order.</summary>
        public List<Card> GetCardList() =>
            [.. record["card"].Childs.Select(static card => new Card(card["id"].AsInt, card["evolution_count"].AsInt))];
    }
}
