/*
 * Checks that the pointer finds objects in the world and on canvases, by colliders, outlines and
 * meshes, and that one gesture can cross between the two. Record names an object and gives it a
 * Recorder that writes clicks and drops into the shared _calls list, which the tests compare. Drag
 * sends a press, a move and a release with frames between them; with equal start and end it makes
 * a click. Camera and objects must be placed, and usually a frame run, before CentreOf is used for
 * aiming.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.EngineTests.World;

public sealed class PointerInWorldTests : WorldFixture
{
    private readonly List<string> _calls = [];

    private sealed class Recorder : Behaviour, IPointerClickHandler, IDragHandler, IDropHandler
    {
        public List<string> Calls { get; set; } = [];

        public void OnPointerClick(PointerEvent pointer) => Calls.Add($"click {Object.Name}");

        /// <summary>
        /// Left empty so that dragging itself is not logged and the lists hold clicks and drops
        /// alone.
        /// </summary>
        public void OnDrag(PointerEvent pointer)
        {
        }

        public void OnDrop(PointerEvent pointer) => Calls.Add($"{pointer.Dragged?.Name} on {Object.Name}");
    }

    [Fact]
    public void A_unit_is_hit_at_its_projected_centre_from_everywhere()
    {
        var units = new List<SceneObject>();
        for (var i = 0; i < 5; i++)
        {
            // The units stand at x from -8 to 8 in steps of 4, alternately at depth 0 and 4, so
            // they are hit at differing distances.
            var unit = Record(AddSquare(new((i * 4) - 8, 0, i % 2 * 4), Colour.White).Object, $"unit {i}");
            unit.Transform.LocalScale = new(2);
            unit.Add<BoxCollider>();
            units.Add(unit);
        }

        for (var pose = 0; pose < 10; pose++)
        {
            Camera.Transform.Position = new(10 - (2 * pose), 4 + pose, -20 - pose);
            Camera.Transform.LookAt(new(0, 0, 2));
            Frames();
            foreach (var unit in units)
            {
                // The recorders hold this very list, so it is emptied and not replaced.
                _calls.Clear();
                Drag(CentreOf(unit), CentreOf(unit));
                Assert.Equal([$"click {unit.Name}"], _calls);
            }
        }
    }

    [Fact]
    public void Shapes_are_hit_where_they_are_and_not_beside()
    {
        // A triangle of visible pixels: the upper right half is empty.
        var pixels = new byte[64 * 64 * 4];
        for (var i = 0; i < 64 * 64; i++)
        {
            // The fourth byte of a pixel is its alpha. Row 0 has one visible pixel and row 63 has
            // all 64.
            pixels[(i * 4) + 3] = (byte)(i % 64 <= i / 64 ? 255 : 0);
        }

        var outline = AddSquare(Vector3.Zero, Colour.White);
        outline.Sprite = new("half", new("half", 64, 64, pixels), new(0, 0, 64, 64)) { Size = new(200) };
        outline.Object.Add<OutlineCollider>();
        AssertHits(480, 480, true);
        AssertHits(540, 540, false);

        // The point (505, 540) lies in the empty half of the picture, so a hit there comes from
        // the mesh.
        outline.Object.Add<MeshCollider>().Mesh = MeshShapes.Find("turned 0 1, 1 0");
        AssertHits(505, 540, true);
        AssertHits(540, 540, false);
        // A quarter turn has to turn the collider too; the point hit next is the mirror image of
        // the earlier one.
        outline.Transform.Euler = new(0, 0, -90);
        AssertHits(540, 505, true);
        // The same ray that has just hit finds nothing when only the UI layer counts, or when it
        // ends after 9 units.
        Assert.Null(WorldColliders.Cast(Camera.ToRay(new(540, 505)), Layers.Mask("UI")));
        Assert.Null(WorldColliders.Cast(Camera.ToRay(new(540, 505)), distance: 9));

        void AssertHits(float x, float y, bool hits) =>
            Assert.Equal(hits, WorldColliders.Cast(Camera.ToRay(new(x, y))) is not null);
    }

    [Fact]
    public void One_drag_leads_from_the_world_to_a_canvas_and_back()
    {
        var unit = Record(AddSquare(Vector3.Zero, Colour.White).Object, "unit");
        unit.Add<BoxCollider>();
        var button = Record(AddImage(AddCanvas(CanvasMode.Overlay), new(100)), "button");
        // The button's centre comes to (200, 500), 300 left of the middle, clear of the unit at
        // (500, 500).
        button.UseRect().AnchoredPosition = new(-300, 0);
        Frames();
        Drag(new(500), new(200, 500));
        Drag(new(200, 500), new(500));
        // Each drop is received by the object under the release and names the one from which the
        // drag began; neither gesture counts as a click.
        Assert.Equal(["unit on button", "button on unit"], _calls);
    }

    [Fact]
    public void A_face_is_clicked_on_a_turning_card_and_keeps_its_place_when_it_moves_to_a_canvas()
    {
        var card = Add<WorldMesh>(Vector3.Zero, "card");
        card.Mesh = MeshShapes.Find("box 4 5.6 0.1");
        Record(card.Object, "card").Add<BoxCollider>();
        var sheet = AddCanvas(CanvasMode.World);
        sheet.Transform.SetParent(card.Transform, false);
        (sheet.Transform.LocalPosition, sheet.Transform.LocalScale) = (new(0, 0, -0.06f), new(0.01f));
        var face = Record(AddImage(sheet, new(200)), "face");
        face.Get<ImageGraphic>()!.Colour = new(0, 0, 1);

        card.Transform.Euler = new(0, 40, 10);
        Frames();
        Assert.Equal(new Colour32(0x0000FFFF), Pixel(500, 500));
        Drag(new(500), new(500));
        // Half a turn puts the face behind the card, so the same click must now reach the card.
        card.Transform.Euler = new(0, 180, 0);
        Frames();
        Drag(new(500), new(500));
        Assert.Equal(["click face", "click card"], _calls);

        card.Transform.Euler = new(0, 30, 0);
        var hand = AddCanvas(CanvasMode.Camera);
        hand.Camera = Camera;
        // The hand canvas gets a frame to take its place before the face is moved onto it.
        Frames();
        var before = CentreOf(face);
        // Keeping the world position while the parent changes is what leaves the face at the same
        // pixel.
        face.Transform.SetParent(hand.Transform, true);
        Frames();
        Assert.True((CentreOf(face) - before).Length() < 0.1f);
    }

    [Fact]
    public void A_canvas_stays_where_it_is_when_it_carries_its_own_camera()
    {
        var canvas = AddCanvas(CanvasMode.Camera);
        var button = Record(AddImage(canvas, new(100)), "button");
        // A canvas that placed itself before its camera would carry this camera along, as it is
        // its child, so it has to stay put.
        Camera.Transform.SetParent(canvas.Transform, false);
        Camera.Transform.LocalPosition = new(0, 0, -500);
        canvas.Camera = Camera;
        var place = canvas.Transform.Position;
        Frames(3);
        Assert.Equal(place, canvas.Transform.Position);
        Assert.Equal(new(1000), canvas.Object.UseRect().Size);
        // The button of 100 covers 450 to 550 on both axes: 540 hits it and 560 misses, hence the
        // single click.
        Drag(new(540, 540), new(540, 540));
        Drag(new(560, 560), new(560, 560));
        Assert.Equal(["click button"], _calls);
        Assert.Equal(new(500), CentreOf(button));
    }

    private static UiCanvas AddCanvas(CanvasMode mode)
    {
        var canvas = new SceneObject("Canvas", rect: true).Add<UiCanvas>();
        canvas.Mode = mode;
        return canvas;
    }

    private static SceneObject AddImage(UiCanvas canvas, Vector2 size)
    {
        var image = new SceneObject("Image", rect: true);
        image.Transform.SetParent(canvas.Transform, false);
        image.UseRect().SizeDelta = size;
        image.Add<ImageGraphic>();
        return image;
    }

    /// <summary>
    /// Gives the recorder the test's own list, so calls from several objects appear in the order in
    /// which they happened.
    /// </summary>
    private SceneObject Record(SceneObject item, string name)
    {
        item.Name = name;
        item.Add<Recorder>().Calls = _calls;
        return item;
    }

    /// <summary>
    /// Drops the depth and leaves the pixel that the pointer needs.
    /// </summary>
    private Vector2 CentreOf(SceneObject item)
    {
        var point = Camera.ToScreenPoint(item.Transform.Position);
        return new(point.X, point.Y);
    }

    /// <summary>
    /// Every step gets its own frames, so the press, the move and the release are never handled
    /// together.
    /// </summary>
    private static void Drag(Vector2 from, Vector2 to)
    {
        PointerDispatcher.Down(0, from);
        Frames();
        PointerDispatcher.Move(0, to);
        Frames();
        PointerDispatcher.Up(0, to);
        Frames();
    }
}
