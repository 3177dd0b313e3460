namespace Quorvel.Tools.Art.Drawing;

/// <summary>A piece of a drawing. Pieces are put together with +, the later one lies above.</summary>
public abstract class Shape
{
    public static Shape operator +(Shape below, Shape above) => new Layers(below, above);

    /// <summary>Adds the piece in its colours.</summary>
    internal abstract void Draw(Sketch sketch);

    /// <summary>Adds only what the piece covers, for the dark contour around a figure.</summary>
    internal abstract void DrawContour(Sketch sketch);
}

/// <summary>Two pieces, one above the other.</summary>
internal sealed class Layers(Shape below, Shape above) : Shape
{
    internal override void Draw(Sketch sketch)
    {
        below.Draw(sketch);
        above.Draw(sketch);
    }

    internal override void DrawContour(Sketch sketch)
    {
        below.DrawContour(sketch);
        above.DrawContour(sketch);
    }
}

/// <summary>A cell of enamel between wires.</summary>
internal sealed class Cell(string path, Paint paint, bool lit, double wire) : Shape
{
    internal override void Draw(Sketch sketch) => sketch.Add(
        $"<path d='{path}' fill='url(#{sketch.Resolve(paint)}{(lit ? 'L' : 'R')})' stroke='url(#w)' stroke-width='{wire}' stroke-linejoin='round'/>");

    internal override void DrawContour(Sketch sketch) =>
        sketch.Add($"<path d='{path}' stroke-width='{wire + 6.4}'/>");
}

/// <summary>Anything drawn upon the enamel: strokes, spots, lights. It has no contour.</summary>
internal sealed class Mark(string svg) : Shape
{
    internal override void Draw(Sketch sketch) => sketch.Add(svg);

    internal override void DrawContour(Sketch sketch)
    {
    }
}

/// <summary>A piece moved, turned or scaled.</summary>
internal sealed class Placed(Shape piece, string transform) : Shape
{
    internal override void Draw(Sketch sketch) => Within(sketch, piece.Draw);

    internal override void DrawContour(Sketch sketch) => Within(sketch, piece.DrawContour);

    private void Within(Sketch sketch, Action<Sketch> draw)
    {
        sketch.Add($"<g transform='{transform}'>");
        draw(sketch);
        sketch.Add("</g>");
    }
}

/// <summary>Marks cut off by an outline, such as an eye by its lid.</summary>
internal sealed class Clipped(Shape piece, string path) : Shape
{
    internal override void Draw(Sketch sketch)
    {
        sketch.Add($"<g clip-path='url(#{sketch.Clip(path)})'>");
        piece.Draw(sketch);
        sketch.Add("</g>");
    }

    internal override void DrawContour(Sketch sketch)
    {
    }
}

/// <summary>A piece with a dark contour of its own, which lifts it from what lies behind.</summary>
internal sealed class Raised(Shape piece) : Shape
{
    internal override void Draw(Sketch sketch)
    {
        sketch.Add($"<g {Sketch.ContourInk}>");
        piece.DrawContour(sketch);
        sketch.Add("</g>");
        piece.Draw(sketch);
    }

    internal override void DrawContour(Sketch sketch) => piece.DrawContour(sketch);
}

/// <summary>A piece whose main, second and third colour change places.</summary>
internal sealed class Repainted(Shape piece, Paint[] order) : Shape
{
    internal override void Draw(Sketch sketch)
    {
        var outer = sketch.Order;
        sketch.Order = [.. order.Select(p => (int)p < 3 ? outer[(int)p] : p)];
        piece.Draw(sketch);
        sketch.Order = outer;
    }

    internal override void DrawContour(Sketch sketch) => piece.DrawContour(sketch);
}

/// <summary>A piece with a mood of its own, whatever that of the figure.</summary>
internal sealed class Moody(Shape piece, Mood mood) : Shape
{
    internal override void Draw(Sketch sketch) => Within(sketch, piece.Draw);

    internal override void DrawContour(Sketch sketch) => Within(sketch, piece.DrawContour);

    private void Within(Sketch sketch, Action<Sketch> draw)
    {
        var outer = sketch.Mood;
        sketch.Mood = mood;
        draw(sketch);
        sketch.Mood = outer;
    }
}

/// <summary>A piece that depends on the card it is drawn for: its suit, its mood.</summary>
internal sealed class Depending(Func<Sketch, Shape> make) : Shape
{
    internal override void Draw(Sketch sketch) => make(sketch).Draw(sketch);

    internal override void DrawContour(Sketch sketch) => make(sketch).DrawContour(sketch);
}
