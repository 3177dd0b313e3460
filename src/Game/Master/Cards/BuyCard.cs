namespace Quorvel.Game.Master;

/// <summary>A card just obtained from a booster or the shop.</summary>
public sealed class BuyCard : Card
{
    /// <summary>The player did not have this card before.</summary>
    public readonly bool first;

    public BuyCard(int id, bool frst) : base(id, 0) => first = frst;

    public BuyCard(int id, int count, int lv, int evoLv, bool frst) : base(id, count, lv, evoLv) => first = frst;

    public BuyCard(Item item, bool frst) : base(item) => first = frst;
}
