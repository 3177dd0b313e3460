namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    public partial class Npc
    {
        // When asked for a card of its deck, the opponent always takes the one in this slot.
        private const int DeckChoice = 24;

        // The targets already decided on for the next question about a card.
        private int targetGid;
        private List<int>? specifiedTarget;

        /// <summary>Fixes the answer to the next question about a card.</summary>
        public void SetTargets(int gid, List<int>? targets) => (targetGid, specifiedTarget) = (gid, targets);

        protected override void onSelectTarget(Player player, int mode, Card? card, TargetMask mask)
        {
            Log("onSelectTarget");
            switch (mode)
            {
                case SELECT_ACTION:
                    base.onSelectTarget(player, mode, card, mask);
                    break;
                case SELECT_ATTACK:
                    var target = SelectAttackTarget(card!, mask, npc.atkPriority);
                    Log($"SelectAttack {target}");
                    AnswerSelection(target >= 0 ? [target] : []);
                    break;
                case SELECT_SUMMON:
                    var summoners = ChooseHand(GetSummonHand(), GetSummonHands());
                    enableSummon &= summoners.Count > 0;
                    AnswerSelection(summoners);
                    break;
                case SELECT_BUFF:
                    var raisers = ChooseHand(GetPokerBuffHand(), GetBuffHands(card!.gid));
                    enablePokerBuff &= raisers.Count > 0;
                    AnswerSelection(raisers);
                    break;
                default:
                    AnswerSelection(ChooseTargets(card, mask));
                    break;
            }
        }

        private List<int> ChooseTargets(Card? card, TargetMask mask)
        {
            if (mask.IsSelectable(TargetMask.SELF_DECK))
            {
                return [DeckChoice];
            }

            if (card?.gid == targetGid && specifiedTarget is { } specified)
            {
                specifiedTarget = null;
                return specified;
            }

            var candidates = GetAllTargetGids(card, mask, null);
            return mask.GetCount() == TargetMask.INFINITE ? candidates : [.. candidates.Take(mask.GetCount())];
        }

        /// <summary>The fewest of the cards that still form the best of the hands; none when they form no exact hand.</summary>
        private List<int> ChooseHand(List<Card> cards, int hands)
        {
            var aim = hands > 0 ? 1 << int.Log2(hands) : hands;
            List<Card> needed = [.. cards];
            List<int> chosen = [];
            foreach (var card in cards)
            {
                needed.Remove(card);
                if ((Poker.GetPokerHandAll(needed) & aim) == 0)
                {
                    needed.Add(card);
                    chosen.Add(card.gid);
                }
            }

            if (GetSummonLv(chosen) < 1)
            {
                return [];
            }

            excSummon = true;
            return chosen;
        }

        private List<Card> GetSummonHand() => hand.FindAll(card => (summonExclusion & (1 << (card.GetNumber() - 1))) == 0);

        private List<Card> GetPokerBuffHand() => hand.FindAll(card => !npc.IsRaiseExclusionNumber(card.GetNumber()));

        /// <summary>The poker hands with which the opponent would summon now.</summary>
        private int GetSummonHands()
        {
            if (!CanSummon())
            {
                return 0;
            }

            var hands = Poker.GetPokerHandAll(GetSummonHand()) & summonFilter;
            return putNum > 0 ? hands : hands & extendSummon;
        }

        /// <summary>The poker hands with which it would strengthen a card.</summary>
        private int GetBuffHands(int gid) =>
            CanPokerBuff(gid) == 0 ? 0 : Poker.GetPokerHandAll(GetPokerBuffHand()) & npc.raiseFilter;
    }
}
