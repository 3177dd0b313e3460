/*
 * Checks how a pool lends strings, takes them back and refuses to grow. The nested pool numbers
 * what it makes, so a value such as "5" shows that a fifth object was made and none was reused.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class ObjectRecyclerTests
{
    [Fact]
    public void Objects_are_lent_again_in_the_order_of_their_return()
    {
        var pool = new Pool();
        pool.Store(3);
        Assert.Equal(["1", "2", "3", "4"], Enumerable.Range(0, 4).Select(_ => pool.Get()));

        // The second return of "2" and the unknown "stranger" must leave no trace: the next loans
        // are "2", "1" and then a newly made "5".
        pool.Recycle("2");
        pool.Recycle("1");
        pool.Recycle("2");
        pool.Recycle("stranger");
        Assert.Equal((false, true), (pool.IsActive("2"), pool.IsActive("3")));
        Assert.Equal(["2", "1", "5"], [pool.Get(), pool.Get(), pool.Get()]);
    }

    [Fact]
    public void A_full_pool_refuses_new_objects()
    {
        var pool = new Pool();
        pool.SetMaxCapacity(2);
        pool.Get();
        pool.Get();
        Assert.Equal("ObjectRecycler capacity over 2", Assert.Throws<InvalidOperationException>(pool.Get).Message);
        // A return makes room under the limit of 2, and the same object comes back.
        pool.Recycle("1");
        Assert.Equal("1", pool.Get());
    }

    private sealed class Pool : ObjectRecycler<string>
    {
        private int _made;

        protected override string Instantiate() => $"{++_made}";
    }
}
