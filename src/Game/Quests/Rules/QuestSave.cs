using Quorvel.Game.Master;
using static Quorvel.Game.Quests.Rules.QuestManager;

namespace Quorvel.Game.Quests.Rules;

/// <summary>All that a walk over a board has brought so far, as the file "quest" keeps it.</summary>
internal sealed class QuestSave
{
    public const int RUNNING = 0;
    public const int CLEARED = 1;
    public const int LOST = -1;
    public const int RETIRED = -2;

    public int Id { get; init; }

    public int DeckId { get; init; }

    public int FriendId { get; init; }

    public Card? FriendCard { get; init; }

    public QuestMap Map { get; init; } = new(0, 0, []);

    public int Box { get; set; }

    public int GoldBox { get; set; }

    public int RaidBox { get; set; }

    /// <summary>How many of each item were found, in the order of the first find. Gold is among them.</summary>
    public OrderedDictionary<int, int> Items { get; private init; } = [];

    public int Gold { get; set; }

    public Vector2Int Pos { get; set; }

    public Vector2Int PrevPos { get; set; }

    public int Life { get; set; }

    /// <summary>The wheel of the next spin.</summary>
    public int RouletteId { get; set; }

    /// <summary>The opponent of the battle in progress; 0 without one.</summary>
    public int BattleId { get; set; }

    /// <summary>Where the piece stands decides how great the battle is.</summary>
    public int BattleType => Map.GetBlock(Pos).id switch
    {
        BoardData.TYPE_BOSS => QuestData.BATTLE_BOSS,
        BoardData.TYPE_FORT => QuestData.BATTLE_FORT,
        _ => QuestData.BATTLE_MOB,
    };

    public int BattleSeed { get; set; }

    public bool PlayFirst { get; set; }

    /// <summary>The battle in progress was dealt with the joker put ready.</summary>
    public bool ForceJoker { get; set; }

    public List<JSONObject> BattleLogs { get; private init; } = [];

    /// <inheritdoc cref="QuestManager.ContinueNonce"/>
    public string? ContinueNonce { get; set; }

    /// <summary>The item whose use the server may have booked already, and the nonce of that call.</summary>
    public (int Id, string Nonce)? ItemInUse { get; set; }

    public int Finish { get; set; }

    public bool NoDamage { get; set; }

    public static QuestSave FromJson(JSONObject json) => new()
    {
        Id = json.Int("id"),
        DeckId = json.Int("deckId"),
        Box = json.Int("box"),
        GoldBox = json.Int("goldBox"),
        RaidBox = json.Int("raidBox"),
        Items = new(json["items"].Childs.Select(static item => KeyValuePair.Create(item.Int("id"), item.Int("count")))),
        Gold = json.Int("gold"),
        Pos = new(json["pos"]),
        PrevPos = new(json["ppos"]),
        Life = json.Int("life"),
        RouletteId = json.Int("rltId"),
        BattleId = json.Int("btlId"),
        PlayFirst = json.Int("playFirst") == 1,
        ForceJoker = json["forceJoker"].AsBool,
        Finish = json.Int("finish"),
        NoDamage = json["noDamage"].AsBool,
        BattleLogs = [.. json["btlLogs"].Childs],
        ContinueNonce = json["continueNonce"].Value is { Length: > 0 } nonce ? nonce : null,
        ItemInUse = json["useNonce"].Value is { Length: > 0 } use ? (json.Int("useItem"), use) : null,
        BattleSeed = json.Int("btlSeed"),
        FriendId = json.Int("friendId"),
        FriendCard = json.Int("friendCardId") is >= 1 and var card ? new(card, json.Int("friendCardEvo")) : null,
        Map = new(json["map"]),
    };

    public JSONObject ToJson()
    {
        var json = new JSONClass
        {
            ["id"] = Id,
            ["deckId"] = DeckId,
            ["box"] = Box,
            ["goldBox"] = GoldBox,
            ["raidBox"] = RaidBox,
            ["items"] = ItemsToJson(),
            ["gold"] = Gold,
            ["pos"] = Pos.ToJson(),
            ["ppos"] = PrevPos.ToJson(),
            ["life"] = Life,
            ["rltId"] = RouletteId,
            ["btlId"] = BattleId,
            ["playFirst"] = PlayFirst ? 1 : 0,
            ["finish"] = Finish,
            ["noDamage"] = NoDamage,
            ["btlLogs"] = BattleLogs.ToJSON(static log => log),
            ["btlSeed"] = BattleSeed,
            ["friendId"] = FriendId,
        };
        if (FriendCard is not null)
        {
            json["friendCardId"] = FriendCard.GetId();
            json["friendCardEvo"] = FriendCard.evoLv;
        }

        if (ForceJoker)
        {
            json["forceJoker"] = true;
        }

        if (ContinueNonce is not null)
        {
            json["continueNonce"] = ContinueNonce;
        }

        if (ItemInUse is var (item, use))
        {
            json["useItem"] = item;
            json["useNonce"] = use;
        }

        json["map"] = Map.ToJson();
        return json;
    }

    public JSONArray ItemsToJson() =>
        Items.ToJSON(static item => new JSONClass { ["id"] = item.Key, ["count"] = item.Value });

    /// <summary>Throws when the quest could not go on from here, so that a damaged file fails at once and not in mid-play.</summary>
    public void Verify()
    {
        Require(QuestData.Get(Id) is not null, "quest");
        Require(DeckId > 0, "deck");
        Require(Map.width > 0 && Map.blocks.Count == (long)Map.width * Map.height, "size of the board");
        Require(Map.Squares.All(pos => BoardData.GetBlockImagePath(Map.GetBlock(pos).id) is not null), "kind of square");
        Require(Map.GetBlock(Pos).id != BoardData.TYPE_NONE, "place of the piece");
        Require(BattleId == 0 || MonsterData.Get(BattleId) is not null || NpcData.Get(BattleId) is not null, "opponent");
        RouletteData.Get(RouletteId);
    }

    private static void Require(bool holds, string what)
    {
        if (!holds)
        {
            throw new FormatException($"The quest save has a wrong {what}.");
        }
    }
}
