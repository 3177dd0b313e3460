/*
 * Checks how wrappers around scene objects pass visibility down a tree, look up children and keep
 * parents in order. Each test builds a small tree with Make, whose objects carry a sprite, and
 * compares the wish stored in a wrapper with what the sprite really shows. The stage is created
 * for each test and disposed after it.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class ObjectWrapperTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Hiding_reaches_everything_below_and_leaves_each_ones_own_wish()
    {
        var (parent, child, other) = (Make("Parent"), Make("Child"), Make("Other"));
        parent.AddChild(child);
        child.SetVisible(false);
        parent.SetVisible(false);
        // The other object joins a parent that is already hidden, so it is told false here and
        // true when the parent is shown again, while its own wish stays true.
        parent.AddChild(other);
        Assert.Equal((false, false, false), (parent.IsSeen, child.IsSeen, other.IsSeen));
        Assert.Equal((false, true), (child.GetVisible(), other.GetVisible()));

        parent.SetVisible(true);
        Assert.Equal((true, false, true), (parent.IsSeen, child.IsSeen, other.IsSeen));
        Assert.Equal([false, true], other.Told);
    }

    [Fact]
    public void An_object_is_found_by_its_own_kind_of_wrapper()
    {
        var (parent, child) = (Make("Parent"), Make("Child"));
        parent.AddChild(child);
        // Neither adding the child to itself nor adding it to a stranger may move it: its parent
        // is still the first one.
        child.AddChild(child);
        Make("Stranger").AddChild(child);
        Assert.Same(child, parent.Find<Item>("Child"));
        Assert.Null(parent.Find<Sound.AudioObject>("Child"));
        Assert.Same(parent, child.GetParent());

        // This object is attached through its transform and has no wrapper yet, so Need has to
        // make one of the requested kind.
        new SceneObject("Plain").Transform.SetParent(parent.GetTransform(), false);
        Assert.Equal("Plain", parent.Need<Item>("Plain").ToString());
        parent.SetScale(2);
        // Once removed, the child is free of the parent's scale of 2, and only "Plain" is left to
        // count.
        parent.RemoveChild(child);
        Assert.Equal((Vector3.One, 1), (child.GetGlobalScale(), parent.GetChildCount()));
        Assert.Same(parent.Clone().GetChildAt(0).GetType(), typeof(ObjectWrapper));
    }

    private static Item Make(string name)
    {
        var item = new SceneObject(name);
        item.Add<WorldSprite>();
        return new(item);
    }

    private sealed class Item(SceneObject obj) : ObjectWrapper(obj)
    {
        public List<bool> Told { get; } = [];

        /// <summary>
        /// Reads the sprite itself, so it also turns false when only a parent is hidden.
        /// </summary>
        public bool IsSeen => obj.Get<WorldSprite>()!.Enabled;

        protected override void onVisibilityChanged(bool visible) => Told.Add(visible);
    }
}
