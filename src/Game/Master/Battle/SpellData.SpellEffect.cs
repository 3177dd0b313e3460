/*
 * Holds one step of a spell or skill program: what it does, to which cards, and how the program
 * goes on. The constructor parses function and arguments with ParseVariable, turns the older spell
 * shield into the present form and then appends default arguments, so code that reads args can
 * count on the optional ones. SkillData.SkillEffect adds a trigger to this class, and monster
 * actions build on that. Loaded steps are shared, so code that changes arguments should work on a
 * Clone.
 */
namespace Quorvel.Game.Master;

public partial class SpellData
{
    /// <summary>One step of a spell or skill.</summary>
    public class SpellEffect
    {
        private const int BothSides = 3;

        public readonly string desc;
        public readonly int field;
        public readonly int type;
        public readonly int race;
        public readonly int suit;
        public readonly int number;
        public readonly IReadOnlyList<int> cardIds;
        public readonly int count;
        public readonly int select;
        public readonly int func;
        public readonly string? eff;
        public readonly string? se;
        public readonly int continueFlag;

        /// <summary>How many steps to skip, or how far a random skip may go.</summary>
        public readonly int elseJump;

        /// <summary>The categories under which card lists file the spell.</summary>
        public readonly IReadOnlyList<int> filter;

        internal SpellEffect(JSONObject row)
        {
            desc = row.Text("desc");
            field = row.Int("field");
            type = row.Int("type");
            race = row.Int("race");
            suit = row.Int("suit");
            number = row.NumberMask("number");
            // Zeros are dropped, so a column holding only 0 means no particular card.
            cardIds = row.Ints("cid").FindAll(id => id != 0);
            count = row.Int("count");
            select = row.Int("select");
            // Goes through ParseVariable like an argument, so a function may be a name such as #ua
            // as well as a number.
            func = ParseVariable(row.Required("func"));
            // Each piece is parsed on its own: #atk,1 becomes VAR_ATK and 1. An empty piece
            // throws.
            args = [.. row.Required("args").Split(',').Select(ParseVariable)];
            eff = row.Name("eff");
            se = row.Name("se");
            filter = row.Text("filter").Length > 0 ? row.Ints("filter") : [];

            var next = row.Ints("cont");
            // At least one number is needed here, while the second is optional: 1 alone gives
            // elseJump 0, and 1 with 2 gives elseJump 2.
            continueFlag = next[0];
            elseJump = next.ElementAtOrDefault(1);

            // The older function has no side argument, so both sides is put in front: arguments of
            // 5 become 3, 5. SkillData.GetEffectPath reads that first argument to choose the
            // picture.
            if (func == FUNC_SPELL_INVALID_OLD)
            {
                func = FUNC_SPELL_INVALID;
                args.Insert(0, BothSides);
            }

            // Has to follow the parsing of func and args, since it picks the defaults by the one
            // and appends to the other.
            AddDefaultArguments();
        }

        /// <summary>The arguments; those below -10000 are variables that the battle fills in.</summary>
        public List<int> args { get; private set; }

        public static int ParseVariable(string text)
        {
            // Lowering makes #ATKH and #atkh the same. Text without # must be a whole number; -300
            // stays -300.
            var name = text.StartsWith('#') ? text.ToLower() : text;
            return name switch
            {
                "#cl" => VAR_CL,
                "#ch" => VAR_CH,
                "#cs" => VAR_CS,
                "#atk" => VAR_ATK,
                "#atkh" => VAR_ATK_H,
                "#datk" => VAR_DATK,
                "#datkh" => VAR_DATK_H,
                "#heal" => VAR_HEAL,
                "#healh" => VAR_HEAL_H,
                "#buff" => VAR_BUFF,
                "#buffh" => VAR_BUFF_H,
                "#dbuff" => VAR_DBUFF,
                "#dbuffh" => VAR_DBUFF_H,
                "#ua" => VAR_UA,
                "#tcnt" => VAR_TCNT,
                _ => int.TryParse(name, out var value) ? value : throw new FormatException("ParseVariable " + name),
            };
        }

        /// <summary>A copy whose arguments can be changed.</summary>
        public SpellEffect Clone()
        {
            // MemberwiseClone copies only the reference to args, so without a new list a change to
            // the copy would alter the loaded step. The copy keeps its runtime type, and so the
            // trigger of a SkillEffect. SkillData.HasSkillEffect compares references and does not
            // find a clone.
            var copy = (SpellEffect)MemberwiseClone();
            copy.args = [.. args];
            return copy;
        }

        /// <summary>
        /// A plain number below -10000 would be taken for a variable too, so literal arguments must
        /// not go under that limit; -10000 itself is still a literal.
        /// </summary>
        public bool InVariable() => args.Exists(value => value < -10000);

