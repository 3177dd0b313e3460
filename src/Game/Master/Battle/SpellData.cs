namespace Quorvel.Game.Master;

/// <summary>The spells: small programs that the battle rules run step by step.</summary>
public sealed partial class SpellData
{
    // What comes after a step ("cont": one of these, and how many steps to skip).

    /// <summary>The program ends.</summary>
    public const int NOT_CONTINUE = 0;

    /// <summary>The next step, after those to skip.</summary>
    public const int CONTINUE = 1;

    /// <summary>The same if this step found targets, or its condition held; else the program ends.</summary>
    public const int CONTINUE_SUCCESS = 2;

    /// <summary>The very next step if this one found targets, or its condition held; else the one after those to skip.</summary>
    public const int CONTINUE_IF = 3;

    /// <summary>One of so many next steps, by chance.</summary>
    public const int CONTINUE_RANDOM = 4;

    // Who chooses the targets ("select").

    /// <summary>The player, where there is a choice.</summary>
    public const int SELECT_MANUAL = 0;

    /// <summary>Chance.</summary>
    public const int SELECT_RANDOM = 1;

    /// <summary>The condition of <see cref="FUNC_IF"/> that asks for broken cards.</summary>
    public const int IF_BREAK = 1;

    // What a step does to its targets ("func"), and the numbers that it takes ("args"), those in brackets if need be. Turns are
    // those of both players: 1 is this one, 2 this and the next; -1 lasts for good, -2 as long as the acting card stands.

    /// <summary>
    /// With 1, n as arguments it asks whether n of the targets are broken; with 0, 0 it does nothing. Unlike others, a first step
    /// of this kind that finds no target keeps no card from being played.
    /// </summary>
    public const int FUNC_IF = 0;

    /// <summary>
    /// Takes cards into the hand, from the own pile or wherever the targets lie; without a "field" new ones: card, [evolution].
    /// A third argument of 0 discards what comes from the pile.
    /// </summary>
    public const int FUNC_DRAW = 1;

    /// <summary>Breaks cards.</summary>
    public const int FUNC_BREAK = 2;

    /// <summary>A copy of the first target comes into the hand.</summary>
    public const int FUNC_COPY = 3;

    /// <summary>Wounds cards and players, or heals them where it is negative: damage, [factor].</summary>
    public const int FUNC_DAMAGE = 4;

    /// <summary>Changes attack and health: attack, health, turns, [factor].</summary>
    public const int FUNC_BUFF = 5;

    /// <summary>Puts cards on the own table; without a "field", new ones: card, [evolution].</summary>
    public const int FUNC_PUT = 6;

    /// <summary>The other player takes what the acting card has more attack than the first target has health.</summary>
    public const int FUNC_TRAMPLE = 7;

    /// <summary>
    /// Guards: while a card with this in its skill lies on the table, nobody can attack the targets. When the step itself runs, it
    /// only chooses them for the next step, so programs whose card needs a target to be played begin with it.
    /// </summary>
    public const int FUNC_PROTECTION = 8;

    /// <summary>Breaks cards, also those with <see cref="FUNC_BREAK_INVALID"/>.</summary>
    public const int FUNC_DEADLY = 9;

    /// <summary>Lasting. Neither spells nor skills reach the holder: 1 for those of its own side, 2 of the other, 3 of both.</summary>
    public const int FUNC_SS_INVALID = 10;

    /// <summary>Shuffles the discards into the pile.</summary>
    public const int FUNC_RESET_DECK = 11;

    /// <summary>The acting card may attack once more, if the card that it has fought is among the targets.</summary>
    public const int FUNC_RESET_ATTACK = 12;

    /// <summary>For this turn, poker hands summon although no creature may be put any more: a bit for each level of hand, -1 for all.</summary>
    public const int FUNC_EXTEND_SUMMON = 13;

    /// <summary>Would bring the acting card back from the discards. No skill of a broken card starts, so it does nothing.</summary>
    public const int FUNC_RESURRECTION = 14;

    /// <summary>An older form of <see cref="FUNC_SPELL_INVALID"/> for both sides: number.</summary>
    public const int FUNC_SPELL_INVALID_OLD = 15;

    /// <summary>Lasting. A spell against the holding player turns against its caster's side.</summary>
    public const int FUNC_SPELL_REFLECTION = 16;

    /// <summary>Lends a skill: skill, turns.</summary>
    public const int FUNC_SKILL_ENCHANT = 17;

    /// <summary>Lasting. No skills reach the holder: sides, as above.</summary>
    public const int FUNC_SKILL_INVALID = 18;

    /// <summary>Heals the acting card by its attack.</summary>
    public const int FUNC_DRAIN = 19;

    /// <summary>Changes how often cards attack in a turn: by how much, turns.</summary>
    public const int FUNC_ATTACK_INC = 20;

    /// <summary>Heals cards and players fully.</summary>
    public const int FUNC_LIMIT_HEAL = 21;

    /// <summary>Breaks cards, also those that no spells or skills reach.</summary>
    public const int FUNC_SACRIFICE = 22;

    /// <summary>Counts the targets, for <see cref="VAR_TCNT"/>.</summary>
    public const int FUNC_TARGET_COUNTER = 23;

    /// <summary>Lasting. <see cref="FUNC_BREAK"/> spares the holder.</summary>
    public const int FUNC_BREAK_INVALID = 24;

    /// <summary>Lasting. No spells reach the holder, but those of one number: sides, as above, and the number or 0.</summary>
    public const int FUNC_SPELL_INVALID = 25;

    // How cards show a step, and under what card lists file a spell ("filter").

    public const int TYPE_UNKNOWN = 0;
    public const int TYPE_BUFF = 1;
    public const int TYPE_DEBUFF = 2;
    public const int TYPE_DAMAGE = 3;
    public const int TYPE_DRAW = 4;
    public const int TYPE_DIRECT_DAMAGE = 5;
    public const int TYPE_HEAL = 6;
    public const int TYPE_BREAK = 7;

    // Words for numbers in "args", which the battle fills in. All but the last are a monster's, from its row in monster.json.

    /// <summary>#cl, for card and evolution: one of its weaker cards.</summary>
    public const int VAR_CL = -10001;

    /// <summary>#ch: one of its stronger cards.</summary>
    public const int VAR_CH = -10002;

    /// <summary>#cs: one of its summon cards.</summary>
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

    /// <summary>#ua: known, but nothing fills it in.</summary>
    public const int VAR_UA = -10014;

    /// <summary>#tcnt: what <see cref="FUNC_TARGET_COUNTER"/> has counted.</summary>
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
