using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Decks;
using Quorvel.Server.Friends;

namespace Quorvel.Server.Battles;

/// <summary>The sides of a battle: how they are made, and how clients read them.</summary>
public static class Fighter
{
    /// <summary>A computer opponent is one of so many neighbours whose points are nearest.</summary>
    private const int NearestNeighbours = 3;

    /// <summary>A player with one of their decks; null when the player is busy or the deck is not complete.</summary>
    public static ReplaySide? Of(IPlayerScope scope, int deckId, bool isHost)
    {
        var player = scope.Player;
        if (player.IsBusy || player.FindDeck(deckId) is not { IsComplete: true } deck)
        {
            return null;
        }

        List<DeckCard> cards = [.. deck.Cards.Select(id => new DeckCard(id, player.FindCard(id)?.Evolution ?? 0))];
        return new ReplaySide(
            Profile.Of(scope), new ReplayDeck(deck.Id, deck.Name, deck.Thumbnail, deck.Sleeve, cards), BattleFigures.FullLife, isHost, IsComputer: false);
    }

    /// <summary>A neighbour near the player's rank, whom the player's own client will play.</summary>
    public static ReplaySide ComputerFor(Call call, ReplaySide player)
    {
        var near = call.Master.Neighbours.All
            .OrderBy(neighbour => Math.Abs(neighbour.Profile.Ranked.Point - player.Profile.Ranked.Point))
            .Take(NearestNeighbours)
            .ToList();
        var neighbour = near[call.World.Random.Next(near.Count)];
        var deck = new ReplayDeck(1, NewPlayer.DeckName, neighbour.Profile.Lent.Id, Deck.DefaultSleeve, neighbour.Deck);
        return new ReplaySide(neighbour.ProfileAt(call.Now), deck, BattleFigures.FullLife, IsHost: false, IsComputer: true);
    }

    /// <summary>A side with its deck. Replays name its id differently from battles under way.</summary>
    public static object Show(ReplaySide side, string idKey = "uid")
    {
        var shown = Show(side.Profile, side.IsHost, idKey);
        shown["npc"] = side.IsComputer;
        shown["deck"] = new { card = ShowCards(side), sleeve_id = side.Deck.Sleeve };
        return shown;
    }

    /// <summary>A player in a room, whose deck is still a secret.</summary>
    public static Dictionary<string, object> Show(Profile profile, bool isHost, string idKey = "uid") => new()
    {
        [idKey] = profile.Id,
        ["name"] = profile.Name,
        ["skin_id"] = profile.Skin,
        ["title"] = profile.Titles,
        ["point"] = profile.Ranked.Point,
        ["win"] = profile.Ranked.Win,
        ["lose"] = profile.Ranked.Lose,
        ["consecutive_win"] = profile.Ranked.Streak,
        ["consecutive_win_max"] = profile.Ranked.BestStreak,
        ["host"] = isHost,
        ["certified"] = profile.IsCertified,
        ["npc"] = false,
    };

    public static object ShowCards(ReplaySide side) =>
        side.Deck.Cards.Select(card => new { id = card.Id, evolution_count = card.Evolution });
}
