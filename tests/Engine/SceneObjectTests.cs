/*
 * Checks trees of SceneObjects: the calls their components get, copies, places, rectangles and the
 * loading of scenes. Part notes each call it gets, and Meddler runs an action in the midst of
 * being switched on or off, so a test can change the tree while the engine walks it. Family joins
 * the two on four children under one parent. The engine's state is static, so each test starts
 * with an empty scene and ends with a reset.
 */
using System.Numerics;
using Quorvel.Engine;

namespace Quorvel.EngineTests;

public sealed class SceneObjectTests : IDisposable
{
    /// <summary>
    /// Runs before each test, since xUnit makes a new instance for every one.
    /// </summary>
    public SceneObjectTests() => Scenes.AddEmpty("test");

    public void Dispose() => EngineState.Reset();

    /// <summary>
    /// Calls shows the order of events; the other properties are there for the copy test, one for
    /// each kind of value: a reference into the tree, a number and a delegate.
    /// </summary>
    private sealed class Part : Behaviour
    {
        public List<string> Calls { get; } = [];

        public SceneObject? Friend { get; set; }

        public int Number { get; set; }

        public Action? Callback { get; set; }

        protected override void OnCreated() => Calls.Add("created");

        protected override void OnStart() => Calls.Add("start");

        protected override void OnFrame() => Calls.Add("frame");

        protected override void OnEnabled() => Calls.Add("on");

        protected override void OnDisabled() => Calls.Add("off");

        protected override void OnDestroyed() => Calls.Add("destroyed");
    }

    /// <summary>Does something to the tree in the midst of a change to it.</summary>
    private sealed class Meddler : Behaviour
    {
        public Action? WhenOn { get; set; }

        public Action? WhenOff { get; set; }

        protected override void OnEnabled() => WhenOn?.Invoke();

        protected override void OnDisabled() => WhenOff?.Invoke();
    }

    [Fact]
    public void Components_live_through_their_calls_in_order()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child");
        child.Transform.SetParent(parent.Transform, false);
        var part = child.Add<Part>();
        // Adding gave "created" and "on" already; the first step gives "start" and "frame".
        FrameLoop.Step(0.1f);
        parent.SetActive(false);
        // Gives no call, as the parent is off. Switching it on again brings "on" but no second
        // "start".
        FrameLoop.Step(0.1f);
        parent.SetActive(true);
        FrameLoop.Step(0.1f);
        // Destroy only marks the object: the next step still gives "frame", and then "off" and
        // "destroyed". DestroyNow does not wait.
        parent.Destroy();
        Assert.False(part.IsDestroyed);
        FrameLoop.Step(0.1f);