        public bool IsRequireTargets() => IsRequireTargets(func);

        /// <summary>
        /// Lists the exceptions, so a new function counts as needing targets until it is added
        /// here.
        /// </summary>
        public static bool IsRequireTargets(int func) =>
            func is not (FUNC_DRAW or FUNC_PUT or FUNC_RESET_DECK or FUNC_EXTEND_SUMMON or FUNC_TARGET_COUNTER);

        /// <summary>
        /// FUNC_BREAK_INVALID counts as a shield here, although SkillData.GetEffectPath has no
        /// picture for it.
        /// </summary>
        public bool IsShield() =>
            func is FUNC_SS_INVALID or FUNC_SPELL_REFLECTION or FUNC_SKILL_INVALID or FUNC_BREAK_INVALID or FUNC_SPELL_INVALID;

        /// <summary>The kind of effect as cards show it.</summary>
        public int GetSpellType()
        {
            // SkillData.GetSpellType discards the kinds up to and including the last unknown one,
            // so a step on the last targets also hides the steps before it.
            if (field == TargetCodes.LAST_TARGET)
            {
                return TYPE_UNKNOWN;
            }

            // The order of the damage cases matters: -200 is healing whatever the field, 200 is
            // direct damage on the enemy player, unknown on the own player and plain damage
            // elsewhere. A buff goes by the sum of its first two arguments: 300 and -500 make a
            // debuff, while a sum of 0 is a buff. Reading args[2] of a draw relies on the
            // defaults.
            return func switch
            {
                FUNC_DRAW when args[2] >= 1 => TYPE_DRAW,
                FUNC_BREAK when field is TargetCodes.ENEMY_STACK or TargetCodes.ENEMY_HAND or TargetCodes.ENEMY_FIELD => TYPE_BREAK,
                FUNC_DAMAGE when args[0] < 0 => TYPE_HEAL,
                FUNC_DAMAGE when field == TargetCodes.ENEMY_PLAYER => TYPE_DIRECT_DAMAGE,
                FUNC_DAMAGE when field != TargetCodes.SELF_PLAYER => TYPE_DAMAGE,
                FUNC_BUFF => args[0] + args[1] < 0 ? TYPE_DEBUFF : TYPE_BUFF,
                _ => TYPE_UNKNOWN,
            };
        }

        /// <summary>The name of the zone that the step looks for cards in.</summary>
        public string GetFieldName()
        {
            // A step may aim at several zones, and the first match in this order gives the name: a
            // field with both hand and grave bits is named as the hand.
            if (Aims(TargetCodes.SELF_STACK | TargetCodes.ENEMY_STACK))
            {
                return "山札";
            }

            if (Aims(TargetCodes.SELF_HAND | TargetCodes.ENEMY_HAND))
            {
                return "手札";
            }

            if (Aims(TargetCodes.SELF_FIELD | TargetCodes.ENEMY_FIELD))
            {
                return "場";
            }

            if (Aims(TargetCodes.SELF_GRAVE | TargetCodes.ENEMY_GRAVE))
            {
                return "捨て山";
            }

            return Aims(TargetCodes.SELF_DECK | TargetCodes.ENEMY_DECK) ? "デッキ" : "";

            // One shared bit is enough, whereas GetSpellType compares the whole field value.
            bool Aims(int zones) => (field & zones) != 0;
        }

        /// <summary>The descriptions of a program's steps, one line each.</summary>
        internal static string JoinDescriptions(IEnumerable<SpellEffect> effects) =>
            string.Concat(effects.Where(effect => effect.desc.Length > 0).Select(effect => effect.desc + "\n"));

        private void AddDefaultArguments()
        {
            switch (func)
            {
                case FUNC_DRAW:
                    // The calls go from the shortest length up, because each appends at most one
                    // value: 5 becomes 5, 0 and then 5, 0, 1.
                    AddIfFewerThan(2, 0);
                    AddIfFewerThan(3, 1);
                    break;
                case FUNC_DAMAGE:
                    AddIfFewerThan(2, 1);
                    break;
                case FUNC_BUFF:
                    // Only the fourth argument has a default, so the row has to give the first
                    // three.
                    AddIfFewerThan(4, 1);
                    break;
                case FUNC_PUT:
                    AddIfFewerThan(2, 0);
                    break;
            }
        }

        /// <summary>
        /// The value lands at index needed - 1 only if the arguments before it are already there.
        /// </summary>
        private void AddIfFewerThan(int needed, int value)
        {
            if (args.Count < needed)
            {
                args.Add(value);
            }
        }
    }
}
