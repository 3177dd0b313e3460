/*
 * Turns a read page into scene objects under one content rectangle and reports how high they
 * stack. Build walks the blocks and moves _top down by the gaps and by the heights that the block
 * methods return, while these read _top as the upper edge of what they make. Objects are copies of
 * the viewer's Looks or plain ones, and Place sets most of them from the upper left corner. A
 * builder serves one Build, since _top is not set back, and the content needs its width before the
 * constructor reads it.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine.Pages;

/// <summary>Lays the blocks of a page out as UI objects, from the top down.</summary>
internal sealed class PageBuilder(PageViewer viewer, RectTransform content, IReadOnlyDictionary<string, Texture> pictures)
{
    /// <summary>Pages count in pixels of a phone's browser, whose letters are 16 high.</summary>
    public const float UnitsPerPixel = 2;

    private const float IndentWidth = 44;
    private const float LinkLine = 2;

    /// <summary>
    /// Counted on both sides, so a cell is 36 wider and 28 higher than its text.
    /// </summary>
    private static readonly Vector2 CellPadding = new(18, 14);

    private readonly float _width = content.Size.X;
    private float _top;
    private float _gap;

    /// <summary>Builds everything and returns the height.</summary>
    public float Build(Page page)
    {
        foreach (var block in page.Blocks)
        {
            var (before, after) = GapsOf(block);
            // Neighbouring gaps overlap instead of adding up: an h1 (24 after) before an h2 (40
            // before) leaves 40, not 64. At height 0 there is no gap.
            _top += _top > 0 ? Math.Max(_gap, before) : 0;
            _gap = after;
            var left = block.Indent * IndentWidth;
            _top += block switch
            {
                TextBlock text => Add(text, left),
                PictureBlock picture => Add(picture, left),
                TableBlock table => Add(table, left),
                _ => AddLine(left),
            };
        }

        return _top;
    }

    private static (float Before, float After) GapsOf(PageBlock block) => block switch
    {
        TextBlock { Look: "h1" } => (0, 24),
        TextBlock { Look: "h2" } => (40, 16),
        TextBlock { Look: "h3" } => (30, 12),
        TextBlock { Look: "li" } => (0, 12),
        TextBlock { Look: "dt" } => (20, 6),
        _ => (22, 22),
    };

    private float Add(TextBlock block, float left)
    {
        if (viewer.Looks?.Transform.FindPath($"{block.Look}-back") is RectTransform band)
        {
            return AddOnBand(block, band, left);
        }

        if (block.Marker.Length > 0)
        {
            // The marker stands in the indent: with indent 1 the text begins at 44 and the marker
            // fills 0 to 34. Its height does not count.
            var marker = AddText(block.Look, new(block.Marker, []), new(left - IndentWidth, _top), IndentWidth - 10);
            marker.Align = TextAlign.End;
        }

        var text = AddText(block.Look, block.Text, new(left, _top), _width - left);
        // Start leaves the alignment of the look as it is. This comes before AddLinks, which asks
        // the text where its letters lie.
        text.Align = block.Align == TextAlign.Start ? text.Align : block.Align;
        AddLinks(text, block.Text.Links);
        return text.Rect.Size.Y;
    }

    /// <summary>The band keeps its height, and the text the margins of its look.</summary>
    private float AddOnBand(TextBlock block, RectTransform look, float left)
    {
        var band = Place(look.Object.Copy(content), content, new(left, _top), new(_width - left, look.SizeDelta.Y)).UseRect();
        // This copy skips Place, which would overwrite the anchors and offsets that make its
        // margins. Without such a look the band stays empty but keeps its height.
        if (viewer.Looks!.Transform.FindPath(block.Look)?.Object.Copy(band).Get<TextGraphic>() is { } text)
        {
            text.Text = block.Text.Text;
            AddLinks(text, block.Text.Links);
        }

        return band.Size.Y;
    }

    private float Add(PictureBlock block, float left)
    {
        // Pictures that could not be fetched or decoded are missing here; their text stands in, or
        // nothing with height 0.
        if (!pictures.TryGetValue(block.Address, out var picture))
        {
            return block.Instead.Length > 0 ? AddText("p", new(block.Instead, []), new(left, _top), _width - left).Rect.Size.Y : 0;
        }

        var own = new Vector2(picture.Width, picture.Height);
        // With one side given, the other follows the picture's proportions: 400 by 200 with a
        // width of 100 becomes 100 by 50.
        var wanted = block.Size switch
        {
            { X: > 0, Y: > 0 } => block.Size,
            { X: > 0 } => own * block.Size.X / own.X,
            { Y: > 0 } => own * block.Size.Y / own.Y,
            _ => own,
        };
        // Doubled to units unless that is wider than the room: with 700 free, 100 by 50 becomes
        // 200 by 100, but a width of 500 grows only by 1.4 to 700.
        var size = wanted * Math.Min(UnitsPerPixel, (_width - left) / wanted.X);
        var image = Place(new SceneObject("Picture", rect: true), content, new(left, _top), size).Add<RawImageGraphic>();
        image.Texture = picture;
        if (block.Link is { } link)
        {
            AddButton(image.Object, link);
        }

        return size.Y;
    }

    private float Add(TableBlock table, float left)
    {
        var start = _top;
        // The column widths come from measuring the texts, so these are made first. ToArray makes
        // them once; a lazy query would create new objects on each pass.
        var texts = table.Rows.Select(row => row.Select(cell => AddText(cell.Look, cell.Text, default, 0)).ToArray()).ToArray();
        var columns = texts.Select(static row => row.Length).DefaultIfEmpty().Max();
        var wanted = Enumerable.Range(0, columns).Select(column => texts.Max(row =>
            row.Length > column ? row[column].Measure().X + (2 * CellPadding.X) : 0)).ToArray();
        var widths = FitColumns(wanted, _width - left);
        for (var row = 0; row < texts.Length; row++)
        {
            var height = texts[row].Select((text, column) => text.Measure(widths[column] - (2 * CellPadding.X)).Y).DefaultIfEmpty().Max()
                + (2 * CellPadding.Y);
            var x = left;
            for (var column = 0; column < texts[row].Length; column++)
            {
                var (text, cell, width) = (texts[row][column], table.Rows[row][column], widths[column]);
                AddLook($"{cell.Look}-back", new(x, _top), new(width, height));
                // The background was added after the text, so the text moves past it to the end of
                // the children.
                text.Rect.SiblingIndex = content.Children.Count - 1;
                Place(text.Object, content, new Vector2(x, _top) + CellPadding, new Vector2(width, height) - (2 * CellPadding));
                (text.Align, text.VerticalAlign) = (cell.Align, TextAlign.Middle);
                AddLinks(text, cell.Text.Links);
                x += width;
            }

            _top += height;
        }

        (var end, _top) = (_top, start);
        return end - start;
    }

    /// <summary>Narrow columns get what they want, the others share the rest evenly; what is left over goes to all.</summary>
    private static float[] FitColumns(float[] wanted, float room)
    {
        var (widths, left, open) = (new float[wanted.Length], room, wanted.Length);
        // Going from narrow to wide passes on what a column does not use. Wanted 100, 300 and 400
        // in 600: the first takes 100 of its share of 200, then the others get 250 each.
        foreach (var column in Enumerable.Range(0, wanted.Length).OrderBy(column => wanted[column]))
        {
            widths[column] = Math.Min(wanted[column], left / open--);
            left -= widths[column];
        }

        // Spare room is shared in proportion: 100 and 200 in 600 use 300 and become 200 and 400.
        // The 1 avoids dividing by zero when nothing is wanted.
        return [.. widths.Select(width => width * room / Math.Max(room - left, 1))];
    }

    private float AddLine(float left)
    {
        var height = viewer.Looks?.Transform.FindPath("hr") is RectTransform look ? look.SizeDelta.Y : 0;
        AddLook("hr", new(left, _top), new(_width - left, height));
        return height;
    }

    private TextGraphic AddText(string look, LinkedText source, Vector2 place, float width)
    {
        var text = AddLook(look, place, default)?.Get<TextGraphic>() ?? AddPlain(look, place);
        (text.Tags, text.Text) = (true, source.Text);
        Place(text.Object, content, place, new(width, text.Measure(width).Y));
        return text;
    }

    private TextGraphic AddPlain(string look, Vector2 place)
    {
        var text = Place(new SceneObject(look, rect: true), content, place, default).Add<TextGraphic>();
        text.Size = look switch { "h1" => 46, "h2" => 40, "h3" => 36, _ => 32 };
        text.Colour = Colour.Black;
        return text;
    }

    /// <summary>A copy of the object that shows how an element looks; null when there is none.</summary>
    private SceneObject? AddLook(string name, Vector2 place, Vector2 size) =>
        viewer.Looks?.Transform.FindPath(name) is { } look ? Place(look.Object.Copy(content), content, place, size) : null;

    private void AddLinks(TextGraphic text, IReadOnlyList<LinkRange> links)
    {
        foreach (var link in links)
        {
            // A link can have several areas, as when it wraps; each gets its own button and line.
            foreach (var area in text.AreasOf(link.First, link.End))
            {
                // Areas count upwards and Place downwards: a Max.Y of -40 becomes 40.
                var place = new Vector2(area.X, -area.Max.Y);
                var target = Place(new SceneObject("Link", rect: true), text.Rect, place, area.Size);
                target.Add<ImageGraphic>().Colour = Colour.Clear;
                AddButton(target, link.Target);
                var line = Place(new SceneObject("Line", rect: true), text.Rect, place + new Vector2(0, area.Height), new(area.Width, LinkLine));
                line.Add<ImageGraphic>().Colour = viewer.LinkColour;
            }
        }
    }

    private void AddButton(SceneObject item, string target) => item.Add<ButtonControl>().Clicked = () => viewer.Follow(target);

    /// <summary>Puts an object at a distance from the upper left corner of another one.</summary>
    private static SceneObject Place(SceneObject item, RectTransform parent, Vector2 place, Vector2 size)
    {
        var rect = item.UseRect();
        item.Layer = parent.Object.Layer;
        rect.SetParent(parent, false);
        // With both anchors in one point, SizeDelta is the size itself; with the pivot there too,
        // the position is that of the upper left corner.
        rect.AnchorMin = new(0, 1);
        rect.AnchorMax = new(0, 1);
        rect.Pivot = new(0, 1);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(place.X, -place.Y), size);
        return item;
    }
}
