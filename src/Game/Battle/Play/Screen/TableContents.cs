using Quorvel.Game.Battle.Views;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

/// <summary>Finds what a hand or a row holds at this moment.</summary>
public static class TableContents
{
    public static CardView? FindCard(this HandView hand, int gid) => hand.Cards.FirstOrDefault(card => card.GetGid() == gid);

    public static Unit? FindUnit(this UnitField row, int gid) => row.Units.FirstOrDefault(unit => unit.GetGid() == gid);
}
