/*
 * Loads npc.json into a static table of opponents, each of which keeps the settings of its row in
 * read-only fields. The constructor reuses the monsters' parsers for voices and counter actions.
 * Counter actions look up their patterns at once, so MonsterActionPatternData must be loaded
 * before this class. Get finds an opponent by id and gives null if there is none, while GetAt goes
 * by position in the table.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Master;

/// <summary>The computer opponents that play a deck of their own, and how they play it.</summary>
public sealed partial class NpcData
{
    public const int MAX_RATIO = 100000;
    public const int VOICE_APPEAR = 0;
    public const int VOICE_ELIMINATE = 1;
    public const int ACTION_POKER_PRIORITY = 1;

    /// <summary>
    /// The position of a key is the index of its voice in voices. The first two must match
    /// VOICE_APPEAR and VOICE_ELIMINATE, so inserting a key before others shifts their voices.
    /// </summary>
    private static readonly string[] VoiceKeys = ["voapp", "voelm", "votrn", "vosmn", "vodmg", "vomor", "vopvk"];
    private static readonly OrderedDictionary<int, NpcData> list = [];

    public readonly int id;
    public readonly string name;
    public readonly int skin;
    public readonly string imgPath;

    /// <summary>Appear, eliminate, turn start, summon, damage, unit break, provoke.</summary>
    public readonly IReadOnlyList<Sound.SoundStream?> voices;
    public readonly int life;
    public readonly int followRatio;
    public readonly int actionTrend;
    public readonly AttackPriority atkPriority;
    public readonly int preTurnPutCount;

    /// <summary>How many cards on top of its pile the opponent sorts before it draws.</summary>
    public readonly int stackReadCount;
    public readonly int summonRatio;

    /// <summary>How much less likely the next summon is after each one.</summary>
    public readonly int summonContinueDecay;
    public readonly int summonFilter;
    /// <summary>
    /// A bit mask of card numbers, to be tested with IsSummonExclusionNumber and not compared as a
    /// number.
    /// </summary>
    public readonly int summonExcNumber;
    public readonly int summonEffDecision;
    public readonly int summonRemovalRatio;
    public readonly bool summonRemovalUseRedraw;
    public readonly bool summonRemovalUseJoker;
    public readonly int putEffDecision;
    public readonly int magicRatio;
    public readonly int magicEffDecision;
    public readonly int raiseRatio;
    public readonly int raiseFilter;
    /// <summary>
    /// Same mask layout as summonExcNumber, tested with IsRaiseExclusionNumber.
    /// </summary>
    public readonly int raiseExcNumber;
    public readonly int raiseEffDecision;
    public readonly IReadOnlyList<MonsterData.CounterAction> cntAct;
    public readonly int stageId;
    public readonly string? bgm;
    public readonly int cid;

    private NpcData(int id, JSONObject row)
    {
        this.id = id;
        name = row.Text("name");
        skin = row.Int("skin");
        imgPath = row.Text("img");
        // Makes one entry per key, null where a voice is missing, so the later indexes do not
        // move.
        voices = Array.ConvertAll(VoiceKeys, key => MonsterData.State.ParseVoice(row.Text(key)));
        life = row.Int("life");
        followRatio = row.Ratio("fr");
        actionTrend = row.Int("act");
        // Text that AttackPriority cannot parse throws here, and the opponent is not added to the
        // table.
        atkPriority = new(row.Required("atk"));
        preTurnPutCount = row.Int("ppc");
        stackReadCount = row.Int("dr");
        summonRatio = row.Ratio("sr");
        summonContinueDecay = row.Ratio("scd");
        summonFilter = row.Int("sf");
        summonExcNumber = row.NumberMask("sen");
        summonEffDecision = row.Int("sed");
        summonRemovalRatio = row.Ratio("srr");
        // Any number other than 0 counts as true.
        summonRemovalUseRedraw = row.Int("srud") != 0;
        summonRemovalUseJoker = row.Int("sruj") != 0;
        putEffDecision = row.Int("ped");
        magicRatio = row.Ratio("mr");
        magicEffDecision = row.Int("med");
        raiseRatio = row.Ratio("rr");
        raiseFilter = row.Int("rf");
        raiseExcNumber = row.NumberMask("ren");
        raiseEffDecision = row.Int("red");
        // Uses the same columns as a monster row: c1a to c5a name the patterns and c1 to c5 their
        // countdowns. A countdown of 3/2 starts at 3 and then repeats every 2.
        cntAct = MonsterData.CounterAction.ReadAll(row);
        stageId = row.Int("stg");
        bgm = row.Name("bgm");
        cid = row.Int("cid");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        // Load builds new objects, so an NpcData kept from before a reload still has its old
        // values.
        list.Clear();
        MasterFile.ReadKeyed("npc.json", nameof(NpcData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    public static NpcData? Get(int id) => list.GetValueOrDefault(id);

    /// <summary>
    /// Throws if idx is negative or not below Count().
    /// </summary>
    public static NpcData GetAt(int idx) => list.GetAt(idx).Value;

    public static int Count() => list.Count;

    public bool IsSummonExclusionNumber(int number) => Holds(summonExcNumber, number);

    public bool IsRaiseExclusionNumber(int number) => Holds(raiseExcNumber, number);

    /// <summary>
    /// Number n has bit n - 1: a mask of 5 holds 1 and 3 but not 2. Numbers must be 1 to 32,
    /// because C# uses only the low five bits of the shift count, so 33 would test the bit of 1.
    /// </summary>
    private static bool Holds(int mask, int number) => (mask & (1 << (number - 1))) != 0;
}
