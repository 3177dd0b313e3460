using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    /// <summary>
    /// A player without a human. It acts one step at a time, and what the battle asks of it waits for its next step.
    /// </summary>
    public abstract partial class Enemy(BattleManager manager) : Player(manager)
    {
        protected List<ActionCounter> turnCounter = [];

        private Queue<Action> intrQueue = new();
        private Xorshift? _ownRand;

        /// <summary>What the simulator forbids its copies.</summary>
        protected bool disableSpell;
        protected bool disableSummon;
        protected bool disablePokerBuff;

        /// <summary>The last step has not come to its end and goes on with the next call of <see cref="Action"/>.</summary>
        public virtual bool IsThinking => false;

        /// <summary>Others run this battle from its records and know nothing of the opponent's thoughts.</summary>
        protected bool IsWatched => _ownRand is not null;

        /// <summary>
        /// For battles that others watch or replay: the choices then draw from a generator of their own, since there only
        /// records may move that of the battle.
        /// </summary>
        public void UseOwnGenerator(Xorshift rand) => _ownRand = rand;

        public override Player Clone()
        {
            var copy = (Enemy)base.Clone();
            copy.intrQueue = new();
            copy._ownRand = _ownRand?.Clone();
            copy.turnCounter = turnCounter.ConvertAll(counter => counter.Clone());
            return copy;
        }

        public void DisableSpell(bool disabled) => disableSpell = disabled;

        public void DisableSummon(bool disabled) => disableSummon = disabled;

        public void DisablePokerBuff(bool disabled) => disablePokerBuff = disabled;

        /// <summary>Names the creature to put next and the targets of its skill.</summary>
        public virtual void SetPutCard(int gid, List<int>? targets) { }

        public virtual string? GetImagePath() => null;

        /// <summary>Counts the action counters down at the start of the user's turn.</summary>
        public virtual void DecrementCounter()
        {
            for (var i = 0; i < turnCounter.Count; i++)
            {
                turnCounter[i].count--;
                ReportCounter(i, turnCounter[i]);
            }
        }

        public virtual void PreTurn() => manager.EndTurn();

        public virtual void StartTurn() { }

        /// <summary>Takes one step of the turn.</summary>
        public virtual void Action()
        {
            if (!RunIntrAction())
            {
                manager.EndTurn();
            }
        }

        /// <summary>Plays the rest of the turn at once.</summary>
        public void ActionAll()
        {
            while (manager.GetCurrentPlayer() == this && !manager.IsEnd())
            {
                if (intrQueue.TryDequeue(out var answer))
                {
                    answer();
                }
                else
                {
                    Action();
                }
            }
        }

        /// <summary>Keeps a question of the battle for the next step.</summary>
        public void DispatchSelectTarget(Player player, int mode, Card? card, TargetMask mask) =>
            intrQueue.Enqueue(() => onSelectTarget(player, mode, card, mask));

        /// <summary>Answers all waiting questions; false when there was none.</summary>
        public bool RunIntrAction()
        {
            var isAsked = intrQueue.Count > 0;
            while (intrQueue.TryDequeue(out var answer))
            {
                answer();
            }

            return isAsked;
        }

        public void ClearIntrQueue() => intrQueue.Clear();

        internal override void GiveUpPrograms()
        {
            base.GiveUpPrograms();
            ClearIntrQueue();
        }

        protected int Rand(int max) => _ownRand?.Next(max) ?? manager.Rand(max);

        protected void Shuffle<T>(List<T> list)
        {
            if (_ownRand is null)
            {
                manager.Shuffle(list);
            }
            else
            {
                _ownRand.Shuffle(list);
            }
        }

        protected void ReportCounter(int idx, ActionCounter? counter) =>
            (manager as QuestBattleManager)?.DispatchCounterChanged(this, idx, counter);

        /// <summary>A line for whoever wants to know why the opponent acts as it does.</summary>
        protected void Log(string line)
        {
            if (!manager.IsSimulate())
            {
                GameLog.Info(line);
            }
        }
    }
}
