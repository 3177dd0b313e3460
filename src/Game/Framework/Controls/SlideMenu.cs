/*
 * Slides the menu between two places, startPos just outside its side and endPos just inside, and
 * measures the way as a ratio from 0 to 1. SetGravity works out these places and has to run again
 * when the view changes, which onUpdate sees to. Drags pass through the gesture detector to
 * MoveMenu, releases go to Settle and swipes to Swipe; the latter two end in Open or Close, which
 * start a tween of the ratio. Both forms of MoveMenu finish in ShowRatio, which stores the ratio
 * and updates the menu's visibility and the blind.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>
/// A drawer: the part "Menu" slides in from one side over a blind. It follows drags on itself, on the blind and on a strip
/// along its side.
/// </summary>
public class SlideMenu : View
{
    /// <summary>How thick the strip is, in inches.</summary>
    public const float EDGE_WIDTH = 0.15748031f;

    public const int GRAVITY_LEFT = 1;
    public const int GRAVITY_RIGHT = 2;
    public const int GRAVITY_TOP = 3;
    public const int GRAVITY_BOTTOM = 4;

    public const int GESTURE_DISABLE = 0;
    public const int GESTURE_OPEN = 1;
    public const int GESTURE_CLOSE = 2;
    public const int GESTURE_ENABLE = 3;

    private const float BlindAlpha = 0.75f;
    private const float SlideSeconds = 0.3f;
    private const float AlmostNothing = 1e-4f;

    private readonly View menu;
    private readonly View edge;
    private readonly ImageView back;
    private readonly GestureDetector gesture = new();
    private int gestureMode = GESTURE_ENABLE;
    private int tweenId;
    private int gravity;
    /// <summary>
    /// The ratio shown last; SetGravity brings the menu back to it after the places have changed.
    /// </summary>
    private float ratio;
    private Vector2 startPos;
    private Vector2 endPos;

    public SlideMenu(SceneObject obj) : base(obj)
    {
        menu = Need<View>("Menu");
        edge = AddPart(new View(new SceneObject("_SlideMenuEdge", rect: true)));
        edge.content.Add<CanvasCollier>();
        // AddPart inserts at index 0, so the blind, added last, lies behind both the strip and the
        // menu.
        back = AddPart(new ImageView());
        back.SetName("_SlideMenuBack");
        back.SetColor(Colour.Black);
        back.SetOnClickListener(_ => Close());
        Listen(menu);
        // The gesture reports pixels while the layout counts in canvas units: at a scale factor of
        // 1.5, a drag of 30 pixels moves the menu by 20.
        gesture.SetOnScrollListener((_, distanceX, distanceY) => MoveMenu(distanceX / PixelsPerUnit, distanceY / PixelsPerUnit));
        gesture.SetOnSwipeListener((_, velocityX, velocityY) => Swipe(new(velocityX, velocityY)));
        SetGravity(GRAVITY_LEFT);
        MoveMenu(0);
    }

    public SlideMenu(string path) : this(Inflate(path))
    {
    }

    private float PixelsPerUnit => FindInParents<UiCanvas>()?.RootCanvas.ScaleFactor ?? 1;

    private bool IsSideways => gravity is GRAVITY_LEFT or GRAVITY_RIGHT;

    /// <summary>Points from the menu's side into the view.</summary>
    private Vector2 Inward => gravity switch
    {
        GRAVITY_LEFT => Vector2.UnitX,
        GRAVITY_RIGHT => -Vector2.UnitX,
        GRAVITY_TOP => -Vector2.UnitY,
        GRAVITY_BOTTOM => Vector2.UnitY,
        _ => Vector2.Zero,
    };

    /// <summary>Sets the side from which the menu slides in.</summary>
    public void SetGravity(int gravity)
    {
        this.gravity = gravity;
        if (Inward != Vector2.Zero)
        {
            // A menu 400 wide on the left gets x = -200 and x = 200, counted from the side to
            // which AnchorToSide ties it next.
            var half = new Vector2(menu.GetWidth(), menu.GetHeight()) / 2;
            (startPos, endPos) = (-Inward * half, Inward * half);
            AnchorToSide(menu.GetTransform());
            PlaceEdge();
        }

        MoveMenu(ratio);
    }

    [Vocabulary]
    public int GetGravity() => gravity;

    /// <summary>Sets which gestures work, as a sum of <see cref="GESTURE_OPEN"/> and <see cref="GESTURE_CLOSE"/>.</summary>
    public void SetEnableGesture(int mode)
    {
        gestureMode = mode;
        // The strip serves opening only; the blind takes its share of the mode from gestureMode in
        // ShowRatio.
        edge.SetEnabled((mode & GESTURE_OPEN) != 0);
        if ((mode & GESTURE_CLOSE) != 0)
        {
            ListenToDrags(menu);
        }
        else
        {
            menu.SetOnDragListener(null);
        }
    }

    public virtual void Open() => SlideTo(1);

    public virtual void Close() => SlideTo(0);

    /// <summary>How far the menu is open, 0 to 1.</summary>
    public float OpenRatio() => gravity switch
    {
        GRAVITY_LEFT or GRAVITY_RIGHT => (menu.GetPosX() - startPos.X) / (endPos.X - startPos.X),
        GRAVITY_TOP or GRAVITY_BOTTOM => (menu.GetPosY() - startPos.Y) / (endPos.Y - startPos.Y),
        _ => 0,
    };

    public bool IsOpen() => OpenRatio().SafeEquals(1, AlmostNothing);

    public bool IsClose() => OpenRatio().SafeEquals(0, AlmostNothing);

    public void ShowBlind(bool show) => back.SetAlpha(show ? 1 : 0);

    public void MoveMenu(float ratio)
    {
        menu.SetPosition(Vector2.Lerp(startPos, endPos, ratio));
        ShowRatio(ratio);
    }

    /// <summary>Moves the menu along its way, no farther than its ends.</summary>
    public void MoveMenu(float moveX, float moveY)
    {
        // Abs(Inward) is 1 along the menu's way and 0 across it, so a slanting drag of (20, 7)
        // moves a left menu by (20, 0).
        var place = menu.GetPosition() + (new Vector2(moveX, moveY) * Vector2.Abs(Inward));
        menu.SetPosition(Vector2.Clamp(place, Vector2.Min(startPos, endPos), Vector2.Max(startPos, endPos)));
        ShowRatio(OpenRatio());
    }

    protected override void onUpdate()
    {
        if (rect.HasChanged)
        {
            // A running tween drives the ratio and not a position, so a slide under way simply
            // goes on between the new places.
            SetGravity(gravity);
            rect.HasChanged = false;
        }
    }

    /// <summary>
    /// Keeps a running slide from moving parts that are gone.
    /// </summary>
    protected override void onDestroy() => Tweens.Cancel(tweenId);

    private T AddPart<T>(T part) where T : View
    {
        part.GetTransform().Stretch();
        Listen(part);
        AddView(part, 0);
        return part;
    }

    private void Listen(View part)
    {
        part.SetOnTouchListener((_, ev) =>
        {
            if (ev.GetAction() == TouchEvent.ACTION_UP)
            {
                Settle();
            }
        });
        ListenToDrags(part);
    }

    private void ListenToDrags(View part) => part.SetOnDragListener((_, ev) =>
    {
        // A drag that began on one of the menu's buttons brings it no release.
        if (ev.GetAction() == _DragEvent.ACTION_DRAG_END && !ev.isCanceled)
        {
            Settle();
        }

        // Comes after Settle, so that a swipe recognised in this same event replaces the slide
        // that Settle has just started.
        gesture.onDragEvent(ev);
    });

    /// <summary>Slides on to the nearer end.</summary>
    private void Settle()
    {
        if (OpenRatio() < 0.5f)
        {
            Close();
        }
        else
        {
            Open();
        }
    }

    private void Swipe(Vector2 velocity)
    {
        var (along, across) = IsSideways ? (velocity.X, velocity.Y) : (velocity.Y, velocity.X);
        // A swipe that goes more across the menu's way than along it is ignored, and the choice
        // made by Settle stands.
        if (Math.Abs(along) < Math.Abs(across))
        {
            return;
        }

        // On a right menu Inward is (-1, 0), so a velocity of (-300, 50) gives 300 and opens it.
        if (Vector2.Dot(velocity, Inward) > 0)
        {
            Open();
        }
        else
        {
            Close();
        }
    }

    private void SlideTo(float end)
    {
        // Only one slide may drive the menu at a time. The new one starts from the present ratio,
        // so turning round halfway makes no jump.
        Tweens.Cancel(tweenId);
        tweenId = Tweens.Value(this, OpenRatio(), end, SlideSeconds, MoveMenu).Ease(Easing.OutQuart).InRealTime().Id;
    }

    private void ShowRatio(float ratio)
    {
        this.ratio = ratio;
        // At 0 the menu and the blind are both hidden, which leaves the strip as the part where a
        // drag can begin.
        var isVisible = !ratio.SafeEquals(0, AlmostNothing);
        menu.SetVisible(isVisible);
        back.SetVisible(isVisible);
        if (isVisible)
        {
            // The blind darkens with the way covered: half open gives 0.5 * 0.75 = 0.375.
            back.SetColorAlpha(ratio * BlindAlpha);
            back.SetEnabled((gestureMode & GESTURE_CLOSE) != 0);
        }
    }

    /// <summary>Ties a part to the menu's side, whatever its layout says, and keeps its size.</summary>
    private void AnchorToSide(RectTransform part)
    {
        // Has to be read before the anchors change, because the size of a stretched part depends
        // on them.
        var size = part.Size;
        // Turns the direction into an anchor: 0 for left and bottom, 1 for right and top.
        var side = (Vector2.One - Inward) / 2;
        if (IsSideways)
        {
            part.AnchorMin = part.AnchorMin with { X = side.X };
            part.AnchorMax = part.AnchorMax with { X = side.X };
            part.SizeDelta = part.SizeDelta with { X = size.X };
        }
        else
        {
            part.AnchorMin = part.AnchorMin with { Y = side.Y };
            part.AnchorMax = part.AnchorMax with { Y = side.Y };
            part.SizeDelta = part.SizeDelta with { Y = size.Y };
        }
    }

    private void PlaceEdge()
    {
        // Goes from inches to pixels to canvas units: at 160 dpi and a scale factor of 2 that is
        // about 25.2 pixels, or 12.6 units.
        var thickness = EDGE_WIDTH * Display.Dpi / PixelsPerUnit;
        var strip = edge.GetTransform();
        // Undoes the anchoring for the previous side, so that the strip spans the full length of
        // the new one.
        strip.Stretch();
        AnchorToSide(strip);
        if (IsSideways)
        {
            edge.SetWidth(thickness);
        }
        else
        {
            edge.SetHeight(thickness);
        }

        // Half the thickness inward puts the whole strip inside the view instead of half of it.
        edge.SetPosition(Inward * thickness / 2);
    }
}
