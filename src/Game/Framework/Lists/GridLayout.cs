namespace Quorvel.Game.Framework;

/// <summary>Puts its children in rows of equal length, hidden ones included.</summary>
public class GridLayout : ViewGroup
{
    private int colNum;
    private int gMargin;

    public GridLayout() : this(new SceneObject("GridLayout", rect: true)) => colNum = 1;

    public GridLayout(SceneObject obj) : base(obj)
    {
    }

    public void SetColumnNum(int num) => colNum = num;

    [Vocabulary]
    public int GetColumnNum() => colNum;

    /// <summary>The gap between columns and between rows.</summary>
    public void SetGridMargin(int margin) => gMargin = margin;

    /// <summary>Sizes the container by its size modes and returns its place with the size of its content.</summary>
    public override Rectangle Measure()
    {
        var (width, height) = Walk(null);
        ApplySizeModes(width, height);
        return new(GetPosX(), GetPosY(), width, height);
    }

    protected override void Layout()
    {
        var content = Measure();
        Walk((child, x, y, size) =>
            child.SetPosition(x - (content.Width / 2) + (size.Width / 2), (content.Height / 2) - y - (size.Height / 2)));
    }

    /// <summary>Visits the children with their places from the top left and returns the size of them all.</summary>
    private (float Width, float Height) Walk(Action<View, float, float, Rectangle>? visit)
    {
        float x = 0, y = 0, rowHeight = 0, width = 0, height = 0;
        for (var i = 0; i < GetChildCount(); i++)
        {
            var child = GetChildAt(i);
            var size = child.Measure();
            visit?.Invoke(child, x, y, size);
            rowHeight = Math.Max(rowHeight, size.Height);
            height = y + rowHeight;
            var isRowEnd = (i + 1) % Math.Max(colNum, 1) == 0;
            x += isRowEnd ? size.Width : size.Width + gMargin;
            width = Math.Max(width, x);
            if (isRowEnd)
            {
                x = 0;
                y = height + gMargin;
                rowHeight = 0;
            }
        }

        return (width, height);
    }
}
