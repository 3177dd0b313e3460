/*
 * Fills the strip that tells a spell's effect on its card. Set first empties it through Clear,
 * then has Describe, DescribeCatch and TargetsOf turn the spell's data into icons and short texts,
 * which Show and AddTarget put on the views. A card without a spell leaves the strip empty, and a
 * spell whose first effect is null gets a general mark instead. Target images move between
 * _targets and targetIconPool, so that setting card after card reuses them.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using static Quorvel.Game.Master.TargetCodes;

namespace Quorvel.Game.Widgets;

public partial class CardView
{
    /// <summary>What a spell shows in place of attack and defence: its first effect, whom that reaches, and what it costs.</summary>
    public sealed class MagicInfo : View
    {
        public const string ICON_DIRECT = "card/skill/Card_MI_00001100_Direct";
        public const string ICON_BREAK = "card/skill/Card_MI_00001200_Kill";
        public const string ICON_DAMAGE = "card/skill/Card_MI_00001300_Attack";
        public const string ICON_HEAL = "card/skill/Card_MI_00001400_Recovery";
        public const string ICON_BUFF = "card/skill/Card_MI_00001500_BuffAttack";
        public const string ICON_DEBUFF = "card/skill/Card_MI_00001600_BuffAttackEnemy";
        public const string ICON_DRAW = "card/skill/Card_MI_00001700_Draw";
        public const string ICON_HIGH = "card/skill/Card_MI_00011100_Pic";
        public const string ICON_LOW = "card/skill/Card_MI_00011200_Chr";
        public const string ICON_SUMMON = "card/skill/Card_MI_00011300_Summon";
        public const string ICON_SELF = "card/skill/Card_MI_00011400_Player";
        public const string ICON_ENEMY = "card/skill/Card_MI_00011500_Enemy";
        public const string ICON_SPECIAL = "card/skill/kira";
        public const string SUB_ICON_DAMAGE = "card/skill/Card_MI_00021100_Damage";
        public const string SUB_ICON_LIMIT = "card/skill/Card_MI_00021200_Limitation";

        private readonly ImageView effIcon;
        private readonly LinearLayout targetList;
        private readonly ImageView rangeIcon;
        private readonly TextView txtMessage;
        private readonly ImageView subEffIcon;
        private readonly TextView txtSubMessage;
        /// <summary>
        /// The images now in targetList, in the order they were added; an image is either here or
        /// in targetIconPool, not in both.
        /// </summary>
        private readonly List<ImageView> _targets = [];
        private readonly Stack<ImageView> targetIconPool = [];

        public MagicInfo(SceneObject obj) : base(obj)
        {
            effIcon = Need<ImageView>("EffectIcon");
            targetList = Need<LinearLayout>("TargetList");
            targetList.SetOrientation(LinearLayout.VERTICAL);
            rangeIcon = Need<ImageView>("RangeIcon");
            txtMessage = Need<TextView>("TextMessage");
            subEffIcon = Need<ImageView>("SubEffectIcon");
            txtSubMessage = Need<TextView>("TextSubMessage");
        }

        public void Set(Card card)
        {
            // Comes before the early returns, so that nothing of the former card stays when the
            // new one is no spell.
            Clear();
            if (card.GetSpell() is not { } spell)
            {
                return;
            }

            // A null first entry leaves nothing to describe; the strip then gets the kill mark or
            // the special mark, and no targets or side icon.
            if (spell.GetSpellTypeEffects()[0] is not { } effect)
            {
                // An empty strip would look like a fault of the card.
                var isDeadly = !card.IsJokerTime() && spell.effects.Any(static step =>
                    step.func is SpellData.FUNC_DEADLY or SpellData.FUNC_SACRIFICE && step.field == ENEMY_FIELD);
                Show(effIcon, txtMessage, isDeadly ? (ICON_BREAK, "必殺") : (ICON_SPECIAL, "特殊効果"));
                return;
            }

            Show(effIcon, txtMessage, Describe(effect));
            Show(subEffIcon, txtSubMessage, DescribeCatch(spell, effect));
            foreach (var icon in TargetsOf(effect))
            {
                AddTarget(icon);
            }

            var reachesAll = Holds(effect.field, SELF_FIELD | ENEMY_FIELD) && effect.count == 0;
            // Needs the loop above to have run, as the height follows the number of target icons:
            // two of them give 42 * 2 + 60 = 144.
            rangeIcon.SetHeight((42 * _targets.Count) + (reachesAll ? 60 : 0));
            rangeIcon.SetActive(reachesAll);
        }

        public void AddTarget(string icon)
        {
            var image = targetIconPool.TryPop(out var spare) ? spare : new ImageView("card/skill/TargetIcon");
            image.SetImageSource(icon);
            image.SetActive(true);
            targetList.AddView(image);
            _targets.Add(image);
        }

        protected override void onDestroy()
        {
            // Clear has taken these out of targetList, so they no longer hang below this view and
            // are destroyed one by one.
            foreach (var spare in targetIconPool)
            {
                spare.Destroy();
            }
        }

        /// <summary>
        /// The arms are tried in order, so negative damage is caught first as healing: -300 gives
        /// 体+300. A buff of 500 and -200 sums to 300 and gets the buff icon, while one with no
        /// defence part, such as -300 and 0, gets the debuff icon and reads 攻-300. Damage or a buff
        /// with too few args matches no arm and gives null, which makes Show hide the icon.
        /// </summary>
        private static (string Icon, string Amount)? Describe(SpellData.SpellEffect effect) => (effect.func, effect.args) switch
        {
            (SpellData.FUNC_DRAW, _) => (ICON_DRAW, effect.count >= 1 ? $"{effect.count}枚" : "ドロー"),
            (SpellData.FUNC_BREAK, _) => (ICON_BREAK, "破壊"),
            (SpellData.FUNC_DAMAGE, [< 0 and var damage, ..]) => (ICON_HEAL, $"体+{-damage}"),
            (SpellData.FUNC_DAMAGE, [var damage, ..]) => (effect.field == ENEMY_PLAYER ? ICON_DIRECT : ICON_DAMAGE, $"{damage}ダメ"),
            (SpellData.FUNC_BUFF, [var atk, var def, ..]) => (
                atk + def >= 0 ? ICON_BUFF : ICON_DEBUFF,
                def != 0 ? SpellData.MakeBuffString(atk, def) : $"攻{(atk >= 1 ? '+' : '-')}{Math.Abs(atk)}"),
            _ => null,
        };

        /// <summary>The life that the spell costs, or else the turns that its buff lasts.</summary>
        private static (string Icon, string Amount)? DescribeCatch(SpellData spell, SpellData.SpellEffect effect) =>
            spell.GetSelfDamage() is >= 1 and var cost ? (SUB_ICON_DAMAGE, cost.ToString())
            : effect is { func: SpellData.FUNC_BUFF, args: [_, _, >= 1 and var turns, ..] } ? (SUB_ICON_LIMIT, turns.ToString())
            : null;

        /// <summary>
        /// A player's icon depends on the field alone, while creature and summon icons also need
        /// one of the two fields and the matching type. A number mask with both bits gives the low
        /// and the high icon. The array's order is the order in the list.
        /// </summary>
        private static IEnumerable<string> TargetsOf(SpellData.SpellEffect effect)
        {
            var isOnTable = Holds(effect.field, SELF_FIELD | ENEMY_FIELD);
            var isOnCreatures = isOnTable && Holds(effect.type, TYPE_CREATURE);
            string?[] icons =
            [
                Holds(effect.field, SELF_PLAYER) ? ICON_SELF : null,
                Holds(effect.field, ENEMY_PLAYER) ? ICON_ENEMY : null,
                isOnCreatures && Holds(effect.number, NUMBER_LOW) ? ICON_LOW : null,
                isOnCreatures && Holds(effect.number, NUMBER_HIGH) ? ICON_HIGH : null,
                isOnTable && Holds(effect.type, TYPE_SUMMON) ? ICON_SUMMON : null,
            ];
            return icons.OfType<string>();
        }

        /// <summary>
        /// True if any one of the bits is set, not only if all are, so SELF_FIELD | ENEMY_FIELD
        /// asks for either field. ALL passes whatever bits are asked for.
        /// </summary>
        private static bool Holds(int mask, int bits) => mask == ALL || (mask & bits) != 0;

        private static void Show(ImageView icon, TextView text, (string Icon, string Amount)? what)
        {
            icon.SetActive(what is not null);
            text.SetText(what?.Amount ?? "");
            if (what is { Icon: var path })
            {
                icon.SetImageSource(path);
            }
        }

        private void Clear()
        {
            Show(effIcon, txtMessage, null);
            Show(subEffIcon, txtSubMessage, null);
            rangeIcon.SetActive(false);
            foreach (var image in _targets)
            {
                image.SetActive(false);
                targetList.RemoveView(image);
                targetIconPool.Push(image);
            }

            // Only after the loop, since changing a list while foreach runs over it throws.
            _targets.Clear();
        }
    }
}
