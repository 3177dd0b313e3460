/*
 * Plays a monster's side of a quest battle from the MonsterData state that belongs to its
 * remaining life. SetState loads a state's name, attack and actions into the fields and into
 * turnCounter, where slots 0 and 1 are fixed and countdowns start at slot 2. PreTurn puts out the
 * opening cards, and StartTurn checks for a new state and resets the stage. Action must then be
 * called again and again, as each call takes one step until EndTurn. SetVariable replaces
 * placeholders in effects with the current state's numbers or with cards drawn from its sets.
 */
using System.Numerics;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    /// <summary>A monster. It has no deck; everything it does stands in its tables.</summary>
    public sealed class Boss : Enemy
    {
        // Before the actions with a countdown come the one for want of a better and the one of every turn.
        private const int DEFAULT_ACTION = 0;
        private const int TURN_ACTION = 1;
        /// <summary>
        /// Subtracted from a slot to get the index for ReportCounter, so the first countdown is
        /// reported as 0.
        /// </summary>
        private const int FIRST_COUNTER = 2;

        private readonly MonsterData _monster;
        private MonsterData.State _currState;
        private int _atk;
        private TurnStage _stage;
        private bool _isStateChanged;

        public Boss(BattleManager manager, int monsterId, int rank) : base(manager)
        {
            _monster = MonsterData.Get(monsterId) ?? throw new ArgumentException($"Monster {monsterId} not found");
            // Must be set before GetState, which picks the first state by life.
            life = _monster.GetTotalLife();
            uid = monsterId;
            this.rank = rank;
            _currState = _monster.GetState(life) ?? throw new ArgumentException($"Monster {monsterId} has no life");
            SetState(_currState);
        }

        private enum TurnStage
        {
            Counters,
            TurnAction,
            Attacks,
            End,
        }

        public int GetAtk() => _atk;

        public int GetEmotion() => _currState.emotion;

        public Vector3 GetPosition() => _currState.position;

        public float GetScale() => _currState.scale;

        /// <summary>The monster has come to another life bar with this turn.</summary>
        public bool IsStateChanged() => _isStateChanged;

        public override string GetImagePath() => _currState.imgPath;

        public override Sound.SoundStream? GetVoice(int type) => _currState.voices.ElementAtOrDefault(type);

        public override List<Card> Draw(int drawNum, TargetMask? mask, bool addHand) => [];

        public override void Enchant(Enchant enchant)
        {
            if (enchant is BuffEnchant buff)
            {
                // A monster has no defence, so a buff's defence goes into life. The negated values
                // are stored for RemoveEnchant to add: a buff of 3 and 20 turns life 100 into 120,
                // and after 30 damage its removal leaves 70.
                _atk += buff.GetAtk();
                life += buff.GetDef();
                buff.SetRecoveryStatus(-buff.GetAtk(), -buff.GetDef());
            }
            this.enchant.Add(enchant);
        }

        public override void RemoveEnchant(Enchant enchant)
        {
            if (enchant is BuffEnchant buff)
            {
                _atk += buff.GetRecoveryAtk();
                life += buff.GetRecoveryDef();
            }
            this.enchant.Remove(enchant);
        }

        public override void PreTurn()
        {
            foreach (var preCard in _currState.preCards)
            {
                // An id that names a card set is drawn by chance; any other id is the card itself,
                // with its own elv.
                var (id, evoLv) = FindCardSet(preCard.id) is { } set ? DrawCard(set) : (preCard.id, preCard.elv);
                PutCard(manager.CreateCard(id, evoLv, 0), true, true);
            }
            var playsFirst = manager.GetCurrentPlayerId() == gid;
            for (var i = FIRST_COUNTER; i < turnCounter.Count; i++)
            {
                // A monster that is the current player gets one more on each countdown, so 3
                // becomes 4; otherwise the counts stay but are still reported.
                turnCounter[i].count += playsFirst ? 1 : 0;
                ReportCounter(i - FIRST_COUNTER, turnCounter[i]);
            }
            manager.EndPreTurn(gid);
        }

        public override void DecrementCounter()
        {
            // Slots 0 and 1 have no countdown and keep their count. The actions themselves run
            // later, in the Counters stage of Action.
            for (var i = FIRST_COUNTER; i < turnCounter.Count; i++)
            {
                turnCounter[i].count--;
                ReportCounter(i - FIRST_COUNTER, turnCounter[i]);
            }
        }

        public override void StartTurn()
        {
            // Healing never brings an earlier state back.
            _isStateChanged = _monster.GetState(life) is { } state && state.sta > _currState.sta;
            // The flag is worked out anew each turn, so it holds only until the next StartTurn.
            // With no state for the present life, the old one stays.
            if (_isStateChanged)
            {
                SetState(_monster.GetState(life)!);
            }
            _stage = TurnStage.Counters;
        }

        public override void Action()
        {
            // Effects still running use up the call and leave the stage as it is, so what one step
            // sets off is worked through before the next step.
            if (RunIntrAction())
            {
                return;
            }
            switch (_stage)
            {
                case TurnStage.Counters:
                    for (var i = FIRST_COUNTER; i < turnCounter.Count; i++)
                    {
                        RunAction(turnCounter[i], i - FIRST_COUNTER, false);
                    }
                    _stage = TurnStage.TurnAction;
                    break;
                case TurnStage.TurnAction:
                    // The default action runs only when RunAction returns false for the turn
                    // action.
                    _ = RunAction(turnCounter[TURN_ACTION], -1, true) || RunAction(turnCounter[DEFAULT_ACTION], -1, false);
                    _stage = TurnStage.Attacks;
                    break;
                // The stage stays at Attacks while a card can attack, one attack a call, and the
                // search starts afresh each time because an attack may change the field. With none
                // left, the turn ends in a later call, after any remaining effects.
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

        public override SpellData.SpellEffect SetVariable(SpellData.SpellEffect spell)
        {
            var filled = base.SetVariable(spell);
            if (!filled.InVariable())
            {
                return filled;
            }
            // Drawing a card writes to arguments 0 and 1, so such an effect needs at least two.
            // The loop then goes on, and ordinary numbers pass through GetVariable unchanged.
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
        /// VAR_ATK gives the live attack with its buffs; the other placeholders read the state's
        /// fixed numbers.
        /// </summary>
        private int GetVariable(int value) => value switch
        {
            SpellData.VAR_ATK => _atk,
            SpellData.VAR_ATK_H => _currState.atkH,
            SpellData.VAR_DATK => _currState.dAtk,
            SpellData.VAR_DATK_H => _currState.dAtkH,
            SpellData.VAR_HEAL => _currState.heal,
            SpellData.VAR_HEAL_H => _currState.healH,
            SpellData.VAR_BUFF => _currState.buff,
            SpellData.VAR_BUFF_H => _currState.buffH,
            SpellData.VAR_DBUFF => _currState.dbuff,
            SpellData.VAR_DBUFF_H => _currState.dbuffH,
            _ => value,
        };

        /// <summary>
        /// Null tells PreTurn and SetVariable that the value does not stand for a card set.
        /// </summary>
        private IReadOnlyList<MonsterCardSetData>? FindCardSet(int variable) => variable switch
        {
            SpellData.VAR_CL => _currState.lowSet,
            SpellData.VAR_CH => _currState.highSet,
            SpellData.VAR_CS => _currState.summonSet,
            _ => null,
        };

        private (int Id, int EvoLv) DrawCard(IReadOnlyList<MonsterCardSetData> set)
        {
            var cards = set.Where(card => card.id != _currState.csetExc && card.ratio > 0).ToList();
            var draw = Rand(cards.Sum(card => card.ratio));
            // Takes each ratio off the roll until it falls below zero. With ratios 50, 30 and 20,
            // a roll of 60 goes to 10 and then -20, so the second card is drawn. With no card to
            // choose from, the method throws.
            var drawn = cards.Find(card => (draw -= card.ratio) < 0) ?? throw new InvalidOperationException($"Monster {uid} has an empty card set");
            return (drawn.id, drawn.elv);
        }

        /// <summary>Takes on the looks, numbers and actions of a life bar.</summary>
        private void SetState(MonsterData.State state)
        {
            // Comes before _atk is set: RemoveEnchant changes _atk, so a buff removed later would
            // cut the new state's attack by an amount never added to it.
            RemoveAllEnchant();
            _currState = state;
            name = state.name;
            _atk = state.atk;

            var old = turnCounter;
            // The order must match DEFAULT_ACTION and TURN_ACTION, as Action picks these two by
            // index.
            turnCounter = [new(state.defAct, 1, 1, true), new(state.turnAct, 1, 1, true)];
            for (var i = 0; i < state.cntAct.Count; i++)
            {
                var action = state.cntAct[i];
                var running = old.ElementAtOrDefault(FIRST_COUNTER + i);
                // An action with interval -1 keeps its running counter if the old state had the
                // same action in the same slot; otherwise the countdown starts anew.
                if (action.interval == -1 && running?.action?.GetId() == action.GetId())
                {
                    turnCounter.Add(running!);
                    continue;
                }
                turnCounter.Add(new ActionCounter(action));
                ReportCounter(i, turnCounter[^1]);
            }
            // Clears countdowns that the new state lacks: going from 5 slots to 3 reports null for
            // indexes 1 and 2.
            for (var i = turnCounter.Count; i < old.Count; i++)
            {
                ReportCounter(i - FIRST_COUNTER, null);
            }
        }
    }
}
