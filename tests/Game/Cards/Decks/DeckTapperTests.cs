using Quorvel.Game.Profile;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.DeckPlay;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckTapperTests
{
    [Theory]
    [InlineData("Deck", "DeckSelect")]
    [InlineData("DeckList", "DeckSelect")]
    [InlineData("DeckEdit", "DeckEditCardList")]
    public void The_tapper_leaves_the_decks_as_the_server_has_them(string screen, string companion)
    {
        foreach (var seed in RandomTapper.Seeds())
        {
            using var host = PlayerHost.At("scene/" + screen, prepare: AddGappyDeck);
            string[] screens = Environment.GetEnvironmentVariable("DECKS_ALL") is null ? [screen, companion] : ["Deck", "DeckList", "DeckSelect", "DeckEdit", "DeckEditCardList", "CardList"];
            new RandomTapper(host, seed) { Reopen = () => host.Open("scene/" + screen), Screens = screens }.Run(80);
            host.Advance(2);

            Assert.All(DeckData.GetDeckList(), deck => Assert.Equal(host.Stored(deck.id), Known(deck.id)));
        }
    }
}
