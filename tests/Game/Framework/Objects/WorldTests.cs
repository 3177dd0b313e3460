/*
 * Checks clicks, drags, particles, screen positions, billboards and sprite colliders on objects in
 * the world. The constructor places the camera, and the tests turn an object's place into a screen
 * point with OnScreen, so that pointer input goes the way a finger would. Listeners write to a
 * shared list of calls, whose order is part of what is checked. Time passes only through the steps
 * of the stage.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

/// <summary>Wrappers of things in the world, seen by a camera ten units in front of them.</summary>
public sealed class WorldTests : IDisposable
{
    private readonly Stage _stage = new();
    private readonly Camera _camera = new(new SceneObject("Camera"));
    private readonly List<string> _calls = [];

    public WorldTests()
    {
        _camera.SetPosition(0, 0, -10);
        _stage.Step();
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_unit_is_clicked_pressed_and_dragged_onto_others()
    {
        var (unit, enemy) = (AddUnit("Unit", -2), AddUnit("Enemy", 2));
        var plate = new ImageView(_stage.Add("Plate", 200, 200));
        plate.SetPosition(0, 600);
        unit.SetOnClickListener(_ => _calls.Add("click"));
        unit.SetOnLongClickListener(_ => _calls.Add("long click"));
        _stage.Click(OnScreen(unit));
        // The pointer rests on the unit for 20 frames before it is lifted. That counts as a long
        // click and must not add a second "click" to the list.
        PointerDispatcher.Down(0, OnScreen(unit));
        _stage.Step(20);
        PointerDispatcher.Up(0, OnScreen(unit));
        _stage.Step();
        Assert.Equal(["click", "long click"], _calls);

        _calls.Clear();
        unit.SetOnDragListener((_, ev) =>
        {
            // Moves in the middle of the drag are skipped, as their number depends on the frames;
            // what remains is the event that closes the drag.
            if (!ev.IsDragging())
            {
                _calls.Add($"{ev.GetAction()} over {ev.GetPointerObject()}{ev.GetPointerView()}");
            }
        });
        enemy.SetOnDragListener((target, ev) => _calls.Add($"{ev.GetDropObject()} on {target}"));
        _stage.Drag(OnScreen(unit), OnScreen(enemy), 4);
        // The target hears of the drop before the dragged unit hears that its drag is over.
        Assert.Equal(["Unit on Enemy", "3 over Enemy"], _calls);
        // The collider has to be enabled after the drag, or the unit could not be hit again.
        Assert.True(unit.obj.Get<WorldCollider>()!.Enabled);

        _calls.Clear();
        plate.SetOnDragListener((view, ev) => _calls.Add($"{ev.GetDropObject()} on {view}"));
        // The plate sits at y 600 from the middle of the screen, and 960 + 600 = 1560, so this
        // drop lands on a view and not on an object of the world.
        _stage.Drag(OnScreen(unit), new(540, 1560), 4);
        // Over nothing, the last thing hit does not count.
        _stage.Drag(OnScreen(unit), new(540, 300), 4);
        // With a listener the plate can be dragged as well. Dropping this view on the enemy adds
        // nothing to the list, so the enemy's listener, which would write a line, is not called.
        plate.SetOnDragListener((_, _) => { });
        _stage.Drag(new(540, 1560), OnScreen(enemy), 4);
        Assert.Equal(["Unit on Plate", "3 over Plate", "3 over "], _calls);
    }

    [Fact]
    public void A_tree_of_particles_scales_as_one()
    {
        var root = new SceneObject("Fire");
        // Each new spark becomes the parent of the next, which gives a chain of three: Fire,
        // Spark, Spark.
        for (var (parent, i) = (root, 0); i < 2; i++)
        {
            var child = new SceneObject("Spark");
            child.Transform.SetParent(parent.Transform, false);
            parent = child;
        }

        // The search includes the root itself, so the three renderers get the maximum sizes 1, 2
        // and 3.
        foreach (var (place, i) in root.FindAllBelow<Transform>().Select(static (place, i) => (place, i)))
        {
            place.Object.Add<ParticleSystem>().Rate = 10;
            place.Object.Add<ParticleRenderer>().MaxParticleSize = i + 1;
        }

        var fire = new Particle(root);
        _stage.Step();
        // A frame has passed since the wrapper was made, and still nothing plays: the particles
        // wait for Play.
        Assert.False(fire.IsPlay());
        fire.SetScale(2);
        fire.Play();
        Assert.All(root.FindAllBelow<Transform>(), static place => Assert.Equal(new Vector3(2), place.LocalScale));
        // The limit is divided by the scale: 1, 2 and 3 become 0.5, 1 and 1.5 at scale 2. Each
        // transform also carries the scale of 2 itself, the nested ones too.
        Assert.Equal([0.5f, 1, 1.5f], root.FindAllBelow<ParticleRenderer>().Select(static shown => shown.MaxParticleSize));
        Assert.True(fire.IsPlay() && !fire.IsPlay("On"));
    }

    [Fact]
    public void A_thing_keeps_its_distance_when_it_is_moved_on_the_screen()
    {
        var unit = AddUnit("Unit", 3);
        // The unit stands 3 to the side and 10 in front of the camera, so the distance is the root
        // of 109, about 10.44. Moving it on the screen must keep that and not merely its depth.
        var distance = Vector3.Distance(unit.GetGlobalPosition(), _camera.GetGlobalPosition());
        // The same move is made three times so that a small error in each would add up and show.
        for (var i = 0; i < 3; i++)
        {
            unit.SetScreenPosition(new(200, 1500));
        }

        var place = unit.GetScreenPosition();
        Assert.Equal(200, place.X, 0.1f);
        Assert.Equal(1500, place.Y, 0.1f);
        Assert.Equal(distance, Vector3.Distance(unit.GetGlobalPosition(), _camera.GetGlobalPosition()), 0.001f);
    }

    [Fact]
    public void Things_can_face_the_camera_whatever_it_does()
    {
        var (flat, upright, copy) = (AddUnit("Flat", 0), AddUnit("Upright", 0), AddUnit("Copy", 0));
        flat.obj.Add<Billboard>();
        // With x and z switched off, only the turn around the vertical axis is taken from the
        // camera: of 20, 30 and 40 degrees just the 30 arrives.
        var billboard = upright.obj.Add<Billboard>();
        (billboard.x, billboard.z) = (false, false);
        copy.obj.Add<LookAtTarget>().lookType = LookAtTarget.Type.Screen;
        _camera.SetRotation(20, 30, 40);
        _stage.Step();
        // A quaternion and its negative describe the same rotation, so the sign of the dot product
        // is dropped.
        Assert.Equal(1, Math.Abs(Quaternion.Dot(_camera.GetRotation(), flat.GetRotation())), 0.001f);
        Assert.Equal(30, upright.GetRotationEuler().Y, 0.01f);
        Assert.Equal(0, upright.GetRotationEuler().X, 0.01f);
        // In the Screen mode the object looks against the camera's direction, hence -1 where
        // parallel directions would give 1.
        Assert.Equal(-1, Vector3.Dot(copy.GetTransform().Forward, _camera.GetTransform().Forward), 0.001f);
    }

    [Fact]
    public void Particles_flow_along_a_curve()
    {
        var item = new SceneObject("Arrow");
        var system = item.Add<ParticleSystem>();
        (system.PlayOnAwake, system.Loop) = (false, true);
        // The target lies 10 along z. The particles rise on their way and come down again, so
        // height is measured by the highest one, while z has to stay between start and target.
        item.Add<ParticleParabola>().targetPosition = new(0, 0, 10);
        system.Play();
        _stage.Step(2);
        var places = system.Particles.ToArray().Select(static particle => particle.Position).ToList();
        Assert.Equal(14, places.Count);
        Assert.Equal(1.5625f, places.Max(static place => place.Y), 0.02f);
        Assert.All(places, static place => Assert.InRange(place.Z, 0, 10));
    }

    [Fact]
    public void A_drag_ends_although_the_drop_has_cleared_its_listener()
    {
        var (unit, enemy) = (AddUnit("Unit", -2), AddUnit("Enemy", 2));
        unit.SetOnDragListener((_, ev) => _calls.Add($"{ev.GetAction()}"));
        // The drop is reported before the end of the drag, so the unit's listener is already gone
        // when the end is due. The end must still reach the listener the drag began with.
        enemy.SetOnDragListener((_, _) => unit.SetOnDragListener(null));
        _stage.Drag(OnScreen(unit), OnScreen(enemy), 4);
        // Given a value, Single counts only the entries equal to it; other actions in the list do
        // no harm.
        Assert.Single(_calls, $"{_DragEvent.ACTION_DRAG_END}");
        Assert.True(unit.obj.Get<WorldCollider>()!.Enabled);
    }

    [Fact]
    public void A_sprite_collider_follows_the_picture_of_its_object()
    {
        var item = new SceneObject("Figure");
        item.Add<WorldSprite>();
        item.Add<SpriteCollider>();
        var figure = new SpriteObject(item);
        figure.SetOnClickListener(_ => _calls.Add("click"));
        // The first round, with a picture of size 100, adds the one click. In the second the
        // picture is null and nothing may be hit, so the same list is expected both times.
        foreach (var sprite in new Sprite?[] { new("white", Texture.White, new(0, 0, 1, 1)) { Size = new(100) }, null })
        {
            figure.SetImageSource(sprite);
            _stage.Click(OnScreen(figure));
            Assert.Equal(["click"], _calls);
        }
    }

    private static ObjectWrapper AddUnit(string name, float x)
    {
        var item = new SceneObject(name);
        // The collider is what pointer input can hit; an object without one would get no clicks or
        // drags.
        item.Add<BoxCollider>();
        item.Transform.Position = new(x, 0, 0);
        return new(item);
    }

    private Vector2 OnScreen(ObjectWrapper thing) => thing.GetScreenPosition(_camera);
}
