/*
 * Makes thousands of random changes to a small forest of transforms and compares what the engine
 * keeps with what is worked out afresh. ChangeSomething makes one change and names it for the
 * failure message. WorldOf, PlaceOf and SizeOf are the yardstick: they climb to the root on every
 * call and keep nothing. Each step checks both that a moved transform was told of it and that a
 * randomly picked one has the right place and size.
 */
using System.Numerics;
using Quorvel.Engine;

namespace Quorvel.EngineTests;

public sealed class TransformTests : EngineFixture
{
    /// <summary>
    /// The fixed seed makes a failure repeat at the same step; one more or one fewer draw anywhere
    /// changes all that follow.
    /// </summary>
    private readonly Random _random = new(7);
    private readonly List<SceneObject> _items = [];

    /// <summary>Places and sizes are kept until something changes them, here or above; nothing may miss a change.</summary>
    [Fact]
    public void Whatever_changes_in_a_tree_every_place_follows()
    {
        for (var i = 0; i < 12; i++)
        {
            // Every third item is plain, so rectangles come to lie in plain places and the other
            // way round.
            _items.Add(new($"item {i}", rect: i % 3 != 0));
        }

        for (var step = 0; step < 4000; step++)
        {
            var seen = Any().Transform;
            // Reading the matrix first makes sure that there is a kept value which could go stale.
            var before = seen.LocalToWorld;
            seen.HasChanged = false;
            var what = ChangeSomething();
            // An object that has become a rectangle has another transform.
            seen = seen.Object.Transform;
            // Goes one way only: a changed matrix must have set the flag, but the flag may be set
            // without a change.
            Assert.True(seen.HasChanged || seen.LocalToWorld == before, $"{step}: {seen.Object} did not hear of {what}");

            var item = Any().Transform;
            var (expected, actual) = (WorldOf(item), item.LocalToWorld);
            // The allowance grows with the distance, as rounding does: about 0.02 at a distance of
            // 1 and 1.01 at 100.
            Assert.True((expected.Translation - actual.Translation).Length() < 0.01f * (1 + expected.Translation.Length()),
                $"{step}: {item.Object} stands at {actual.Translation}, not {expected.Translation}, after {what}");
            Assert.Equal(SizeOf(item), (item as RectTransform)?.Size ?? Vector2.Zero);
        }
    }

    private SceneObject Any() => _items[_random.Next(_items.Count)];

    /// <summary>
    /// When a case's condition does not hold, nothing changes, and the step merely checks the tree
    /// once more.
    /// </summary>
    private string ChangeSomething()
    {
        var (item, value) = (Any(), new Vector3(_random.Next(-9, 9), _random.Next(-9, 9), 0));
        var kind = _random.Next(9);
        switch (kind)
        {
            case 0:
                item.Transform.LocalPosition = value;
                break;
            case 1:
                item.Transform.LocalEuler = value;
                break;
            case 2:
                // Ranges from 0.55 to 1.4, so the scale is never zero and can be undone when a
                // world place is kept.
                item.Transform.LocalScale = new(1 + (value.X / 20));
                break;
            // The condition keeps an item from being hung below its own descendants, which would
            // close a loop.
            case 3 or 4 when Any().Transform is var parent && !parent.IsWithin(item.Transform):
                item.Transform.SetParent(parent, keepWorldPlace: kind == 3);
                break;
            case 5:
                item.Transform.SetParent(null, keepWorldPlace: false);
                break;
            case 6 when item.Transform is RectTransform rect:
                (rect.SizeDelta, rect.Pivot) = (new(value.X, value.Y), new(0.25f));
                break;
            case 7 when item.Transform is RectTransform rect:
                (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, new(_random.NextSingle()));
                break;
            // There is no way back from a rectangle, so this is rare: 4000 / 9 / 200 makes about
            // two calls in a run.
            case 8 when _random.Next(200) == 0:
                item.UseRect();
                break;
        }

        return $"change {kind} of {item}";
    }

    /// <summary>
    /// Vectors are rows here, so the leftmost matrix works first: scale, turn, move, then the
    /// parent's own.
    /// </summary>
    private static Matrix4x4 WorldOf(Transform item) =>
        Matrix4x4.CreateScale(item.LocalScale) * Matrix4x4.CreateFromQuaternion(item.LocalRotation)
        * Matrix4x4.CreateTranslation(PlaceOf(item)) * (item.Parent is { } parent ? WorldOf(parent) : Matrix4x4.Identity);

    private static Vector3 PlaceOf(Transform item)
    {
        if (item is not RectTransform rect)
        {
            return item.LocalPosition;
        }

        // The anchor is a share of the parent's size. With anchors 0 to 1, an own pivot of 0.5 and
        // a parent pivot of 0.25, it lies 0.25 from the parent's pivot: 50 units in a parent 200
        // wide.
        var anchor = rect.AnchorMin + ((rect.AnchorMax - rect.AnchorMin) * rect.Pivot);
        var fromPivot = anchor - ((rect.Parent as RectTransform)?.Pivot ?? Vector2.Zero);
        return new((SizeOf(rect.Parent) * fromPivot) + rect.AnchoredPosition, rect.LocalPosition.Z);
    }

    /// <summary>
    /// Half of a parent 200 wide with a delta of -20 gives 80. Without a rectangle above, the delta
    /// alone is the size.
    /// </summary>
    private static Vector2 SizeOf(Transform? item) =>
        item is RectTransform rect ? (SizeOf(rect.Parent) * (rect.AnchorMax - rect.AnchorMin)) + rect.SizeDelta : Vector2.Zero;
}
