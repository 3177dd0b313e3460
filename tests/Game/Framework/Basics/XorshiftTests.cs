/*
 * Checks the random generator against known numbers, its reseeding, and which calls use up a
 * number of the sequence.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class XorshiftTests
{
    [Fact]
    public void Follows_the_published_sequence()
    {
        // The published start values with w = 88675123 give these first numbers.
        var random = new Xorshift(88675123);
        // The casts read the results as unsigned, since 3701687786 lies beyond int.MaxValue.
        Assert.Equal([3701687786u, 458299110u, 2500872618u], [(uint)random.Next(), (uint)random.Next(), (uint)random.Next()]);
    }

    [Fact]
    public void The_seed_restarts_the_sequence()
    {
        foreach (var seed in new[] { 42, 0, -7 })
        {
            var fresh = new Xorshift(seed);
            var used = new Xorshift(1);
            // Moves the state on first, so that SetSeed has something to undo.
            used.Next();
            used.SetSeed(seed);
            Assert.Equal(fresh.Next(), used.Next());
        }
    }

    [Fact]
    public void Only_a_draw_moves_the_sequence()
    {
        var random = new Xorshift(42);
        // Empty ranges return their lower bound without drawing.
        Assert.Equal((0, 5), (random.Next(0), random.Next(5, 5)));
        Assert.Equal(new Xorshift(42).Next(), random.Next());

        // Only 0 is possible here, yet a number is drawn, so expected has to skip two.
        Assert.Equal(0, random.Next(1));
        var expected = new Xorshift(42);
        expected.Next();
        expected.Next();
        Assert.Equal(expected.Next(), random.Next());
        // The upper bound is excluded.
        Assert.All(Enumerable.Range(0, 100), _ => Assert.InRange(random.Next(3, 9), 3, 8));
    }
}
