/*
 * Puts a player through 500 random calls that merge, break up or evolve cards, and compares the
 * client with the server along the way. A call ends in Take or Refuse, and both end the wait, so
 * refused calls are part of the run and must leave the two sides equal as well.
 */
using Quorvel.Game.Profile;
using Quorvel.Server.Items;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Profile;

public sealed class GrowthTests
{
    /// <summary>The server refuses what does not fit; what it takes, the client books itself.</summary>
    [Fact]
    public void Cards_grow_and_go_on_both_sides_alike()
    {
        const int calls = 500;
        using var host = new PlayerHost();
        // Gives plenty of copies, gold and items so that many calls can succeed. It happens before
        // Load, so the client starts from the same numbers.
        host.ChangePlayer(static scope =>
        {
            var source = new Source("テスト");
            scope.Player.Cards.ForEach(static card => card.Count += 60);
            scope.Player.Gold = 2_000_000;
            for (var id = 3001; id <= 3003; id++)
            {
                scope.Grant(new(id, 100), source);
            }
        });
        host.Load();
        // The fixed seed makes each run draw the same calls.
        var random = new Random(1);
        var taken = 0;
        for (var call = 0; call < calls; call++)
        {
            // Draws one or two cards, and Distinct merges a card drawn twice. The query draws when
            // it is read, so it must be read only once.
            var ids = Enumerable.Range(0, random.Next(1, 3)).Select(_ => UserCardData.GetAt(random.Next(UserCardData.GetCount())));
            var copies = ids.Distinct().Select(card => new UserCardData.IDSList(card.GetId(), random.Next(1, 8), card.GetChanceStep())).ToList();
            host.Await(done =>
            {
                switch (random.Next(3))
                {
                    case 0:
                        UserCardData.Synthesis(copies, Take, Refuse);
                        break;
                    case 1:
                        UserCardData.Disenchant(copies, Take, Refuse);
                        break;
                    default:
                        UserCardData.Evolve(copies[0].id, Take, Refuse);
                        break;
                }

                void Take()
                {
                    taken++;
                    done();
                }

                bool Refuse(JSONObject error)
                {
                    done();
                    return true;
                }
            });
            // True at call 49, 99 and so on up to 499, so the last call is covered too.
            if (call % 50 == 49)
            {
                host.AssertInStep();
            }
        }

        // At least 125 calls must succeed and at least one must be refused, or the run would not
        // have tried both ways.
        Assert.InRange(taken, calls / 4, calls - 1);
    }
}
