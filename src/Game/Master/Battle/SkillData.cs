namespace Quorvel.Game.Master;

/// <summary>The skills of creatures and summons: programs whose steps answer to the events of a battle.</summary>
public partial class SkillData
{
    // When a step runs ("trigger", which adds them up). What lasts as long as the card lies on the table has 0.

    /// <summary>This card comes onto the table.</summary>
    public const int TRIGGER_PUT = 1;

    /// <summary>Its player puts another card.</summary>
    public const int TRIGGER_SELF_PUT_OTHER = 2;

    /// <summary>The other player puts a card.</summary>
    public const int TRIGGER_ENEMY_PUT_OTHER = 4;

    /// <summary>This card is broken. No skill starts then, so it marks the steps that run only after another one.</summary>
    public const int TRIGGER_BREAK = 8;

    /// <summary>This card attacks.</summary>
    public const int TRIGGER_ATK = 16;

    /// <summary>Its attack is over.</summary>
    public const int TRIGGER_ATK_END = 32;

    /// <summary>This card is attacked.</summary>
    public const int TRIGGER_DEF = 64;

    /// <summary>The attack on it is over.</summary>
    public const int TRIGGER_DEF_END = 128;

    /// <summary>Its player's turn begins.</summary>
    public const int TRIGGER_SELF_TURN = 256;

    /// <summary>Its player's turn ends.</summary>
    public const int TRIGGER_SELF_TURN_END = 512;

    /// <summary>The other player's turn begins.</summary>
    public const int TRIGGER_ENEMY_TURN = 1024;

    /// <summary>The other player's turn ends.</summary>
    public const int TRIGGER_ENEMY_TURN_END = 2048;

    private static readonly OrderedDictionary<int, SkillData> list = [];

    private readonly List<SkillEffect> _effects;

    protected SkillData(int id, string name)
    {
        this.id = id;
        this.name = name;
        _effects = [];
    }

    /// <summary>A skill with the same steps, which both share.</summary>
    protected SkillData(SkillData other)
    {
        id = other.id;
        name = other.name;
        _effects = other._effects;
    }

    public int id { get; protected init; }

    public string name { get; protected init; }

    public IReadOnlyList<SkillEffect> effects => _effects;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadRows("skill.json", nameof(SkillData), row =>
        {
            var id = row.Int("id");
            if (!list.TryGetValue(id, out var skill))
            {
                list[id] = skill = new(id, row.Text("name"));
            }

            skill.Add(new(row, row.Int("trigger")));
        });
        onComplete?.Invoke();
    }

    public static SkillData? Get(int id) => list.GetValueOrDefault(id);

    public virtual string GetDesc() => SpellData.SpellEffect.JoinDescriptions(effects);

    /// <summary>The first step with a function.</summary>
    public SkillEffect? GetSkillEffect(int func) => _effects.Find(effect => effect.func == func);

    public bool HasSkillEffect(SpellData.SpellEffect step) => _effects.Exists(effect => ReferenceEquals(effect, step));

    /// <summary>The kinds of the steps after the last one that has none.</summary>
    public List<int> GetSpellType()
    {
        var types = _effects.ConvertAll(effect => effect.GetSpellType());
        types.RemoveRange(0, types.LastIndexOf(SpellData.TYPE_UNKNOWN) + 1);
        return types.Count > 0 ? types : [SpellData.TYPE_UNKNOWN];
    }

    public bool IsNeedSacrifice() =>
        GetSkillEffect(SpellData.FUNC_SACRIFICE) is { } sacrifice && (sacrifice.field & TargetCodes.SELF_FIELD) != 0;

    /// <summary>The lasting effect on the table that shows what the skill shields from.</summary>
    public string? GetEffectPath()
    {
        foreach (var effect in _effects)
        {
            var bothSides = effect.args[0] == 3;
            switch (effect.func)
            {
                case SpellData.FUNC_SS_INVALID:
                    return bothSides ? "Eff_Skill_00009100_InvMagicSkillALL" : "Eff_Skill_00009000_InvMagicSkill";
                case SpellData.FUNC_SPELL_REFLECTION:
                    return "Eff_Skill_00010000_RefMagic";
                case SpellData.FUNC_SKILL_INVALID:
                    return bothSides ? "Eff_Skill_00012100_InvSkillALL" : "Eff_Skill_00012000_InvSkill";
                case SpellData.FUNC_SPELL_INVALID:
                    return bothSides ? "Eff_Skill_00008100_InvMagicALL" : "Eff_Skill_00008000_InvMagic";
            }
        }

        return null;
    }

    protected void Add(SkillEffect effect) => _effects.Add(effect);
}
