namespace Quorvel.Game.Master;

/// <summary>The spells: small programs that the battle rules run step by step.</summary>
public sealed partial class SpellData
{
    public const int NOT_CONTINUE = 0;
    public const int CONTINUE = 1;
    public const int CONTINUE_SUCCESS = 2;
    public const int CONTINUE_IF = 3;
    public const int CONTINUE_RANDOM = 4;

    public const int SELECT_MANUAL = 0;
    public const int SELECT_RANDOM = 1;

    public const int IF_BREAK = 1;

    public const int FUNC_IF = 0;
    public const int FUNC_DRAW = 1;
    public const int FUNC_BREAK = 2;
    public const int FUNC_COPY = 3;
    public const int FUNC_DAMAGE = 4;
    public const int FUNC_BUFF = 5;
    public const int FUNC_PUT = 6;
    public const int FUNC_TRAMPLE = 7;
    public const int FUNC_PROTECTION = 8;
    public const int FUNC_DEADLY = 9;
    public const int FUNC_SS_INVALID = 10;
    public const int FUNC_RESET_DECK = 11;
    public const int FUNC_RESET_ATTACK = 12;
    public const int FUNC_EXTEND_SUMMON = 13;
    public const int FUNC_RESURRECTION = 14;
    public const int FUNC_SPELL_INVALID_OLD = 15;
    public const int FUNC_SPELL_REFLECTION = 16;
    public const int FUNC_SKILL_ENCHANT = 17;
    public const int FUNC_SKILL_INVALID = 18;
    public const int FUNC_DRAIN = 19;
    public const int FUNC_ATTACK_INC = 20;
    public const int FUNC_LIMIT_HEAL = 21;
    public const int FUNC_SACRIFICE = 22;
    public const int FUNC_TARGET_COUNTER = 23;
    public const int FUNC_BREAK_INVALID = 24;
    public const int FUNC_SPELL_INVALID = 25;

    public const int TYPE_UNKNOWN = 0;
    public const int TYPE_BUFF = 1;
    public const int TYPE_DEBUFF = 2;
    public const int TYPE_DAMAGE = 3;
    public const int TYPE_DRAW = 4;
    public const int TYPE_DIRECT_DAMAGE = 5;
    public const int TYPE_HEAL = 6;
    public const int TYPE_BREAK = 7;

    public const int VAR_CL = -10001;
    public const int VAR_CH = -10002;
    public const int VAR_CS = -10003;
    public const int VAR_ATK = -10004;
    public const int VAR_ATK_H = -10005;
    public const int VAR_DATK = -10006;
    public const int VAR_DATK_H = -10007;
    public const int VAR_HEAL = -10008;
    public const int VAR_HEAL_H = -10009;
    public const int VAR_BUFF = -10010;
    public const int VAR_BUFF_H = -10011;
    public const int VAR_DBUFF = -10012;
    public const int VAR_DBUFF_H = -10013;
    public const int VAR_UA = -10014;
    public const int VAR_TCNT = -10015;

    private static readonly OrderedDictionary<int, SpellData> list = [];

    public readonly int id;

    private readonly List<SpellEffect> _effects = [];

    private SpellData(int id) => this.id = id;

    public IReadOnlyList<SpellEffect> effects => _effects;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadRows("spell.json", nameof(SpellData), row =>
        {
            var id = row.Int("id");
            if (!list.TryGetValue(id, out var spell))
            {
                list[id] = spell = new(id);
            }
            spell._effects.Add(new(row));
        });
        onComplete?.Invoke();
    }

    public static SpellData? Get(int id) => list.GetValueOrDefault(id);

    /// <summary>An attack and defence change as it is shown, such as +20/-0.</summary>
    public static string MakeBuffString(int atk, int def)
    {
        var zeroSign = atk + def < 0 ? '-' : '+';
        return $"{Sign(atk)}{Math.Abs(atk)}/{Sign(def)}{Math.Abs(def)}";

        char Sign(int value) => value == 0 ? zeroSign : value > 0 ? '+' : '-';
    }

    public string GetDesc() => SpellEffect.JoinDescriptions(effects);

    /// <summary>The steps whose kind the spell strip can show; one empty entry when there is none.</summary>
    public List<SpellEffect?> GetSpellTypeEffects()
    {
        List<SpellEffect?> shown = [.. effects.Where(effect => effect.GetSpellType() != TYPE_UNKNOWN)];
        return shown.Count > 0 ? shown : [null];
    }

    public int GetSelfDamage() =>
        effects.Where(effect => effect is { func: FUNC_DAMAGE, field: TargetCodes.SELF_PLAYER }).Sum(effect => effect.args[0]);

    public bool IsFilter(int type) => effects.Any(effect => effect.filter.Contains(type));
}
