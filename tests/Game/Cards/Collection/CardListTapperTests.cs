/*
 * Lets random taps loose on the card list in five of its types, for a player whose career is
 * Everything, and then checks that client and server agree.
 */
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Cards;

public sealed class CardListTapperTests
{
    [Theory]
    [InlineData(CardListIntents.TYPE_NORMAL)]
    [InlineData(CardListIntents.TYPE_SYNTHESIS)]
    [InlineData(CardListIntents.TYPE_DISENCHANT)]
    [InlineData(CardListIntents.TYPE_EVOLVE)]
    [InlineData(CardListIntents.TYPE_HELPER)]
    public void After_the_tapper_client_and_server_agree(int type) => RandomTapper.Try(
        CardListIntents.Scene, 50, Career.Everything, () => CardListIntents.Make(type), ["CardList", "EvolveResult"], host =>
        {
            host.Advance(3);
            // FlushLock is awaited before the comparison, so that a lock the client still holds
            // back does not count as a difference.
            host.Await(UserCardData.FlushLock);
            host.AssertInStep();
        });
}
