using System.Numerics;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Server.Accounts;
using Quorvel.Server.Cards;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Cards;

/// <summary>Sets players up for the card list, and handles its tiles.</summary>
internal static class CardListPlay
{
    /// <summary>A rare king who gains 10 with each copy and evolves at 10 and 20.</summary>
    public const int Emperor = 200108;

    /// <summary>A common creature that gains 1 with each copy, up to 20, and never evolves.</summary>
    public const int Maiden = 200101;

    public const int Summon = 300136;

    public static PlayerHost Open(int type, Action<IPlayerScope>? prepare = null, Career career = Career.MidGame) =>
        PlayerHost.At(CardListIntents.Scene, career, CardListIntents.Make(type), prepare);

    /// <summary>Leaves the player one copy of every card, so that only what a test adds can be worked on.</summary>
    public static IPlayerScope WithSingles(this IPlayerScope scope)
    {
        scope.Player.Cards.ForEach(static card => card.Count = 1);
        return scope;
    }

    /// <summary>Gives the player a card in a certain state, as the latest one.</summary>
    public static IPlayerScope Owns(this IPlayerScope scope, int id, int count, int chance, int evolution = 0, bool isLocked = false)
    {
        var cards = scope.Player.Cards;
        cards.RemoveAll(card => card.Id == id);
        cards.Add(new OwnedCard { Id = id, Count = count, Chance = chance, Evolution = evolution, IsLocked = isLocked, Time = cards.Max(static card => card.Time) + 1 });
        return scope;
    }

    public static SynthesisItemListView Grid() => (SynthesisItemListView)ScreenObjects.Find("Scroll View")[0].Get<ViewComponent>()!.GetView()!;

    public static List<UserCardData> Listed() => [.. Enumerable.Range(0, Grid().ItemCount()).Select(Grid().GetCard)];

    public static SynthesisItem TileOf(this PlayerHost host, int id)
    {
        var (grid, position) = (Grid(), Listed().FindIndex(card => card.GetId() == id));
        Assert.True(position >= 0, $"The card {id} is not listed.");
        return host.ScrollTo(grid, position);
    }

    public static SynthesisItem ScrollTo(this PlayerHost host, SynthesisItemListView grid, int position)
    {
        grid.SetScrollPosition(position / 4 / Math.Max((grid.ItemCount() - 1) / 4, 1f), false);
        host.Advance(0);
        return (SynthesisItem)grid.GetView(position)!;
    }

    public static Vector2 PlaceOf(this PlayerHost host, int id) => ScreenObjects.CentreOf(host.TileOf(id));

    public static void TapCard(this PlayerHost host, int id)
    {
        host.Click(host.PlaceOf(id));
        host.Settle();
    }

    public static void HoldCard(this PlayerHost host, int id, float seconds = 0.8f)
    {
        var place = host.PlaceOf(id);
        host.Drag(place, place, seconds);
        host.Settle();
    }

    public static void Press(this PlayerHost host, params string[] buttons)
    {
        foreach (var button in buttons)
        {
            host.Tap(button);
            host.Settle();
        }
    }

    public static int Asked(this PlayerHost host, string call) => host.Requests.Count(line => line.Contains(call, StringComparison.Ordinal));
}
