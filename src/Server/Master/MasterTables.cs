namespace Quorvel.Server.Master;

/// <summary>The catalogue that clients have too, as far as the server reckons with it, and the tables it keeps to itself.</summary>
public sealed class MasterTables
{
    private const int Characters = 2;

    private readonly Dictionary<string, int> _constants;

    /// <exception cref="IOException">A table is missing or broken; the message says which.</exception>
    public MasterTables(ServerOptions options)
    {
        var master = new TableFolder(Path.Combine(options.ContentFolder, "master"));
        var own = new TableFolder(Path.Combine(options.ContentFolder, "server"));

        _constants = master.Named("define.json").ToDictionary(row => row.Name, row => row.Row["val"].AsInt);
        Cards = new CardTable(master);
        Levels = new LevelTable(master);
        Packs = master.Rows("item_pack.json")
            .ToLookup(row => row["id"].AsInt, row => new Item(row["iid"].AsInt, row["icount"].AsInt));
        UsableItems = master.Keyed("use_item.json").Select(row => row.Id).ToHashSet();
        StarterDecks = Enumerable.Range(1, Characters).ToDictionary(
            character => character,
            character => master.Rows($"character/character{character}.json").Select(row => row["cardId"].AsInt).ToArray());
        Missions = new MissionTable(master, own);
        LoginBonuses = new LoginBonusTable(master);
        Shop = new ShopTables(master);
        Boosters = new BoosterTable(master, own, Cards);

        Quests = new QuestTable(master, own);
        Events = new EventTable(master);
        Ranks = new RankTable(master);
        Neighbours = new NeighbourTable(own, Cards, StarterDecks);

        NewPlayer = new NewPlayerTable(own);
        BannedWords = [.. own.Rows("banned_words.json").Select(word => word.Value)];
        NoticesChanged = new DateTimeOffset(File.GetLastWriteTimeUtc(Path.Combine(options.ContentFolder, "server", "information.json")))
            .ToUnixTimeSeconds();
        Notices = own.Named("information.json").ToDictionary(notice => notice.Name, notice => notice.Row.Value);
    }

    public CardTable Cards { get; }

    public LevelTable Levels { get; }

    /// <summary>What the items that are packs hold, by their ids.</summary>
    public ILookup<int, Item> Packs { get; }

    /// <summary>Items that are used on a quest's board.</summary>
    public IReadOnlySet<int> UsableItems { get; }

    /// <summary>The cards that each character starts with, in slot order.</summary>
    public IReadOnlyDictionary<int, int[]> StarterDecks { get; }

    public MissionTable Missions { get; }

    public LoginBonusTable LoginBonuses { get; }

    public ShopTables Shop { get; }

    public BoosterTable Boosters { get; }

    public QuestTable Quests { get; }

    public EventTable Events { get; }

    public RankTable Ranks { get; }

    public NeighbourTable Neighbours { get; }

    public NewPlayerTable NewPlayer { get; }

    /// <summary>Words that no name may hold.</summary>
    public IReadOnlyList<string> BannedWords { get; }

    /// <summary>Names of web pages by the place where the client shows them.</summary>
    public IReadOnlyDictionary<string, string> Notices { get; }

    public long NoticesChanged { get; }

    public int SecondsPerStamina => _constants["STAMINA_RECOVERY_SECOND"];

    /// <summary>The number of the game's day, which changes in the early morning of Japan.</summary>
    public int GameDay(long time) =>
        DateOnly.FromDateTime(UnixTime.FromUnixTime(time - _constants["TIME_MIDNIGHT"])).DayNumber;
}
