/*
 * Checks the basic contract of View: finding parts by name, parenting, geometry, visibility and
 * touch blocking, and the frame and end callbacks. The tests wrap stage objects in views, change
 * them through the view, and read the result back from the view or from the components of its
 * content. Frame callbacks run only when the stage is stepped.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class ViewTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Parts_are_found_by_name_nearest_first()
    {
        var root = new View(_stage.Add("Root"));
        var deep = AddTo(AddTo(root, "Left"), "Text");
        // This one is added later than the deeper Text and is inactive, yet it must win because it
        // lies directly under the root.
        var near = AddTo(root, "Text");
        near.SetActive(false);

        // The found TextView is another wrapper than near, so the objects they wrap are compared.
        Assert.Same(near.content, root.FindView<TextView>("Text")!.content);
        Assert.Same(deep.content, root.FindView("Left/Text")!.content);
        Assert.Same(root, root.FindView("Root"));
        // The untyped search may return the view itself, the typed one does not.
        Assert.Null(root.FindView<View>("Root"));
        Assert.Contains("Root has no Icon", Assert.Throws<InvalidOperationException>(() => root.Need<ImageView>("Icon")).Message);
    }

    [Fact]
    public void A_view_has_one_parent_at_a_time()
    {
        var (first, second) = (new View(_stage.Add("First")), new View(_stage.Add("Second")));
        var child = AddTo(first, "Child");
        second.AddView(child);
        // Adding a child that already has a parent changes nothing; it has to be removed from that
        // parent first.
        Assert.Same(first, child.GetParent());

        second.RemoveView(child);
        first.RemoveView(child);
        Assert.Null(child.GetParent());
        AddTo(second, "Other");
        // Index 0 puts the child before Other, which was added earlier.
        second.AddView(child, 0);
        Assert.Same(child, second.GetChildAt(0));
    }

    [Fact]
    public void Geometry_follows_the_rectangle()
    {
        var view = new View(_stage.Add("View", 100, 50));
        view.SetLeftTop(0, 0);
        // The position is that of the centre with y pointing up, so a 100 by 50 view in the corner
        // lies at (50, -25).
        Assert.Equal(new Vector2(50, -25), view.GetPosition());
        view.SetScale(2);
        Assert.Equal(new Vector3(2, 2, 1), view.GetScale());
        // Measure counts the scale in: 100 by 50 at scale 2 gives 200 by 100.
        Assert.Equal((200, 100), (view.Measure().Width, view.Measure().Height));

        view.SetScale(1);
        // The arguments span 0 to 1 on both axes. Width and height then count on top of that span,
        // so zero for both fills the whole 1080 by 1920 canvas.
        view.SetAnchor(0, 1, 0, 1);
        view.SetPosition(0, 0);
        view.SetWidth(0);
        view.SetHeight(0);
        Assert.Equal(new Rectangle(0, 0, 1080, 1920), view.GetScreenRect());
        view.SetScreenPosition(new(100, 200));
        Assert.Equal(new Vector3(100, 200, 0), view.GetGlobalPosition());
    }

    [Fact]
    public void Hidden_and_disabled_views_take_no_touches()
    {
        var view = new View(_stage.Add("View"));
        view.SetAlpha(0.5f);
        view.SetVisible(false);
        view.SetEnabled(false);
        var group = view.content.Get<CanvasGroup>()!;
        // Hiding sets the group's alpha to 0 and the object inactive, while the 0.5 set before is
        // remembered and returns with SetVisible(true).
        Assert.Equal((false, 0f), (view.IsActive(), group.Alpha));

        view.SetVisible(true);
        Assert.Equal((true, 0.5f, false), (view.IsVisible(), group.Alpha, group.BlocksPointers));
        view.SetEnabled(true);
        Assert.True(group.BlocksPointers);

        view.SetOnDragListener(static (_, _) => { });
        view.SetVisible(false);
        // With a drag listener the hidden view stays active and only stops blocking pointers.
        Assert.Equal((true, false), (view.IsActive(), group.BlocksPointers));
    }

    [Fact]
    public void Only_views_that_want_frames_get_them_and_all_hear_of_their_end()
    {
        var plain = new View(_stage.Add("Plain"));
        var lively = new Lively(_stage.Add("Lively"));
        Assert.Null(plain.content.Get<ViewUpdateComponent>());

        _stage.Step(2);
        lively.SetVisible(false);
        _stage.Step();
        // Lively counts the two visible frames but not the one in which it was hidden.
        Assert.Equal(2, lively.Frames);
        lively.SetVisible(true);
        lively.Destroy();
        _stage.Step();
        Assert.True(lively.HasEnded);
    }

    [Fact]
    public void A_destroyed_view_and_those_in_it_get_no_more_frames()
    {
        var (outer, inner) = (new Lively(_stage.Add("Outer")), new Lively(new SceneObject("Inner", rect: true)));
        outer.AddView(inner);
        // Destroyed before the first step, neither the outer view nor the one inside it may count
        // a frame.
        outer.Destroy();
        _stage.Step();
        Assert.Equal((0, 0), (outer.Frames, inner.Frames));
    }

    [Fact]
    public void A_view_on_an_overlay_canvas_knows_its_place_on_the_screen()
    {
        var view = new View(_stage.Add("View"));
        view.SetPosition(100, -200);
        // The offset counts from the canvas centre: 540 + 100 = 640 and 960 - 200 = 760.
        Assert.Equal(new Vector2(640, 760), view.GetScreenPosition());
    }

    private static View AddTo(View parent, string name)
    {
        var child = new View(new SceneObject(name, rect: true));
        parent.AddView(child);
        return child;
    }

    /// <summary>
    /// Overrides both callbacks so that tests can see whether frames and the end arrive.
    /// </summary>
    private sealed class Lively(SceneObject content) : View(content)
    {
        public int Frames { get; private set; }

        public bool HasEnded { get; private set; }

        protected override void onUpdate() => Frames++;

        protected override void onDestroy() => HasEnded = true;
    }
}