        Assert.Equal(["created", "on", "start", "frame", "off", "on", "frame", "frame", "off", "destroyed"], part.Calls);
    }

    [Fact]
    public void Whatever_a_callback_removes_the_others_get_their_calls()
    {
        var (parent, meddlers, parts) = Family();
        parent.SetActive(false);
        // The first child removes itself while it wakes; the third removes the second, which is
        // already on. Both removed parts must still get "off" and "destroyed", and the fourth must
        // still wake.
        meddlers[0].WhenOn = meddlers[0].Object.DestroyNow;
        meddlers[2].WhenOn = meddlers[1].Object.DestroyNow;
        // Drops the calls from building the family and switching it off, so that only those of the
        // next line remain.
        parts.ForEach(static part => part.Calls.Clear());
        parent.SetActive(true);
        Assert.Equal(["on,off,destroyed", "on,off,destroyed", "on", "on"], parts.Select(static part => string.Join(',', part.Calls)));

        (parent, meddlers, parts) = Family();
        // The last child destroys all four, itself included, while the parent is being destroyed.
        // No part may get "off" or "destroyed" twice.
        meddlers[3].WhenOff = () => meddlers.ForEach(static meddler => meddler.Object.DestroyNow());
        parent.DestroyNow();
        Assert.All(parts, static part => Assert.Equal(["created", "on", "off", "destroyed"], part.Calls));
    }

    [Fact]
    public void A_fault_in_a_callback_spares_the_others()
    {
        var faults = new List<string>();
        // A fault in a callback does not reach the caller but comes out as a log record.
        GameLog.Written += record => faults.Add(record.Message);
        var (parent, meddlers, parts) = Family();
        meddlers[0].WhenOff = static () => throw new InvalidTimeZoneException();

        parent.SetActive(false);
        Assert.All(parts, static part => Assert.Equal("off", part.Calls[^1]));
        parent.SetActive(true);
        parent.DestroyNow();
        Assert.All(parts, static part => Assert.Equal("destroyed", part.Calls[^1]));
        Assert.All(meddlers, static meddler => Assert.True(meddler.IsDestroyed));
        // The callback threw twice: when the parent was switched off and, after it was on again,
        // when it was destroyed.
        Assert.Equal(2, faults.Count);
    }

    [Fact]
    public void Nothing_wakes_on_an_object_that_sleeps_or_is_gone()
    {
        var item = new SceneObject("item");
        item.SetActive(false);
        // The meddler was added first, so it wakes first and puts the object back to sleep before
        // the part's turn.
        item.Add<Meddler>().WhenOn = () => item.SetActive(false);
        var part = item.Add<Part>();
        item.SetActive(true);
        // Not even "created" has come, since the part was added while the object was off.
        Assert.Empty(part.Calls);

        item.DestroyNow();
        item.SetActive(true);
        // A part that was never created gets no "destroyed" either, and a destroyed object cannot
        // be switched on.
        Assert.Empty(part.Calls);
    }

    [Fact]
    public void A_copy_points_to_its_own_parts_and_forgets_callbacks()
    {
        var root = new SceneObject("root", rect: true);
        var child = new SceneObject("child", rect: true);
        child.Transform.SetParent(root.Transform, false);
        var part = root.Add<Part>();
        (part.Friend, part.Number, part.Callback) = (child, 7, () => { });

        var copy = root.Copy().Get<Part>()!;

        // The friend lay inside the copied tree, so the reference must move to the matching child
        // of the copy.
        Assert.Same(copy.Object.Transform.Children[0].Object, copy.Friend);
        Assert.NotSame(child, copy.Friend);
        Assert.Equal(7, copy.Number);
        Assert.Null(copy.Callback);
    }

    [Fact]
    public void World_places_follow_every_ancestor()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child");
        child.Transform.SetParent(parent.Transform, false);
        child.Transform.LocalPosition = new(1, 0, 0);
        parent.Transform.LocalPosition = new(10, 0, 0);
        parent.Transform.LocalEuler = new(0, 0, 90);
        parent.Transform.LocalScale = new(2);
        // Scale first, then turn, then move: (1, 0, 0) doubles to (2, 0, 0), turns by 90 degrees
        // to (0, 2, 0) and moves by 10 to (10, 2, 0).
        Close(new(10, 2, 0), child.Transform.Position);

        // Without a parent the child must take over the turn and the scale itself to stay where it
        // was.
        child.Transform.SetParent(null, keepWorldPlace: true);
        Close(new(10, 2, 0), child.Transform.Position);
        Close(new(0, 0, 90), child.Transform.Euler);
        Close(new(2, 2, 2), child.Transform.LocalScale);
    }

    /// <summary>
    /// Close compares the numbers, so 350 must come back as 350 and not as the equal angle -10.
    /// </summary>
    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(350, 200, 5)]
    [InlineData(90, 40, 0)]
    public void Angles_survive_the_way_through_a_rotation(float x, float y, float z) =>
        Close(new(x, y, z), Rotations.ToEuler(Rotations.FromEuler(new(x, y, z))));

    [Fact]
    public void Rectangles_follow_their_anchors()
    {
        var parent = new SceneObject("parent", rect: true).UseRect();
        parent.SizeDelta = new(200, 100);
        var child = new SceneObject("child", rect: true).UseRect();
        child.SetParent(parent, false);
        child.Stretch();
        child.SizeDelta = new(-20, 0);
        // Stretched anchors give the parent's 200 × 100, and the size delta is added to it: 200 -
        // 20 = 180.
        Assert.Equal(new Vector2(180, 100), child.Size);

        (child.AnchorMin, child.AnchorMax, child.SizeDelta) = (new(0, 1), new(0, 1), new(50, 20));
        child.AnchoredPosition = new(25, -10);
        // Places count from the parent's middle, its pivot. The upper left anchor lies at (-100,
        // 50), and adding (25, -10) gives (-75, 40). With a parent 400 wide the anchor moves to
        // -200, hence -175 below.
        Assert.Equal(new Vector3(-75, 40, 0), child.LocalPosition);
        parent.SizeDelta = new(400, 100);
        Assert.Equal(new Vector3(-175, 40, 0), child.Position);
    }

    [Fact]
    public void A_place_that_becomes_a_rectangle_stretches_what_lies_in_it()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", rect: true).UseRect();
        child.SetParent(parent.Transform, false);
        child.Stretch();
        // A parent that is no rectangle has no size to stretch over.
        Assert.Equal(Vector2.Zero, child.Size);

        // UseRect gives the parent another transform, so the child has to follow the new one and
        // forget the size it had.
        parent.UseRect().SizeDelta = new(200, 100);
        Assert.Equal(new Vector2(200, 100), child.Size);
    }

    [Fact]
    public void A_scene_that_cannot_be_built_leaves_the_present_one()
    {
        var faults = new List<string>();
        GameLog.Written += record => faults.Add(record.Message);
        var present = Scenes.Active;
        Scenes.Register("broken", static () => throw new InvalidTimeZoneException("no time"));
        // Loading alone would replace the present scene, which must not be given up before the new
        // one has been built.
        var load = Scenes.Load("broken", alone: true);
        FrameLoop.Step(0.1f);

        Assert.Equal((true, null, present), (load.IsDone, load.Result, Scenes.Active));
        Assert.True(present!.IsLoaded);
        Assert.Contains("no time", Assert.Single(faults), StringComparison.Ordinal);
    }

    [Fact]
    public void Showing_and_hiding_allocates_nothing()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child");
        child.Transform.SetParent(parent.Transform, false);
        child.Add<Meddler>();
        // A local function that is called directly keeps what it captures in a struct, so the
        // helper itself allocates nothing. As a delegate it would.
        void Switch()
        {
            parent.SetActive(false);
            parent.SetActive(true);
        }

        // The first round may allocate, for instance for buffers that are kept; only the second is
        // measured.
        Switch();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Switch();

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>A parent with four children, each of which meddles and notes its calls.</summary>
    private static (SceneObject Parent, List<Meddler> Meddlers, List<Part> Parts) Family()
    {
        // Index i means the same child in both lists. The part is added before the meddler, so it
        // has noted a call before the meddler on the same child acts on it.
        var (parent, meddlers, parts) = (new SceneObject("parent"), new List<Meddler>(), new List<Part>());
        for (var i = 0; i < 4; i++)
        {
            var child = new SceneObject($"child {i}");
            child.Transform.SetParent(parent.Transform, false);
            parts.Add(child.Add<Part>());
            meddlers.Add(child.Add<Meddler>());
        }

        return (parent, meddlers, parts);
    }

    /// <summary>
    /// Allows a distance of 0.01 for rounding.
    /// </summary>
    private static void Close(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 0.01f, $"expected {expected}, got {actual}");
}
