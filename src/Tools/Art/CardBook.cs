using System.Text.Json;
using System.Text.Json.Serialization;
using Quorvel.Tools.Art.Drawing;

namespace Quorvel.Tools.Art;

/// <summary>The looks of all cards, monsters and people, by picture name.</summary>
public sealed class CardBook
{
    private const string Summons = "summons";
    private const string Skins = "skins";
    private const int SummonType = 3;

    private static readonly JsonSerializerOptions _json = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false) },
    };

    private readonly SortedDictionary<string, CardDefinition> _looks = new(StringComparer.Ordinal);
    private readonly HashSet<string> _summons = [];
    private readonly HashSet<string> _skins = [];
    private readonly HashSet<string> _worn = [];
    private readonly Dictionary<string, Suit> _suits = [];
    private readonly SortedDictionary<string, string> _summonNames = new(StringComparer.Ordinal);

    /// <param name="content">The content folder. Suits come from the card table where it has a row for the picture.</param>
    /// <exception cref="FormatException">A file cannot be read.</exception>
    public CardBook(string content)
    {
        foreach (var file in Directory.GetFiles(FolderOf(content), "*.json").Order(StringComparer.Ordinal))
            ReadLooks(file);
        var table = Path.Combine(content, "master", "card.json");
        if (File.Exists(table))
            ReadCards(Read<JsonElement>(table));
        var skins = Path.Combine(content, "master", "skin.json");
        if (File.Exists(skins))
            _worn.UnionWith(Read<Dictionary<string, JsonElement>>(skins).Values.Select(static skin => Text(skin, "img") ?? Text(skin, "uimg")).OfType<string>());

        static string? Text(JsonElement row, string field) => row.TryGetProperty(field, out var text) ? text.ToString() : null;
    }

    /// <summary>All picture names.</summary>
    public IEnumerable<string> Names => _looks.Keys;

    /// <summary>What the summons are called, by card id.</summary>
    public IReadOnlyDictionary<string, string> SummonNames => _summonNames;

    public CardDefinition this[string name] => Find(name) ?? throw new FormatException($"Nothing says how \"{name}\" looks");

    public CardDefinition? Find(string name) => _looks.GetValueOrDefault(name);

    public static string FolderOf(string content) => Path.Combine(content, "art", "cards");

    public bool IsSummon(string name) => _summons.Contains(name);

    /// <summary>A player may be seen as this, also where it is the unit of a card.</summary>
    public bool IsWorn(string name) => _worn.Contains(name);

    /// <summary>Summons and monsters also fill the screen.</summary>
    public bool IsLarge(string name) => IsSummon(name) || !(char.IsDigit(name[0]) || IsSkin(name));

    /// <summary>Players choose a skin to be seen as.</summary>
    public bool IsSkin(string name) => _skins.Contains(name);

    /// <summary>The suit a picture shows: that of the card table, else its own, else one by its number; who has no card wears the star.</summary>
    public Suit SuitOf(string name) =>
        _suits.TryGetValue(name, out var suit) ? suit
        : this[name].Suit ?? (int.TryParse(name, out var id) && !IsSummon(name) ? (Suit)(id % 4 + 1) : Suit.Star);

    /// <summary>Reads a file; what is wrong in it is told with its name.</summary>
    internal static T Read<T>(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(file), _json)!;
        }
        catch (JsonException fault)
        {
            throw new FormatException($"{file}: {fault.Message}", fault);
        }
    }

    private void ReadLooks(string file)
    {
        var group = Path.GetFileNameWithoutExtension(file);
        foreach (var (name, look) in Read<Dictionary<string, CardDefinition>>(file))
        {
            if (!_looks.TryAdd(name, look))
                throw new FormatException($"{file}: {name} has a look already");
            if (group == Summons)
                _summons.Add(name);
            if (group == Skins)
                _skins.Add(name);
        }
    }

    private void ReadCards(JsonElement cards)
    {
        // Other forms than an array of rows are the content checker's business.
        foreach (var card in cards.ValueKind == JsonValueKind.Array ? cards.EnumerateArray().ToArray() : [])
        {
            if (card.TryGetProperty("img", out var picture) && Number(card, "suit") is > 0 and <= (int)Suit.Heart and var suit)
                _suits[picture.ToString()] = (Suit)suit;
            if (Number(card, "type") == SummonType && card.TryGetProperty("name", out var name))
                _summonNames.TryAdd(Number(card, "id").ToString(), name.ToString());
        }

        static int Number(JsonElement card, string field) =>
            card.TryGetProperty(field, out var value) && value.TryGetInt32(out var number) ? number : 0;
    }
}
