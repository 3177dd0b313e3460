namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    /// <summary>
    /// Judges a play before it is made: it plays the rest of the turn on a copy of the battle and scores both sides. How
    /// much it tries is a fixed number and never a matter of time, so the same battle gives the same move everywhere.
    /// </summary>
    public sealed partial class Simulator(Enemy originalOwner) : BattleManager.EventListener
    {
        /// <summary>The most choices of targets that are tried for one card.</summary>
        public const int MOST_TARGETS = 48;

        private BattleManager original = null!;
        private BattleManager manager = null!;
        private Enemy owner = null!;

        // The card whose question for targets is being noted, and the answers that it allows.
        private int simGid = -1;
        private IEnumerable<List<int>>? targetCombi;

        /// <summary>Names the battle in which the next plays are tried.</summary>
        public void Begin(BattleManager original) => this.original = original;

        /// <summary>The copy asks for the targets of the card being tried.</summary>
        public void onSelectTarget(Player player, int mode, Card? card, TargetMask mask)
        {
            targetCombi = null;
            if (card is null || card.gid != simGid || mode is not (SELECT_SPELL or SELECT_SKILL) || mask.GetCount() == TargetMask.INFINITE)
            {
                return;
            }

            var candidates = player.GetAllTargetGids(card, mask, null);
            targetCombi = mask.GetCount() < candidates.Count ? Combi(candidates, mask.GetCount(), 0) : [candidates];
        }

        /// <summary>Tries a creature of the hand with each choice of targets for its skill.</summary>
        public IEnumerable<TargetResult> SimulatePut(int gid) => SimulateEachChoice(gid, targets => owner.SetPutCard(gid, targets));

        /// <summary>Tries a spell of the hand with each choice of targets.</summary>
        public IEnumerable<TargetResult> SimulateSpell(int gid) => SimulateEachChoice(gid, targets =>
        {
            owner.Put(gid);
            owner.ClearIntrQueue();
            owner.SelectTargets([.. targets]);
        });

        public Result SimulateSummon()
        {
            Rollback();
            owner.Summon();
            return Simulate();
        }

        /// <summary>Tries a poker buff on every card that could still attack, the best first.</summary>
        public List<TargetResult> SimulatePokerBuff()
        {
            List<TargetResult> results = [];
            foreach (var card in originalOwner.field.Where(card => card.CanAttack() && originalOwner.CanPokerBuff(card.gid) != 0))
            {
                Rollback();
                owner.PokerBuff(card.gid);
                results.Add(new TargetResult([card.gid], Simulate()));
            }

            results.SortStable((a, b) => Result.Compare(b, a));
            return results;
        }

        /// <summary>The same turn without a summon.</summary>
        public Result SimulateUnuseSummon() => SimulateWithout(owner => owner.DisableSummon(true));

        public Result SimulateUnuseSpell() => SimulateWithout(owner => owner.DisableSpell(true));

        public Result SimulateUnusePokerBuff() => SimulateWithout(owner => owner.DisablePokerBuff(true));

        /// <summary>Every choice of r items in the order of their places.</summary>
        public static IEnumerable<List<int>> Combi(List<int> items, int r, int offset)
        {
            for (var i = offset; r > 0 && i <= items.Count - r; i++)
            {
                if (r == 1)
                {
                    yield return [items[i]];
                    continue;
                }

                foreach (var rest in Combi(items, r - 1, i + 1))
                {
                    yield return [items[i], .. rest];
                }
            }
        }

        private IEnumerable<TargetResult> SimulateEachChoice(int gid, Action<List<int>> play)
        {
            if (FindTargets(gid) is not { } choices)
            {
                yield return new TargetResult(null, Simulate());
                yield break;
            }

            foreach (var targets in choices)
            {
                Rollback();
                play(targets);
                yield return new TargetResult(targets, Simulate());
            }
        }

        /// <summary>Plays a card on a fresh copy and returns the targets it asks for; null when it asks for none.</summary>
        private List<List<int>>? FindTargets(int gid)
        {
            Rollback();
            targetCombi = null;
            simGid = gid;
            owner.Put(gid);
            simGid = -1;
            return targetCombi?.Take(MOST_TARGETS).ToList();
        }

        private Result SimulateWithout(Action<Enemy> forbid)
        {
            Rollback();
            forbid(owner);
            return Simulate();
        }

        private void Rollback()
        {
            manager = original.Clone();
            manager.SetEventListener(this);
            manager.SimulateMode(true);
            owner = (Enemy)manager.GetPlayer(originalOwner.gid)!;
        }

        private Result Simulate()
        {
            owner.ActionAll();
            return new Result(Score.Of(owner), Score.Of(owner.enemy));
        }
    }
}
