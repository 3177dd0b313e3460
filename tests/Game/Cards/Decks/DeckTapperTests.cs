/*
 * Sends a random tapper through the deck screens, starting from three of them, and checks that the
 * client's decks still match the server's. Each seed gets a fresh host with the starter and gappy
 * decks.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.DeckPlay;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckTapperTests
{
    private static readonly string[] Screens = ["Deck", "DeckList", "DeckSelect", "DeckEdit", "DeckEditCardList", "CardList"];

    [Theory]
    [InlineData("Deck")]
    [InlineData("DeckList")]
    [InlineData("DeckEdit")]
    public void The_tapper_leaves_the_decks_as_the_server_has_them(string screen)
    {
        foreach (var seed in RandomTapper.Seeds())
        {
            using var host = PlayerHost.At("scene/" + screen, prepare: AddGappyDeck);
            new RandomTapper(host, seed) { Reopen = Reopen, Screens = Screens }.Run(80);
            // Gives requests that are still under way time to finish before the comparison.
            host.Advance(2);

            // Compares slot by slot, so a card in the wrong place fails as well as a missing one.
            Assert.All(DeckData.GetDeckList(), deck => Assert.Equal(host.Stored(deck.id), Known(deck.id)));

            // The tapper may have deleted the deck that it began with.
            void Reopen() => host.Open("scene/" + screen, new SceneBase.Intent().Set("deckId", host.AtServer(static player => player.Decks[0].Id)));
        }
    }
}
