using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Master;

namespace Quorvel.Game.Tests.Battle.Rules;

/// <summary>
/// A battle between two decks of plain creatures (20 attack, 30 defence) in which a test lays out the cards that it
/// needs. It is player 0's first turn and both hands are empty.
/// </summary>
internal sealed class TestBattle : BattleManager.EventListener, IDisposable
{
    /// <summary>The skill of a creature that breaks after it has attacked, and hurts the enemy by 10 and 20 as it goes.</summary>
    public const int Revenge = 2;

    private const int SpellCard = 400000;
    private const int Martyr = 300000;

    private readonly MasterFiles _files = new();

    /// <summary>Every spell is given as its steps, each a row without id.</summary>
    public TestBattle(params string[][] spells) : this(new BattleManager.Rule { enablePreTurn = false, enableTimeLimit = false }, spells) { }

    public TestBattle(BattleManager.Rule rule, params string[][] spells) : this(static listener => new(listener), rule, spells) { }

    public TestBattle(Func<BattleManager.EventListener, BattleManager> makeEngine, BattleManager.Rule rule, params string[][] spells)
    {
        _files["skill.json"] = $"""
            [{Row(1, """ "trigger": 32, "field": 1, "count": 1, "func": 4, "args": "300" """)},
            {Row(Revenge, """ "trigger": 32, "field": 4096, "count": 1, "func": 2, "cont": "1" """)},
            {Row(Revenge, """ "trigger": 32, "field": 64, "count": 1, "func": 4, "args": "10", "cont": "1" """)},
            {Row(Revenge, """ "trigger": 32, "field": 64, "count": 1, "func": 4, "args": "20" """)}]
            """;
        _files["spell.json"] = $"[{string.Join(",\n", spells.SelectMany((steps, id) => steps.Select(step => Row(id + 1, step))))}]";
        _files["card.json"] = $"[{string.Join(",\n", [.. Playing(), .. Summons(), .. spells.Select((_, id) => Spell(SpellCard + id + 1, id + 1)), .. Jokers(), MartyrRow()])}]";
        SkillData.Load(null);
        SpellData.Load(null);
        CardData.Load(null);

        Engine = makeEngine(this);
        Engine.SetRule(rule);
        Engine.SetRandomSeed(1);
        for (var pid = 0; pid < 2; pid++)
        {
            var deck = new DeckData.Deck { card = [.. Enumerable.Range(0, 62).Select(slot => new Game.Master.Card(CardIdOf(slot), 0))] };
            Engine.EntryPlayer(pid, "", "", 0, 0, 0, 0, deck, null);
        }

        Self.hand.Clear();
        Enemy.hand.Clear();
        if (!rule.enablePreTurn)
        {
            Engine.StartTurn();
        }
    }

    public BattleManager Engine { get; }

    public BattleManager.Player Self => Engine.GetPlayer(0)!;

    public BattleManager.Player Enemy => Engine.GetPlayer(1)!;

    public List<int> Winners { get; } = [];

    /// <summary>The id of a playing card such as A♠ or 10♥.</summary>
    public static int CardId(string name) => name switch
    {
        "Martyr" => Martyr,
        "Joker" => CardCodes.JOKER,
        "JokerTime" => CardCodes.JOKER_TIME,
        _ => CardIdOf((Array.IndexOf(["A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"], name[..^1]) * 4) + "♠♦♣♥".IndexOf(name[^1])),
    };

    public void onGameResult(BattleManager.Player player) => Winners.Add(player.gid);

    /// <summary>Makes cards and lays them onto a pile.</summary>
    public List<BattleManager.Card> Give(List<BattleManager.Card> pile, params string[] names)
    {
        var cards = names.Select(name => Engine.CreateCard(CardId(name), 0, 0)).ToList();
        pile.AddRange(cards);
        return cards;
    }

    /// <summary>Plays a spell by its place among those of the test.</summary>
    public void Cast(int spell)
    {
        var card = Engine.CreateCard(SpellCard + spell, 0, 0);
        Self.hand.Add(card);
        Engine.Put(card.gid, true);
    }

    public void Dispose() => _files.Dispose();

    private static int CardIdOf(int slot) => 200000 + slot;

    private static string Row(int id, string step) => $$"""{"id": {{id}}, "number": "0", "cid": "0", "cont": "0", "args": "0", {{step}}}""";

    private static string Spell(int id, int spell) =>
        $$"""{"id": {{id}}, "number": 4, "suit": 1, "type": 2, "aeff": "0", "ase": "0", "spell": {{spell}}}""";

    /// <summary>A creature that fells its own player after it has attacked.</summary>
    private static string MartyrRow() =>
        $$"""{"id": {{Martyr}}, "number": 1, "suit": 1, "type": 1, "aeff": "0", "ase": "0", "atk": 300, "def": 30, "skill": 1}""";

    private static IEnumerable<string> Playing() => Enumerable.Range(0, 52).Select(slot =>
        $$"""{"id": {{CardIdOf(slot)}}, "number": {{(slot / 4) + 1}}, "suit": {{(slot % 4) + 1}}, "type": 1, "aeff": "0", "ase": "0", "atk": 20, "def": 30}""");

    private static IEnumerable<string> Summons() => Enumerable.Range(52, 10).Select(slot =>
        $$"""{"id": {{CardIdOf(slot)}}, "number": {{slot - 38}}, "type": 3, "aeff": "0", "ase": "0", "atk": 50, "def": 50}""");

    private static IEnumerable<string> Jokers() => new[] { CardCodes.JOKER, CardCodes.JOKER_TIME }.Select(id =>
        $$"""{"id": {{id}}, "type": 4, "aeff": "0", "ase": "0"}""");
}
