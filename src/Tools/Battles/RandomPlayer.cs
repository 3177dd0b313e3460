/*
 * Act makes one step each time it is called: it answers an open selection, else prepares a player
 * before the first turn, else starts a turn, else makes a move of the turn. The battle puts its
 * questions through onSelectTarget, which only stores them by player; a later Act reads them in
 * Answer. Every choice draws from the generator that was passed in, so the order and number of
 * draws decide how a battle goes.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Tools.Battles;

/// <summary>Plays both sides of a battle with random legal moves.</summary>
public sealed class RandomPlayer(Xorshift rand) : BattleManager.EventListener
{
    private const int MostJokers = 4;

    // A skill can ask a player whose turn it is not; the answer then waits for that turn.
    private readonly Question?[] _questions = new Question?[BattleManager.PLAYER_NUM];

    private sealed record Question(BattleManager.Card? Card, BattleManager.TargetMask Mask);

    /// <summary>
    /// A newer question to the same player replaces the older one.
    /// </summary>
    public void onSelectTarget(BattleManager.Player player, int mode, BattleManager.Card? card, BattleManager.TargetMask mask) =>
        _questions[player.gid] = new Question(card, mask);

    /// <summary>Makes one move for whoever has to make one.</summary>
    public void Act(BattleManager battle)
    {
        // This has to come first, as a selection can be open in the middle of a turn, when the
        // last branch would otherwise make another move.
        if (battle.GetSelectMode() != BattleManager.SELECT_NONE)
        {
            Answer(battle);
        }
        else if (battle.IsPreTurn())
        {
            PreparePlayer(battle, battle.GetPlayer(0)!.isPreTurn ? 0 : 1);
        }
        else if (!battle.IsDuringTurn())
        {
            battle.StartTurn();
        }
        else
        {
            Pick(TurnMoves(battle))();
        }
    }

    private void PreparePlayer(BattleManager battle, int pid)
    {
        // The first playable card of the hand is the only one considered. A generator draw happens
        // only where the step is possible: with both a mulligan and a card to put, the chances are
        // 3/4 for the mulligan, 3/16 for the card and 1/16 for ending.
        var creature = battle.GetPlayer(pid)!.hand.Find(card => battle.IsPlayable(card.gid));
        if (battle.CanMulligan(pid) && rand.Next(4) != 0)
        {
            battle.Mulligan(pid);
        }
        else if (creature is not null && rand.Next(4) != 0)
        {
            battle.Put(pid, creature.gid, false);
        }
        else
        {
            battle.EndPreTurn(pid);
        }
    }

    /// <summary>
    /// Collects the moves as delegates, so nothing happens until Act calls the one it picked.
    /// </summary>
    private static List<Action> TurnMoves(BattleManager battle)
    {
        var player = battle.GetCurrentPlayer()!;
        // Ending the turn is always a choice, so Pick never gets an empty list; with three other
        // moves it comes one time in four.
        List<Action> moves = [battle.EndTurn];
        foreach (var card in player.hand.Where(card => battle.IsPlayable(card.gid)))
        {
            moves.Add(() => battle.Put(player.gid, card.gid, card.IsSpell()));
        }

        foreach (var card in player.field)
        {
            if (battle.IsPlayable(card.gid))
            {
                moves.Add(() => battle.Attack(card.gid));
            }

            if (battle.CanPokerBuff(card.gid) != 0)
            {
                moves.Add(() => battle.PokerBuff(card.gid));
            }
        }

        if (battle.CanSummon())
        {
            moves.Add(battle.Summon);
        }

        return moves;
    }

    private void Answer(BattleManager battle)
    {
        var question = _questions[battle.GetCurrentPlayerId()]!;
        // Each answer is an array for SelectTargets: a single number from 0 to 4 for the joker
        // time, card gids otherwise. Hands that the battle gives no level are left out, so the
        // list can be empty.
        var answers = battle.GetSelectMode() switch
        {
            BattleManager.SELECT_JOKER_TIME => [[rand.Next(MostJokers + 1)]],
            BattleManager.SELECT_SUMMON => HandsOf(battle).FindAll(hand => battle.GetSummonLv(hand) > 0),
            BattleManager.SELECT_BUFF => HandsOf(battle).FindAll(hand => battle.GetPokerBuffLv(question.Card!.gid, hand) > 0),
            _ => Targets(battle, question),
        };
        // Cancels when nothing can be chosen and, where the battle allows it, one time in 16
        // anyway.
        if (answers.Count == 0 || (battle.CanCancelSelect() && rand.Next(16) == 0))
        {
            battle.CancelSelect();
        }
        else
        {
            battle.SelectTargets(Pick(answers));
        }
    }

    private List<int[]> Targets(BattleManager battle, Question question)
    {
        var candidates = battle.GetCurrentPlayer()!.GetAllTargetGids(question.Card, question.Mask, null);
        if (candidates.Count == 0)
        {
            return [];
        }

        rand.Shuffle(candidates);
        // A mask without a count leaves the number open, from one to all candidates. They were
        // shuffled, so the first ones are a random choice.
        var count = question.Mask.GetCount() > 0 ? question.Mask.GetCount() : 1 + rand.Next(candidates.Count);
        return [[.. candidates.Take(count)]];
    }

    /// <summary>Every choice of up to five hand cards.</summary>
    private static List<int[]> HandsOf(BattleManager battle)
    {
        // Copies can make a hand very long.
        var gids = battle.GetCurrentPlayer()!.hand.Take(10).Select(card => card.gid).ToList();
        // Each number is a set of cards, bit i standing for card i: of three cards, 5 (binary 101)
        // takes the first and the third. Ten cards give 1023 sets, of which 637 have at most five;
        // an empty hand gives none.
        return [.. Enumerable.Range(1, (1 << gids.Count) - 1)
            .Where(choice => int.PopCount(choice) <= 5)
            .Select(choice => gids.Where((_, i) => (choice >> i & 1) != 0).ToArray())];
    }

    private T Pick<T>(List<T> choices) => choices[rand.Next(choices.Count)];
}
