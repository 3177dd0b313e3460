/*
 * Reads and writes the view's place, turn, size and anchors through rect, keeping no copy of its
 * own. Setters for one axis read the whole value, replace one part and write it back. The screen
 * methods first look for a canvas above the view, then let a camera, if there is one, convert
 * between world and screen. On a view without an object rect throws, but GetScreenRect finds no
 * canvas there and returns an empty rectangle.
 */
using System.Numerics;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

public partial class View
{
    public void SetPosition(float x, float y) => SetPosition(new Vector2(x, y));

    public void SetPosition(Vector2 position) => rect.AnchoredPosition = position;

    public Vector2 GetPosition() => rect.AnchoredPosition;

    public float GetPosX() => rect.AnchoredPosition.X;

    public float GetPosY() => rect.AnchoredPosition.Y;

    public void SetPosX(float x) => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };

    public void SetPosY(float y) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };

    /// <summary>
    /// Writes LocalPosition, not the AnchoredPosition behind SetPosition, so read it back with
    /// GetPosition3D.
    /// </summary>
    public void SetPosition3D(Vector3 position) => rect.LocalPosition = position;

    public Vector3 GetPosition3D() => rect.LocalPosition;

    public void SetGlobalPosition(Vector3 position) => rect.Position = position;

    public Vector3 GetGlobalPosition() => rect.Position;

    public void SetScale(float scale) => SetScale(scale, scale, 1);

    public void SetScale(float x, float y, float z) => SetScale(new Vector3(x, y, z));

    public void SetScale(Vector3 scale) => rect.LocalScale = scale;

    public Vector3 GetScale() => rect.LocalScale;

    [Vocabulary]
    public void SetScaleX(float scale) => rect.LocalScale = rect.LocalScale with { X = scale };

    public void SetRotation(float x, float y, float z) => SetRotation(new Vector3(x, y, z));

    public void SetRotation(Vector3 degrees) => rect.LocalEuler = degrees;

    [Vocabulary]
    public Vector3 GetRotation() => rect.LocalEuler;

    public void SetRotationX(float degrees) => rect.LocalEuler = rect.LocalEuler with { X = degrees };

    public void SetRotationY(float degrees) => rect.LocalEuler = rect.LocalEuler with { Y = degrees };

    public void SetRotationZ(float degrees) => rect.LocalEuler = rect.LocalEuler with { Z = degrees };

    [Vocabulary]
    public float GetRotationX() => rect.LocalEuler.X;

    public float GetRotationY() => rect.LocalEuler.Y;

    public float GetRotationZ() => rect.LocalEuler.Z;

    [Vocabulary]
    public void SetGlobalRotation(float x, float y, float z) => SetGlobalRotation(new Vector3(x, y, z));

    public void SetGlobalRotation(Vector3 degrees) => rect.Euler = degrees;

    public void SetGlobalRotation(Quaternion rotation) => rect.Rotation = rotation;

    [Vocabulary]
    public Vector3 GetGlobalRotation() => rect.Euler;

    /// <summary>
    /// Writes SizeDelta, whereas GetWidth reads Size, so do not count on reading back the number
    /// set here.
    /// </summary>
    public void SetWidth(float width) => rect.SizeDelta = rect.SizeDelta with { X = width };

    public void SetHeight(float height) => rect.SizeDelta = rect.SizeDelta with { Y = height };

    public float GetWidth() => rect.Size.X;

    public float GetHeight() => rect.Size.Y;

    /// <summary>Places the rectangle's top left corner.</summary>
    public void SetLeftTop(float left, float top)
    {
        var (size, pivot) = (rect.Size, rect.Pivot);
        // Goes from the corner to the pivot: right by the share of the width left of it, down by
        // the share of the height above it. Size 100 by 50, pivot (0.5, 0.5), left 10 and top 20
        // give (60, -5).
        SetPosition(left + (size.X * pivot.X), top - (size.Y * (1 - pivot.Y)));
    }

    public void SetPivot(float x, float y) => rect.Pivot = new(x, y);

    public Vector2 GetPivot() => rect.Pivot;

    public void SetAnchor(float minX, float maxX, float minY, float maxY)
    {
        // The parameters are paired by axis, these calls by corner: SetAnchor(0, 1, 0.5, 0.5)
        // gives the minimum (0, 0.5) and the maximum (1, 0.5).
        SetAnchorMin(minX, minY);
        SetAnchorMax(maxX, maxY);
    }

    public void SetAnchorMin(float x, float y) => rect.AnchorMin = new(x, y);

    public void SetAnchorMax(float x, float y) => rect.AnchorMax = new(x, y);

    [Vocabulary]
    public float GetAnchorLeft() => rect.AnchorMin.X;

    /// <summary>
    /// The top is the maximum because y grows upward here.
    /// </summary>
    [Vocabulary]
    public float GetAnchorTop() => rect.AnchorMax.Y;

    /// <summary>The rectangle with its size as scaled.</summary>
    public virtual Rectangle Measure()
    {
        var (own, scale) = (rect.Rect, rect.LocalScale);
        // X and Y stay unscaled; 200 by 100 at scale 0.5 becomes 100 by 50.
        return own with { Width = own.Width * scale.X, Height = own.Height * scale.Y };
    }

    /// <summary>The rectangle in local coordinates; its position is the top left corner.</summary>
    public Rectangle GetRect()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetLocalCorners(corners);
        return FromTopLeft(corners[1], corners[3]);
    }

    /// <summary>The rectangle in the world; its position is the top left corner.</summary>
    [Vocabulary]
    public Rectangle GetWorldRect()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        return FromTopLeft(corners[1], corners[3]);
    }

    /// <summary>The rectangle on the screen, measured from the screen's top left corner with y growing downward.</summary>
    public Rectangle GetScreenRect()
    {
        if (FindInParents<UiCanvas>() is not { } canvas)
        {
            return default;
        }

        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var (topLeft, bottomRight) = (corners[1], corners[3]);
        if (CameraOf(canvas) is { } camera)
        {
            (topLeft, bottomRight) = (camera.ToScreenPoint(topLeft), camera.ToScreenPoint(bottomRight));
        }

        // Turns y over against the display height. With a height of 1080, screen corners (100,
        // 980) and (300, 880) give x 100, y 100, width 200 and height 100.
        return new(topLeft.X, Display.Height - topLeft.Y, bottomRight.X - topLeft.X, topLeft.Y - bottomRight.Y);
    }

    /// <summary>The place on the screen as a camera sees it, y growing upward; the canvas's own camera without one.</summary>
    public Vector2 GetScreenPosition(WorldCamera? camera = null)
    {
        var canvas = FindInParents<UiCanvas>();
        if (camera is null && canvas is null)
        {
            return Vector2.Zero;
        }

        // What lies on an overlay canvas is seen by no camera: its place in the world is its place on the screen.
        var seenBy = canvas?.RootCanvas.Mode == CanvasMode.Overlay ? null : camera ?? canvas?.RootCanvas.Camera;
        // Without a camera the world position is taken as it stands, which also covers a canvas
        // that is no overlay but has no camera set.
        var point = seenBy?.ToScreenPoint(rect.Position) ?? rect.Position;
        return new(point.X, point.Y);
    }

    /// <summary>Moves the view to a point of the screen.</summary>
    public void SetScreenPosition(Vector2 point)
    {
        var canvas = FindInParents<UiCanvas>()
            ?? throw new InvalidOperationException($"{this} lies on no canvas.");
        if (CameraOf(canvas) is not { } camera)
        {
            // The point itself becomes the world position, with y growing upward as in
            // GetScreenPosition, not downward as in GetScreenRect.
            rect.Position = new(point, 0);
        }
        else if (ScreenPlane.ToWorld(canvas.Transform, point, camera) is { } hit)
        {
            // Without a hit the view stays where it was and the caller is not told.
            rect.Position = hit;
        }
    }

    /// <summary>
    /// Null tells the callers to treat world coordinates as screen coordinates. Mode and camera
    /// come from the root canvas, so a nested canvas follows its root.
    /// </summary>
    private static WorldCamera? CameraOf(UiCanvas canvas)
    {
        var root = canvas.RootCanvas;
        return root.Mode == CanvasMode.Overlay ? null : root.Camera;
    }

    /// <summary>
    /// Height is top minus bottom because y grows upward: (-50, 25) and (50, -25) give width 100
    /// and height 50.
    /// </summary>
    private static Rectangle FromTopLeft(Vector3 topLeft, Vector3 bottomRight) =>
        new(topLeft.X, topLeft.Y, bottomRight.X - topLeft.X, topLeft.Y - bottomRight.Y);
}
