/*
 * Turns a battle into text that tests can compare; the next random number is drawn from a clone,
 * because a draw from the battle itself would move its generator on.
 */
using Quorvel.Game.Battle.Rules;

namespace Quorvel.Game.Tests.Battle.Rules;

internal static class BattleState
{
    /// <summary>Everything that counts for how a battle goes on, as a text that shows where two battles differ.</summary>
    public static string Describe(this BattleManager battle) => $"""
        turn {battle.GetTurnCount()} of {battle.GetCurrentPlayerId()}, next {battle.Clone().Rand(1000)}
        {Describe(battle.GetPlayer(0)!)}
        {Describe(battle.GetPlayer(1)!)}
        """;

    private static string Describe(BattleManager.Player player) => $"""
        life {player.life}, puts {player.putNum}, mode {player.GetSelectMode()}
        field {string.Join(' ', player.field.Select(card => $"{card.gid}:{card.atk}/{card.def}/{card.canAttackCnt}"))}
        hand {Describe(player.hand)}
        stack {Describe(player.stack)}
        grave {Describe(player.grave)}
        """;

    /// <summary>
    /// Keeps the order of the pile, so two stacks with the same cards in another order differ.
    /// </summary>
    private static string Describe(List<BattleManager.Card> cards) => string.Join(' ', cards.Select(card => card.gid));
}
