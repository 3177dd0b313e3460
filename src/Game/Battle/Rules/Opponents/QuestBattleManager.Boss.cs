/*
 * Plays a monster that acts from tables chosen by its remaining life. SetState installs the
 * numbers, looks and counters of a life state; the constructor calls it once, and StartTurn calls
 * it again when life has fallen into a later state. During the turn each call of Action does one
 * step and _stage remembers where the next one goes on: counters, turn action, attacks, end. Card
 * and number variables in the tables are resolved against currState through FindCardSet, DrawCard
 * and GetVariable, so a change of state also changes what the same skill does.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    /// <summary>A monster. It has no deck; everything it does stands in its tables.</summary>
    public sealed partial class Boss : Enemy
    {
        // Before the actions with a countdown come the one for want of a better and the one of every turn.
        private const int DefaultAction = 0;
        private const int TurnAction = 1;
        /// <summary>
        /// Entries of turnCounter from here on are shown as counters, so the position reported is
        /// the list index minus this value.
        /// </summary>
        private const int FirstCounter = 2;

        private readonly MonsterData monster;
        private MonsterData.State currState;
        private int atk;
        private TurnStage _stage;
        private bool isStateChanged;

        public Boss(BattleManager manager, int monsterId, int rank) : base(manager)
        {
            monster = MonsterData.Get(monsterId) ?? throw new ArgumentException($"Monster {monsterId} not found");
            life = monster.GetTotalLife();
            uid = monsterId;
            this.rank = rank;
            // Life has to be set before this, because the state is looked up by it.
            currState = monster.GetState(life) ?? throw new ArgumentException($"Monster {monsterId} has no life");
            SetState(currState);
        }

        [GeneratedRegex("#[a-z]+")]
        private static partial Regex VariableName { get; }

        /// <summary>
        /// Action only moves forward through these, and StartTurn goes back to the first.
        /// </summary>
        private enum TurnStage
        {
            Counters,
            TurnAction,
            Attacks,
            End,
        }

        public int GetAtk() => atk;

        public int GetEmotion() => currState.emotion;

        public Vector3 GetPosition() => currState.position;

        public float GetScale() => currState.scale;

        /// <summary>Puts this monster's values into a text that names variables, as in "#datkダメージ".</summary>
        public string FillIn(string text) =>
            VariableName.Replace(text, name => $"{GetVariable(SpellData.SpellEffect.ParseVariable(name.Value))}");

        /// <summary>The monster has come to another life bar with this turn.</summary>
        public bool IsStateChanged() => isStateChanged;

        public override string GetImagePath() => currState.imgPath;

        public override Sound.SoundStream? GetVoice(int type) => currState.voices.ElementAtOrDefault(type);

        public override List<Card> Draw(int drawNum, TargetMask? mask, bool addHand) => [];

        /// <summary>
        /// A buff changes the numbers at once and stores the opposite amounts for its removal. One
        /// of +3/+2 raises atk by 3 and life by 2 and records -3/-2, which RemoveEnchant adds
        /// again. Defence counts as life here, since a monster has no separate defence.
        /// </summary>
        public override void Enchant(Enchant enchant)
        {
            if (enchant is BuffEnchant buff)
            {
                atk += buff.GetAtk();
                life += buff.GetDef();
                buff.SetRecoveryStatus(-buff.GetAtk(), -buff.GetDef());
            }

            this.enchant.Add(enchant);
        }

        public override void RemoveEnchant(Enchant enchant)
        {
            if (enchant is BuffEnchant buff)
            {
                atk += buff.GetRecoveryAtk();
                life += buff.GetRecoveryDef();
            }

            this.enchant.Remove(enchant);
        }

        public override void PreTurn()
        {
            foreach (var preCard in currState.preCards)
            {
                // The id may be a variable that names a card set; then a card is drawn from the
                // set, and its own evolution level replaces that of the entry.
                var (id, evoLv) = FindCardSet(preCard.id) is { } set ? DrawCard(set) : (preCard.id, preCard.elv);
                PutCard(manager.CreateCard(id, evoLv, 0), true, true);
            }

            // RunAction takes a tick in the monster's own turn too. When the monster plays first,
            // the extra tick makes up for that one: a counter starting at 2 is raised to 3 and
            // shows 2 again after the first turn.
            var playsFirst = manager.GetCurrentPlayerId() == gid;
            for (var i = FirstCounter; i < turnCounter.Count; i++)
            {
                turnCounter[i].count += playsFirst ? 1 : 0;
                ReportCounter(i - FirstCounter, turnCounter[i]);
            }

            manager.EndPreTurn(gid);
        }

        public override void DecrementCounter()
        {
            // The default and turn actions are left out: they have no place on screen and are
            // counted by RunAction alone.
            for (var i = FirstCounter; i < turnCounter.Count; i++)
            {
                turnCounter[i].count--;
                ReportCounter(i - FirstCounter, turnCounter[i]);
            }
        }

        public override void StartTurn()
        {
            // Healing never brings an earlier state back.
            isStateChanged = monster.GetState(life) is { } state && state.sta > currState.sta;
            if (isStateChanged)
            {
                SetState(monster.GetState(life)!);
            }

            // Without this the stage would still be End from the turn before, and the first call
            // of Action would end the turn.
            _stage = TurnStage.Counters;
        }

        /// <summary>
        /// Takes one step for each call. Waiting answers use up the whole call, so the stage goes
        /// on only when nothing was pending.
        /// </summary>
        public override void Action()
        {
            if (RunIntrAction())
            {
                return;
            }

            switch (_stage)
            {
                case TurnStage.Counters:
                    // All counters tick in this one step, and those that come due run in table
                    // order.
                    for (var i = FirstCounter; i < turnCounter.Count; i++)
                    {
                        RunAction(turnCounter[i], i - FirstCounter, false);
                    }

                    _stage = TurnStage.TurnAction;
                    break;
                case TurnStage.TurnAction:
                    // The turn action is checked for effect first. If it is empty, or no row of
                    // its step would do anything, false comes back and the default action runs
                    // instead, unchecked.
                    if (!RunAction(turnCounter[TurnAction], -1, true))
                    {
                        RunAction(turnCounter[DefaultAction], -1, false);
                    }

                    _stage = TurnStage.Attacks;
                    break;
                // The stage stays the same after an attack, so each call makes one attack until no
                // card on the field qualifies. The case below then moves on, and the turn ends
                // with the call after that.
                case TurnStage.Attacks when field.Find(HasAttack) is { } card:
                    manager.Attack(card.gid);
                    break;
                case TurnStage.Attacks:
                    _stage = TurnStage.End;
                    break;
                default:
                    manager.EndTurn();
                    break;
            }
        }

        /// <summary>
        /// Lets the base class fill in its variables first, then replaces those that only a monster
        /// knows. Arguments that are plain numbers pass through GetVariable unchanged.
        /// </summary>
        public override SpellData.SpellEffect SetVariable(SpellData.SpellEffect spell)
        {
            var filled = base.SetVariable(spell);
            if (!filled.InVariable())
            {
                return filled;
            }

            for (var i = 0; i < filled.args.Count; i++)
            {
                if (FindCardSet(filled.args[i]) is { } set)
                {
                    // A card takes the place of the first two arguments, wherever it is asked for.
                    (filled.args[0], filled.args[1]) = DrawCard(set);
                }
                else
                {
                    filled.args[i] = GetVariable(filled.args[i]);
                }
            }

            return filled;
        }

        // A card that may attack nobody would hold up the turn for ever.
        private bool HasAttack(Card card) =>
            card.CanAttack() && card.GetAtk() > 0 && GetAllTargetGids(card, GetAttackTarget(card.gid), null).Count > 0;

        /// <summary>
        /// A value that is no known variable comes back as it is, so callers need not check
        /// beforehand.
        /// </summary>
        private int GetVariable(int value) => value switch
        {
            SpellData.VAR_ATK => atk,
            SpellData.VAR_ATK_H => currState.atkH,
            SpellData.VAR_DATK => currState.dAtk,
            SpellData.VAR_DATK_H => currState.dAtkH,
            SpellData.VAR_HEAL => currState.heal,
            SpellData.VAR_HEAL_H => currState.healH,
            SpellData.VAR_BUFF => currState.buff,
            SpellData.VAR_BUFF_H => currState.buffH,
            SpellData.VAR_DBUFF => currState.dbuff,
            SpellData.VAR_DBUFF_H => currState.dbuffH,
            _ => value,
        };

        /// <summary>
        /// Null means that the value names no card set, and callers then treat it as an ordinary id
        /// or number.
        /// </summary>
        private IReadOnlyList<MonsterCardSetData>? FindCardSet(int variable) => variable switch
        {
            SpellData.VAR_CL => currState.lowSet,
            SpellData.VAR_CH => currState.highSet,
            SpellData.VAR_CS => currState.summonSet,
            _ => null,
        };

        /// <summary>
        /// Draws by weight, leaving out the card excluded by the state and those without a positive
        /// ratio. With ratios 3 and 1, a draw of 0 to 2 falls below zero at the first card, while 3
        /// leaves 0 there and takes the second. A set with nothing left to draw throws.
        /// </summary>
        private (int Id, int EvoLv) DrawCard(IReadOnlyList<MonsterCardSetData> set)
        {
            var cards = set.Where(card => card.id != currState.csetExc && card.ratio > 0).ToList();
            var draw = Rand(cards.Sum(card => card.ratio));
            var drawn = cards.Find(card => (draw -= card.ratio) < 0) ?? throw new InvalidOperationException($"Monster {uid} has an empty card set");
            return (drawn.id, drawn.elv);
        }

        /// <summary>Takes on the looks, numbers and actions of a life bar.</summary>
        private void SetState(MonsterData.State state)
        {
            // Has to come before atk is set: a buff taken back through RemoveEnchant changes atk
            // and would spoil the new number.
            RemoveAllEnchant();
            currState = state;
            name = state.name;
            atk = state.atk;

            var old = turnCounter;
            // Start and interval of 1 make both due at every call of RunAction, and their patterns
            // begin again after the last step.
            turnCounter = [new(state.defAct, 1, 1, true), new(state.turnAct, 1, 1, true)];
            for (var i = 0; i < state.cntAct.Count; i++)
            {
                var action = state.cntAct[i];
                var running = old.ElementAtOrDefault(FirstCounter + i);
                // With an interval of -1, an action that stands at the same place in the old state
                // under the same id keeps its counter, with its ticks and step. Others start
                // afresh.
                if (action.interval == -1 && running?.action?.GetId() == action.GetId())
                {
                    turnCounter.Add(running!);
                    continue;
                }

                turnCounter.Add(new ActionCounter(action));
                ReportCounter(i, turnCounter[^1]);
            }

            // Positions that the new state no longer fills are reported as null. If the old list
            // had 5 entries and the new one has 3, these are positions 1 and 2.
            for (var i = turnCounter.Count; i < old.Count; i++)
            {
                ReportCounter(i - FirstCounter, null);
            }
        }
    }
}
