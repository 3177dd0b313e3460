/*
 * Picks one random move for the own player of a battle and carries it out. Make asks Choices for
 * the moves that fit the current phase, as delegates that do nothing until called, and runs one of
 * them. Nothing is kept between calls, so a caller repeats Make and takes false as a sign to wait.
 */
using Quorvel.Game.Battle.Rules;

namespace Quorvel.Support;

/// <summary>Plays the own side of a battle by chance, with nothing but what the table would let a player do.</summary>
public static class RandomMoves
{
    /// <summary>Makes one move; false when the own side has none to make now.</summary>
    public static bool Make(BattleManager battle, Random random)
    {
        if (!battle.IsReady() || battle.IsDecided() || Choices(battle, random) is not { Count: > 0 } moves)
        {
            return false;
        }

        moves[random.Next(moves.Count)]();
        return true;
    }

    private static List<Action> Choices(BattleManager battle, Random random)
    {
        var self = battle.GetSelfPlayer()!;
        List<Action> Puts() =>
            [.. self.hand.Where(card => battle.IsPlayable(card.gid)).Select(card => (Action)(() => battle.Put(self.gid, card.gid, false)))];

        if (self.isPreTurn)
        {
            // While a mulligan is open it is the only choice; cards and the end of the pre-turn
            // come after it.
            return battle.CanMulligan(self.gid) ? [() => battle.Mulligan(self.gid)] : [.. Puts(), () => battle.EndPreTurn(self.gid)];
        }

        if (battle.IsPreTurn() || !battle.IsSelfTurn())
        {
            return [];
        }

        if (!battle.IsDuringTurn())
        {
            return [battle.StartTurn];
        }

        if (self.GetSelectMode() != BattleManager.SELECT_NONE)
        {
            // An open selection must be settled before other moves. It is cancelled when nothing
            // is offered, and otherwise one time in twelve.
            return [Answer(self, random) is { } targets && random.Next(12) > 0 ? () => battle.SelectTargets(targets) : battle.CancelSelect];
        }

        var moves = Puts();
        foreach (var card in self.field.Where(static card => card.CanAttack()))
        {
            moves.Add(() => battle.Attack(card.gid));
            // The last entry is the attack just added, so an attacker usually counts twice in the
            // draw. If it can buff, one time in four the second entry is the buff.
            moves.Add(battle.CanPokerBuff(card.gid) != 0 && random.Next(4) == 0 ? () => battle.PokerBuff(card.gid) : moves[^1]);
        }

        if (battle.CanSummon())
        {
            moves.Add(battle.Summon);
        }

        return moves.Count == 0 || random.Next(15) == 0 ? [battle.EndTurn] : moves;
    }

    private static int[]? Answer(BattleManager.Player self, Random random)
    {
        int[] offered = [.. self.GetOfferedTargets()];
        random.Shuffle(offered);
        var count = self.GetSelectMask()!.GetCount();
        // Without a positive count from the mask the number is drawn: two to five of five offered,
        // one of one.
        return offered.Length == 0 ? null : [.. offered.Take(count > 0 ? count : random.Next(Math.Min(2, offered.Length), offered.Length + 1))];
    }
}
