using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>A grid of cards with its own filters and orders, and a line for when no card passes them.</summary>
internal sealed class CardPage(View page, Func<IEnumerable<UserCardData>> cards)
{
    public CardQuery Query { get; } = new();

    public SynthesisCardListView Grid { get; } = page.Need<SynthesisCardListView>("Scroll View");

    /// <summary>Builds the list anew and leaves it where it is scrolled to. Listed cards count as seen.</summary>
    public void Rebuild()
    {
        List<UserCardData> listed = [.. Query.Sort(Query.Narrow(cards()))];
        listed.ForEach(static card => card.Touch());
        Grid.SetList(listed);
        page.Need<View>("Text_CardNone").SetActive(listed.Count == 0);
    }

    public void RebuildFromTop()
    {
        Grid.SetScrollPosition(0, false);
        Rebuild();
    }

    /// <summary>Turns the tiles from their battle values to their growth, or back.</summary>
    public void ToggleInfo() => Grid.ShowItemHeaders(!Grid.showItemHeader);
}
