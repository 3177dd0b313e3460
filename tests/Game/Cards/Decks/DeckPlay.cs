using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Server.Accounts;
using Quorvel.Server.Decks;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Cards;

/// <summary>Sets decks up at the server, and handles the tiles of the deck screens.</summary>
internal static class DeckPlay
{
    public const string Starter = "デフォルト";
    public const string Gappy = "穴あき";

    /// <summary>The slot of the ace of diamonds, which is empty in the second deck.</summary>
    public const int Gap = 1;

    /// <summary>Gives the player a second deck, which lacks an ace and its last summon.</summary>
    public static void AddGappyDeck(IPlayerScope scope)
    {
        var first = scope.Player.Decks[0];
        int[] cards = [.. first.Cards];
        (cards[Gap], cards[^1]) = (0, 0);
        scope.Player.Decks.Add(new Deck { Id = 2, Name = Gappy, Cards = cards, Sleeve = Deck.DefaultSleeve, Created = first.Created + 60 });
    }

    /// <summary>The cards of a deck as the server has them.</summary>
    public static int[] Stored(this PlayerHost host, int deckId)
    {
        int[] cards = [];
        host.ChangePlayer(scope => cards = [.. scope.Player.FindDeck(deckId)?.Cards ?? []]);
        return cards;
    }

    public static int[] Known(int deckId) => [.. DeckData.GetDeck(deckId)!.card.Select(static card => card.GetId())];

    /// <summary>The cards of the grid that lies below an object.</summary>
    public static List<UserCardData> CardsOn(string page) => [.. Enumerable.Range(0, GridOn(page).ItemCount()).Select(GridOn(page).GetCard)];

    public static SynthesisItem Tile(this PlayerHost host, string page, Predicate<UserCardData> which)
    {
        var (grid, position) = (GridOn(page), CardsOn(page).FindIndex(which));
        Assert.True(position >= 0, $"No such card is on {page}.");
        return host.ScrollTo(grid, position);
    }

    public static void TapTile(this PlayerHost host, string page, Predicate<UserCardData> which, float seconds = 0)
    {
        var place = ScreenObjects.CentreOf(host.Tile(page, which));
        host.Drag(place, place, seconds);
        host.Settle();
        host.Settle();
    }

    public static Predicate<UserCardData> InSlot(int slot) => card => DeckData.GetCardIdx(card.GetNumber(), card.GetSuit()) == slot;

    /// <summary>A moment, once the screen has faded in.</summary>
    public static void Look(this PlayerHost host, string name, params string[] except)
    {
        host.Settle();
        host.Moment(name, except);
    }

    public static SynthesisItemListView GridOn(string page) =>
        ScreenObjects.Find(page)[0].FindAllBelow<ViewComponent>().Select(static part => part.GetView()).OfType<SynthesisItemListView>().Single();
}
