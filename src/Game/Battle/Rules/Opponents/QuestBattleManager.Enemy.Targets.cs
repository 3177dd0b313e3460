/*
 * Chooses targets for an opponent, both for questions of the battle and for attacks.
 * onSelectTarget narrows the filter, takes as many candidates as asked for by chance and passes
 * them to AnswerSelection, which selects or cancels. For attacks, SelectAttackTarget and
 * GetAttackRank are two views of the same result of Rank: the filters of a priority are tried in
 * turn through Admits, and SortAttackList orders the cards that the deciding filter leaves.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    public partial class Enemy
    {
        private const int NoTarget = -1;

        /// <summary>Answers a question of the battle: by chance, and creatures before the player.</summary>
        protected virtual void onSelectTarget(Player player, int mode, Card? card, TargetMask mask)
        {
            // The player is struck from the filter only if creatures may be chosen too and one is
            // there. An action that can aim at the player alone keeps its target.
            if (mode == SELECT_ACTION && enemy.field.Count > 0
                && mask.IsSelectable(TargetMask.ENEMY_PLAYER) && mask.IsSelectable(TargetMask.ENEMY_FIELD))
            {
                mask.Exclusion(new TargetMask(1, TargetMask.ENEMY_PLAYER, 0, 0, 0, 0, null));
            }

            var candidates = GetAllTargetGids(card, mask, null);
            // Chance comes in only when there are too many candidates: of 5 with a count of 2, the
            // list is shuffled and the last 3 are dropped. Otherwise all are taken in their order.
            if (mask.GetCount() != TargetMask.INFINITE && mask.GetCount() < candidates.Count)
            {
                Shuffle(candidates);
                candidates.RemoveRange(mask.GetCount(), candidates.Count - mask.GetCount());
            }

            AnswerSelection(candidates);
        }

        /// <summary>
        /// Without targets the question is cancelled rather than answered with an empty list.
        /// </summary>
        protected void AnswerSelection(List<int> targets)
        {
            if (targets.Count > 0)
            {
                manager.SelectTargets([.. targets]);
                return;
            }

            manager.CancelSelect();
            Log("onSelectTarget: target not found");
        }

        /// <summary>Whom a card attacks first: a card, or else the player; -1 for nobody.</summary>
        protected int SelectAttackTarget(Card card, TargetMask mask, NpcData.AttackPriority priority) =>
            Rank(card, mask, priority).Target;

        /// <summary>How good the best target of a card is; the smaller, the better.</summary>
        protected int GetAttackRank(Card card, TargetMask mask, NpcData.AttackPriority priority) =>
            Rank(card, mask, priority).Rank;

        /// <summary>The first filter that leaves any card decides. Without a card the player's id is also the rank.</summary>
        private (int Target, int Rank) Rank(Card card, TargetMask mask, NpcData.AttackPriority priority)
        {
            List<Card> cards = [];
            var other = NoTarget;
            foreach (var gid in GetAllTargetGids(card, mask, null))
            {
                // An id that belongs to no card is taken for the player and kept aside, because
                // the filters can only judge cards.
                if (manager.GetCard(gid, false) is { } target)
                {
                    cards.Add(target);
                }
                else
                {
                    other = gid;
                }
            }

            for (var rank = 0; rank < priority.filters.Count; rank++)
            {
                var filter = priority.filters[rank];
                var admitted = cards.FindAll(target => Admits(filter.filter, card, target));
                if (admitted.Count > 0)
                {
                    // Only the first card after sorting is used, and the index of the filter
                    // becomes the rank. A target that fails filter 0 but passes filter 1 gets rank
                    // 1.
                    SortAttackList(admitted, filter.sortOrder, card);
                    return (admitted[0].gid, rank);
                }
            }

            return (other, other);
        }

        /// <summary>
        /// All conditions whose bit is set must hold together, and a filter of 0 admits every card.
        /// Equal values are enough to kill but not to survive. Shifting FILTER_RACE1 by 0 to 5
        /// stands for races 1 to 6, so a shift of 2 demands race 3.
        /// </summary>
        private static bool Admits(int filter, Card card, Card target)
        {
            return Passes(NpcData.AttackPriority.FILTER_KILL, target.GetDef() <= card.GetAtk())
                && Passes(NpcData.AttackPriority.FILTER_ALIVE, target.GetAtk() < card.GetDef())
                && Passes(NpcData.AttackPriority.FILTER_LOW_NUMBER, target.IsMonster() && !target.IsHighNumber())
                && Passes(NpcData.AttackPriority.FILTER_HIGH_NUMBER, target.IsMonster() && target.IsHighNumber())
                && Passes(NpcData.AttackPriority.FILTER_SUMMON, target.IsSummon())
                && Enumerable.Range(0, 6).All(race =>
                    Passes(NpcData.AttackPriority.FILTER_RACE1 << race, target.IsMonster() && target.GetRace() == race + 1));

            bool Passes(int bit, bool isMet) => (filter & bit) == 0 || isMet;
        }

        // The first order decides; each further one orders what the ones before it leave equal.
        private static void SortAttackList(List<Card> targets, IReadOnlyList<int> sortOrder, Card card)
        {
            // Sorting runs from the last order to the first and relies on SortStable keeping
            // equals in place. With defence first and attack second, the list is sorted by attack,
            // then by defence, and equal defence keeps the order by attack.
            foreach (var order in sortOrder.Reverse())
            {
                targets.SortStable((a, b) => Key(order, a) - Key(order, b));
            }

            // The smaller key comes first, so descending orders turn the sign. For
            // SORT_SELF_DEF_DESC, a card with defence 6 gives targets with attack 2 and 5 the keys
            // -4 and -1, and the one that leaves it more defence leads. An unknown order gives 0
            // and changes nothing.
            int Key(int order, Card target) => order switch
            {
                NpcData.AttackPriority.SORT_OVER_DAMAGE_ASC => target.GetDef() - card.GetAtk(),
                NpcData.AttackPriority.SORT_SELF_DEF_DESC => target.GetAtk() - card.GetDef(),
                NpcData.AttackPriority.SORT_SELF_DEF_ASC => card.GetDef() - target.GetAtk(),
                NpcData.AttackPriority.SORT_DEF_ASC => target.GetDef(),
                NpcData.AttackPriority.SORT_DEF_DESC => -target.GetDef(),
                NpcData.AttackPriority.SORT_ATK_ASC => target.GetAtk(),
                NpcData.AttackPriority.SORT_ATK_DESC => -target.GetAtk(),
                _ => 0,
            };
        }
    }
}
