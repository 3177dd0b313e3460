using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

/// <summary>What only the rules can say about a card of the tables.</summary>
public static class CardExtensions
{
    /// <summary>The poker hand that summons the card, or a card for its empty slot.</summary>
    public static string GetPokerHandName(this Card card) => Poker.GetPokerHandLvString(card.GetNumber() - 13);

    /// <summary>A new filter of what a step of a spell aims at, which the caller may change.</summary>
    public static BattleManager.TargetMask GetTargetMask(this SpellData.SpellEffect step) =>
        new(step.count, step.field, step.type, step.race, step.suit, step.number, step.cardIds);
}
