/*
 * Checks that signing up, which PlayerHost does in its constructor, leaves the player named and
 * with one deck of 62 real cards.
 */
using Quorvel.Game.Profile;

namespace Quorvel.Game.Tests.Profile;

public sealed class UserDataTests
{
    [Fact]
    public void A_fresh_install_ends_with_a_full_starter_deck()
    {
        using var host = new PlayerHost();
        host.Await(DeckData.Load);

        var deck = Assert.Single(DeckData.GetDeckList());
        Assert.Equal(62, deck.card.Count(static card => card.GetId() != 0));
        Assert.Equal("ユイ", UserData.GetName());
    }
}
