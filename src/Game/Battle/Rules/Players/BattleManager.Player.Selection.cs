namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    public partial class Player
    {
        /// <summary>The choice that the player still has to make.</summary>
        protected int selectMode = SELECT_NONE;

        /// <summary>The card for which the choice is made.</summary>
        protected Card? putCard;

        private TargetMask? _selectMask;

        // Choices already made in the running spell; before the first one it may be taken back.
        private int selSeqCount;

        // While a choice is completed by force, every step chooses its own targets at random.
        private bool forceSelectTargets;

        // A question that came up while Joker Time was open; it is put once that is over.
        private Question? _nextQuestion;

        private sealed record Question(int Mode, Card? Card, TargetMask Mask);

        public int GetSelectMode() => selectMode;

        /// <summary>What the open choice asks for; null when none is open.</summary>
        public TargetMask? GetSelectMask() => selectMode == SELECT_NONE ? null : _selectMask;

        /// <summary>The card for which the open choice is made; a summon has none.</summary>
        public Card? GetSelectCard() => selectMode == SELECT_NONE ? null : putCard;

        public List<int> GetOfferedTargets() => GetSelectMask() is { } mask ? GetAllTargetGids(putCard, mask, null) : [];

        public bool CanCancelSelect() =>
            selectMode is SELECT_ATTACK or SELECT_SUMMON or SELECT_BUFF || (selectMode == SELECT_SPELL && selSeqCount < 1);

        /// <summary>Opens a choice; whoever plays this side answers with <see cref="SelectTargets"/>.</summary>
        public void ChangeModeSelect(int selectMode, Card? card, TargetMask mask)
        {
            this.selectMode = selectMode;
            putCard = card;
            _selectMask = mask;
            manager.DispatchSelectTarget(this, selectMode, card, mask);
        }

        /// <summary>Whether the open choice allows these targets: each one on offer, none twice, and as many as it asks for.</summary>
        public bool IsAnswer(IReadOnlyList<int> gids)
        {
            if (GetSelectMask() is not { } mask)
            {
                return false;
            }

            var offered = GetOfferedTargets();
            var count = mask.GetCount();
            if (count != TargetMask.INFINITE && (gids.Count > count || gids.Count < Math.Min(count, offered.Count)))
            {
                return false;
            }

            return gids.All(offered.Remove);
        }

        /// <summary>Opens the choice for a step of a program. Joker Time comes first.</summary>
        private void AskForTargets(int mode, Card? card, TargetMask mask)
        {
            if (selectMode == SELECT_JOKER_TIME)
            {
                _nextQuestion = new Question(mode, card, mask);
            }
            else
            {
                ChangeModeSelect(mode, card, mask);
            }
        }

        public virtual void SelectTargets(int[] gids)
        {
            var mode = selectMode;
            selectMode = SELECT_NONE;
            switch (mode)
            {
                case SELECT_SPELL:
                    SpellEffect(putCard!, suspendSkillIdx, gids);
                    break;
                case SELECT_ATTACK:
                    manager.AttackEffect(this, putCard!, gids);
                    break;
                case SELECT_SUMMON:
                    SummonEffect(gids);
                    break;
                case SELECT_BUFF:
                    PorkerBuffEffect(putCard!, gids);
                    break;
                case SELECT_SKILL:
                    if (SkillEffect(suspendSkillTrigger, putCard!, suspendSkillIdx, gids))
                    {
                        RunDelayedEffects();
                    }

                    break;
                case SELECT_JOKER_TIME:
                    EndJokerTime(putCard!, gids.FirstOrDefault());
                    break;
            }
        }

        /// <summary>Drops a choice, or completes it by force where the card is already being played.</summary>
        public void CancelSelect()
        {
            if (selectMode == SELECT_NONE)
            {
                return;
            }

            if (!CanCancelSelect())
            {
                forceSelectTargets = true;
                SelectTargets([0]);
                forceSelectTargets = false;
            }

            selectMode = SELECT_NONE;
        }

        private void EndJokerTime(Card jokerTime, int jokerCount)
        {
            Break(jokerTime);
            for (var i = 0; i < jokerCount; i++)
            {
                stack.Insert(0, manager.CreateCard(CardCodes.JOKER, 0, sleeve));
            }

            if (pauseDrawCall is { } rest)
            {
                pauseDrawCall = null;
                Draw(rest.DrawNum, rest.Mask, rest.AddHand);
            }

            manager.DispatchSpell(this, jokerTime, true);
            if (_nextQuestion is not { } question)
            {
                RunDelayedEffects();
                return;
            }

            _nextQuestion = null;
            if (forceSelectTargets)
            {
                (selectMode, putCard) = (question.Mode, question.Card);
                SelectTargets([0]);
            }
            else
            {
                ChangeModeSelect(question.Mode, question.Card, question.Mask);
            }
        }
    }
}
