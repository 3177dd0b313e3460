/*
 * Lines up the child rectangles from the container's top left corner, using their present sizes.
 * Layout first calls Measure, which adds up the content and lets the size modes set the container,
 * and then places each child. The setters only store their values, so RefreshLayout has to follow
 * for them to show.
 */
using System.Numerics;

namespace Quorvel.Game.Framework;

/// <summary>Puts its children in a row or a column, hidden ones included.</summary>
public class LinearLayout : ViewGroup
{
    public const int HORIZONTAL = 0;
    public const int VERTICAL = 1;

    private int orientation = HORIZONTAL;
    /// <summary>
    /// Counts in a row only; a column has no gaps.
    /// </summary>
    private int hMargin;

    public LinearLayout() : this(new SceneObject("LinearLayout", rect: true))
    {
    }

    public LinearLayout(SceneObject obj) : base(obj)
    {
    }

    public void SetOrientation(int orientation) => this.orientation = orientation;

    /// <summary>The gap between neighbours in a row.</summary>
    public void SetHorizontalMargin(int margin) => hMargin = margin;

    public void RefreshLayout() => Layout();

    /// <summary>Sizes the container by its size modes and returns the size of its content.</summary>
    public new Vector2 Measure()
    {
        var content = Vector2.Zero;
        foreach (var child in rect.Children)
        {
            var size = SizeOf(child);
            content = orientation == HORIZONTAL
                ? new(content.X + size.X, Math.Max(content.Y, size.Y))
                : new(Math.Max(content.X, size.X), content.Y + size.Y);
        }

        // Three children have two gaps; without the count check an empty row would get a negative
        // width.
        if (orientation == HORIZONTAL && rect.Children.Count > 0)
        {
            content.X += hMargin * (rect.Children.Count - 1);
        }

        ApplySizeModes(content.X, content.Y);
        return content;
    }

    protected override void Layout()
    {
        // Has to come first, as the size modes may change the width and height read next.
        Measure();
        var (x, y) = (-GetWidth() / 2, GetHeight() / 2);
        foreach (var child in rect.Children)
        {
            // Positions refer to centres: in a container 100 wide, a first child 40 wide goes to
            // -50 + 20 = -30.
            var size = SizeOf(child);
            ((RectTransform)child).AnchoredPosition = new(x + (size.X / 2), y - (size.Y / 2));
            if (orientation == HORIZONTAL)
            {
                x += size.X + hMargin;
            }
            else
            {
                y -= size.Y;
            }
        }
    }

    private static Vector2 SizeOf(Transform child) => child.Object.UseRect().SizeDelta;
}
