/*
 * Chooses and takes the steps of an opponent that plays from a hand. Each call of Action first
 * goes on with an unfinished thought or answers waiting questions; otherwise it surveys hand and
 * field anew and tries the possible moves in a fixed order, each method returning true once it has
 * used up the step. What has to last between steps lies in fields: the creature chosen to put, the
 * cards in exclusion, and the switches that close a kind of move for good or until Retry opens it
 * again.
 */
namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    public partial class Npc
    {
        // The creature to put next. One whose skill needs a sacrifice waits until the attacks are over.
        private int _putGid;
        private bool delayPut;

        /// <summary>What the hand and the field offer at this step.</summary>
        private sealed class Options
        {
            /// <summary>
            /// Holds every playable creature in hand order, while the single fields below keep just
            /// one card of their kind.
            /// </summary>
            public readonly List<Card> creatures = [];
            public Card? spell;
            public Card? joker;
            public Card? redraw;

            /// <summary>The other side has a summoned card, and this turn works against it.</summary>
            public bool isRemoval;
            /// <summary>
            /// Cards already in exclusion do not count, so this turns false once the remaining
            /// attackers have had their go.
            /// </summary>
            public bool hasAttacker;
        }

        public override void SetPutCard(int gid, List<int>? targets)
        {
            _putGid = gid;
            // A card that is not in the hand, or has no skill, is not delayed.
            delayPut = FindHand(gid)?.GetSkill()?.IsNeedSacrifice() == true;
            SetTargets(gid, targets);
        }

        public override void Action()
        {
            // Comes before the step count, so a long thought does not use up the limit.
            if (_thought is not null)
            {
                GoOnThinking();
                return;
            }

            // Bounds the turn: ActionAll calls this method until the turn passes on, and a move
            // that is refused again and again would otherwise keep it going.
            if (++actRepeatCount > ACTION_REPEAT_LIMIT)
            {
                GameLog.Error("Action count over");
                manager.EndTurn();
                return;
            }

            if (RunIntrAction())
            {
                return;
            }

            // Sorting decides the choice as well, since Survey keeps the last suitable spell and
            // ChoosePut may take the first creature.
            SortHand();
            var options = Survey();
            // In the order of preference: each answers true when it has taken this step.
            if (RunCounters()
                || PlayAgainstSummon(options)
                || ChoosePut(options)
                || TrySummon()
                || (!delayPut && PutChosen(options))
                || TrySpell(options))
            {
                return;
            }

            // Attacks wait until nothing above is left to do, and a buff is tried before each of
            // them. Once no attacker remains, PutChosen is called without the check of delayPut,
            // which is when a creature that needs a sacrifice gets its turn.
            if (options.hasAttacker)
            {
                if (!TryPokerBuff())
                {
                    AttackOnce();
                }
            }
            else if (!PutChosen(options) && !Retry())
            {
                EndTurn();
            }
        }

        private Options Survey()
        {
            var options = new Options
            {
                isRemoval = enableSummonRemoval && enemy.field.Exists(card => card.IsSummon()),
                hasAttacker = field.Exists(IsAttacker),
            };
            foreach (var card in hand)
            {
                if (!manager.IsPlayable(card.gid))
                {
                    continue;
                }

                if (card.IsCreature())
                {
                    options.creatures.Add(card);
                }
                else if (card.IsJoker())
                {
                    options.joker = card;
                }
                else if (card.IsRedraw())
                {
                    // With nothing to throw away it would be taken back and tried again for the whole turn.
                    options.redraw = hand.Count > 1 ? card : null;
                }
                else if ((enableSummonRemoval || !card.IsSevenKill()) && (card.GetSpell()?.GetSelfDamage() ?? 0) < life && !exclusion.Contains(card.gid))
                {
                    // The spell must leave its user alive: with 3 life, a self-damage of 3 is
                    // refused and 2 is accepted. A seven-kill card also needs enableSummonRemoval.
                    options.spell = card;
                }
            }

            return options;
        }

        private bool IsAttacker(Card card) => card.CanAttack() && card.GetAtk() > 0 && !exclusion.Contains(card.gid);

        /// <summary>
        /// Runs the counters in one step and leaves actSeq at the end of the list, so later steps
        /// pass by until it is set back. Simulations skip them.
        /// </summary>
        private bool RunCounters()
        {
            if (manager.IsSimulate() || actSeq >= turnCounter.Count)
            {
                return false;
            }

            for (; actSeq < turnCounter.Count; actSeq++)
            {
                RunAction(turnCounter[actSeq], actSeq, false);
            }

            return true;
        }

        private bool PlayAgainstSummon(Options options)
        {
            if (!options.isRemoval)
            {
                return false;
            }

            // The joker goes first. If it is not allowed or not in the hand, Cast is not reached
            // or returns false, and the redraw card gets its chance.
            return (npc.summonRemovalUseJoker && Cast(options.joker, "Joker"))
                || (npc.summonRemovalUseRedraw && Cast(options.redraw, "Redraw"));
        }

        private bool Cast(Card? card, string log)
        {
            if (card is null)
            {
                return false;
            }

            Log(log);
            manager.Put(gid, card.gid, true);
            return true;
        }

        /// <summary>
        /// Only settles which creature comes next; putting it is left to a later step. A choice
        /// that is still open in _putGid is not made again.
        /// </summary>
        private bool ChoosePut(Options options)
        {
            if (options.creatures.Count == 0 || _putGid != 0)
            {
                return false;
            }

            if (manager.IsSimulate() || npc.putEffDecision <= 0)
            {
                SetPutCard(options.creatures[0].gid, null);
            }
            else
            {
                // The thought may need several calls, which Action continues before anything else.
                Think(ThinkOfPut(options.creatures));
            }

            return true;
        }

        private bool TrySummon()
        {
            if (!enableSummon || disableSummon || GetSummonHands() == 0)
            {
                return false;
            }

            Log("Summon");
            if (IsSummonWorthwhile())
            {
                manager.Summon();
            }

            // Switched off even when the summon was not worthwhile, or the same hand would be
            // judged again at every step.
            enableSummon = false;
            return true;
        }

        private bool PutChosen(Options options)
        {
            if (options.creatures.Count == 0 || _putGid == 0)
            {
                return false;
            }

            Log("Put");
            manager.Put(gid, _putGid, false);
            // Zero means that nothing is chosen, so the next step may pick another creature.
            _putGid = 0;
            return true;
        }

        private bool TrySpell(Options options)
        {
            // With ordinary spells switched off, a seven-kill card may still be used as long as
            // summon removal is on.
            if (options.spell is not { } spell || disableSpell || !(enableSpell || (enableSummonRemoval && spell.IsSevenKill())))
            {
                return false;
            }

            Log("Spell");
            // Noted before the outcome is known, so a spell that is rejected or taken back is not
            // offered again at the next step.
            exclusion.Add(spell.gid);
            if (manager.IsSimulate() || npc.magicEffDecision <= 0)
            {
                manager.Put(gid, spell.gid, true);
            }
            else
            {
                Think(ThinkOfSpell(spell));
            }

            return true;
        }

        /// <summary>With nothing left to do but a full hand, the opponent becomes less choosy, twice.</summary>
        private bool Retry()
        {
            // The first time, summoning is opened again with ONE_PAIR as the filter; the second
            // time the filter is -1 and spells are allowed as well. With retryCnt at 2, or fewer
            // than 5 cards in hand, the turn may end.
            if (retryCnt >= 2 || hand.Count < 5)
            {
                return false;
            }

            enableSummon = true;
            summonExclusion = 0;
            summonFilter = retryCnt == 0 ? Poker.ONE_PAIR : -1;
            enableSpell |= retryCnt == 1;
            retryCnt++;
            return true;
        }

        private void EndTurn()
        {
            Log("EndTurn");
            manager.EndTurn();
        }

        private bool TryPokerBuff()
        {
            if (!enablePokerBuff || disablePokerBuff)
            {
                return false;
            }

            Log("PokerBuff");
            // A simulation never finds a target, so it spends one step here and closes the move.
            var target = manager.IsSimulate() ? null
                : npc.raiseEffDecision <= 0 ? field.Find(card => card.CanAttack() && GetBuffHands(card.gid) != 0)
                : FindWorthwhileBuff();
            // After a buff the switch stays on and another may follow at the next step; finding no
            // target turns it off, and the attacks begin.
            enablePokerBuff = target is not null;
            if (target is not null)
            {
                manager.PokerBuff(target.gid);
            }

            return true;
        }

        private void AttackOnce()
        {
            Log("Atk");
            Card? chosen = null;
            var chosenRank = int.MaxValue;
            foreach (var card in field.Where(IsAttacker))
            {
                var rank = GetAttackRank(card, GetAttackTarget(card.gid), npc.atkPriority);
                // The best rank attacks first, and among equals the card with the lowest attack,
                // which keeps the stronger ones for later. Of cards with rank 1 and attack 5, rank
                // 0 and attack 7, and rank 0 and attack 3, the last is chosen.
                if (rank < chosenRank || (rank == chosenRank && card.GetAtk() < chosen!.GetAtk()))
                {
                    (chosen, chosenRank) = (card, rank);
                }
            }

            // There is a card to choose because Action comes here only when Survey has found an
            // attacker by the same test.
            manager.Attack(chosen!.gid);
            exclusion.Add(chosen.gid);
        }
    }
}
