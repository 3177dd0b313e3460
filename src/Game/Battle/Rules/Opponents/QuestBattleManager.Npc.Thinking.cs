using System.Collections;

namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    // Whether a play is worth making: the turn is played out on a copy of the battle, with it and without it.
    public partial class Npc
    {
        // How much of a long thought fits into one frame.
        private const int SimulationsPerStep = 32;

        private IEnumerator? _thought;

        /// <summary>Follows a thought, which pauses after every simulated move, as far as one step reaches.</summary>
        private void Think(IEnumerable thought)
        {
            _thought = thought.GetEnumerator();
            GoOnThinking();
        }

        private void GoOnThinking()
        {
            for (var i = 0; i < SimulationsPerStep; i++)
            {
                if (!_thought!.MoveNext())
                {
                    _thought = null;
                    return;
                }
            }
        }

        private IEnumerable ThinkOfPut(List<Card> creatures)
        {
            sim.Begin(manager);
            Simulator.TargetResult? best = null;
            foreach (var card in creatures)
            {
                foreach (var result in sim.SimulatePut(card.gid))
                {
                    if (best is null || Simulator.Result.Compare(result, best) > 0)
                    {
                        best = result;
                        SetPutCard(card.gid, result.target);
                    }

                    yield return null;
                }
            }

            Log($"SimulatePutCard {_putGid} {best}");
        }

        private bool IsSummonWorthwhile()
        {
            if (manager.IsSimulate() || npc.summonEffDecision <= 0)
            {
                return true;
            }

            sim.Begin(manager);
            return IsWorthwhile(sim.SimulateSummon(), sim.SimulateUnuseSummon(), npc.summonEffDecision);
        }

        private IEnumerable ThinkOfSpell(Card spell)
        {
            sim.Begin(manager);
            Simulator.TargetResult? best = null;
            foreach (var result in sim.SimulateSpell(spell.gid))
            {
                if (best is null || Simulator.Result.Compare(result, best) > 0)
                {
                    best = result;
                }

                yield return null;
            }

            if (IsWorthwhile(best!, sim.SimulateUnuseSpell(), npc.magicEffDecision))
            {
                SetTargets(spell.gid, best!.target);
                manager.Put(gid, spell.gid, true);
            }
        }

        private Card? FindWorthwhileBuff()
        {
            sim.Begin(manager);
            var best = sim.SimulatePokerBuff().Find(result => GetBuffHands(result.target![0]) != 0);
            return best is not null && IsWorthwhile(best, sim.SimulateUnusePokerBuff(), npc.raiseEffDecision)
                ? FindField(best.target![0])
                : null;
        }

        /// <summary>Whether the turn ends at least so much better with a play than without it: 0 as well, 1 better.</summary>
        private bool IsWorthwhile(Simulator.Result played, Simulator.Result unused, int decision)
        {
            var isEffective = Simulator.Result.Compare(played, unused) >= decision;
            Log($"unusedResult {unused} isEffective {isEffective}");
            return isEffective;
        }
    }
}
