using Quorvel.Game.Net;

namespace Quorvel.Server.Master;

/// <summary>The catalogue that clients have too, as far as the server reckons with it, and the tables it keeps to itself.</summary>
public sealed class MasterTables
{
    private readonly TableFolder _master;
    private readonly Dictionary<string, int> _constants;

    public MasterTables(ServerOptions options)
    {
        _master = new TableFolder(Path.Combine(options.AssetFolder ?? options.ContentFolder, "master"), options.Log);
        var own = new TableFolder(Path.Combine(options.ContentFolder, "server"), options.Log);

        _constants = [];
        if (_master.Read("define.json") is JSONClass constants)
        {
            foreach (var (name, row) in constants)
            {
                _constants[name] = row["val"].AsInt;
            }
        }
        Cards = new CardTable(_master);
        Levels = new LevelTable(_master);
        Packs = _master.Rows("item_pack.json")
            .ToLookup(row => row["id"].AsInt, row => new Item(row["iid"].AsInt, row["icount"].AsInt));
        NewPlayer = new NewPlayerTable(own);
        BannedWords = [.. own.Rows("banned_words.json").Select(word => word.Value)];
        Notices = own.Read("information.json") is JSONClass notices
            ? notices.Childs.Select((page, i) => (notices.Key(i), page.Value)).ToDictionary()
            : [];
    }

    public CardTable Cards { get; }

    public LevelTable Levels { get; }

    /// <summary>What the items that are packs hold, by their ids.</summary>
    public ILookup<int, Item> Packs { get; }

    public NewPlayerTable NewPlayer { get; }

    /// <summary>Words that no name may hold.</summary>
    public IReadOnlyList<string> BannedWords { get; }

    /// <summary>Names of web pages by the place where the client shows them.</summary>
    public IReadOnlyDictionary<string, string> Notices { get; }

    public int SecondsPerStamina => _constants["STAMINA_RECOVERY_SECOND"];

    /// <summary>Seconds after midnight at which the game's day changes.</summary>
    public int DayChange => _constants["TIME_MIDNIGHT"];

    /// <summary>The 62 cards that a character starts with, in slot order; none for an unknown character.</summary>
    public IReadOnlyList<int> StarterDeck(int character) =>
        [.. _master.Rows($"character/character{character}.json").Select(row => row["cardId"].AsInt)];
}
