/*
 * Walks the parsed HTML tree and turns it into the flat list of blocks that a Page holds. Read
 * picks by element name between ReadBlock, ReadInline and special cases, and ReadInside leads from
 * there back to Read for the children. Text gathers in _text until EndText makes a TextBlock of
 * it, with the look, marker, alignment and indent that the fields hold at that moment. Table cells
 * get readers of their own.
 */
using System.Globalization;
using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using AngleSharp.Html.Parser;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine.Pages;

/// <summary>Reads HTML into blocks. Scripts are left out and never run; unknown elements show what they hold.</summary>
internal sealed class PageReader
{
    private readonly List<PageBlock> _blocks = [];
    private readonly InlineText _text = new();
    private readonly Uri _address;
    private readonly string _linkColour;
    private string _look = "p";
    private string _marker = "";
    private TextAlign _align;
    private int _indent;

    private PageReader(Uri address, string linkColour) => (_address, _linkColour) = (address, linkColour);

    /// <summary>Reads a page; links get a colour, written RRGGBB, where the page gives them none.</summary>
    public static Page Read(Stream html, Uri address, string linkColour)
    {
        using var document = new HtmlParser().ParseDocument(html);
        var reader = new PageReader(address, linkColour);
        if (document.Body is { } body)
        {
            reader.ReadInside(body);
            // Text after the last block element is still waiting here and would be lost.
            reader.EndText();
        }

        return new(document.Title ?? "", reader._blocks);
    }

    private void ReadInside(INode parent)
    {
        foreach (var node in parent.ChildNodes)
        {
            if (node is IText text)
            {
                _text.Add(text.Data, keepSpaces: _look == "pre");
            }
            else if (node is IElement element)
            {
                Read(element);
            }
        }
    }

    private void Read(IElement element)
    {
        switch (element.LocalName)
        {
            case "script" or "style" or "template" or "head" or "iframe" or "object":
                break;
            case "br":
                _text.Break();
                break;
            case "hr":
                Add(new LineBlock());
                break;
            case "img":
                AddPicture(element);
                break;
            case "table":
                Add(new TableBlock([.. ((IHtmlTableElement)element).Rows.Select(ReadRow)]));
                break;
            case "ul" or "ol" or "dd" or "blockquote":
                _indent++;
                ReadBlock(element);
                _indent--;
                break;
            case "li":
                // Text before the item must end first, or it would take the item's marker.
                EndText();
                _marker = MarkerOf(element);
                ReadBlock(element);
                // An item without text has not used its marker, and the next text must not get it.
                _marker = "";
                break;
            case "p" or "div" or "section" or "article" or "header" or "footer" or "main" or "nav" or "dl" or "dt" or "pre" or "figure"
                or "figcaption" or "h1" or "h2" or "h3" or "h4" or "h5" or "h6" or "address" or "center":
                ReadBlock(element);
                break;
            default:
                ReadInline(element);
                break;
        }
    }

    private void ReadBlock(IElement element)
    {
        EndText();
        var (look, align) = (_look, _align);
        // Elements without a look of their own keep the outer one: a p inside an li stays li.
        _look = element.LocalName switch
        {
            "h4" or "h5" or "h6" => "h3",
            "h1" or "h2" or "h3" or "li" or "dt" or "pre" => element.LocalName,
            _ => look,
        };
        _align = InlineStyle.Of(element).Align ?? (element.LocalName == "center" ? TextAlign.Middle : align);
        ReadInline(element);
        EndText();
        (_look, _align) = (look, align);
    }

    private void ReadInline(IElement element)
    {
        var (style, outerTarget, tags) = (InlineStyle.Of(element), _text.Target, 0);
        var target = element.LocalName == "a" ? element.GetAttribute("href") : null;
        // An a without href is no link and gets no link colour; a colour from the style goes
        // first.
        var colour = style.Colour ?? (target is null ? null : _linkColour);
        Open(style.IsBold, "b", "b");
        Open(colour is not null, "color", $"color=#{colour}");
        // Invariant, so that 8.25 pixels give size=16.5 and not 16,5 under some cultures.
        Open(style.Pixels is not null, "size", string.Create(CultureInfo.InvariantCulture, $"size={style.Pixels * PageBuilder.UnitsPerPixel}"));
        if (target is not null)
        {
            // Set after the tags open and put back before they close, so the link's range leaves
            // them out.
            _text.Target = target;
        }

        ReadInside(element);
        if (target is not null)
        {
            _text.Target = outerTarget;
        }

        // The count holds even when a paragraph ended inside the element, because Take closes the
        // open tags and opens them again for the next one.
        for (; tags > 0; tags--)
        {
            _text.Close();
        }

        void Open(bool isWanted, string name, string tag)
        {
            if (isWanted)
            {
                _text.Open(name, tag);
                tags++;
            }
        }
    }

    private void AddPicture(IElement element)
    {
        if (Uri.TryCreate(_address, element.GetAttribute("src"), out var source))
        {
            Add(new PictureBlock(source.AbsoluteUri, new(Pixels("width"), Pixels("height")), element.GetAttribute("alt") ?? "") { Link = _text.Target });
        }

        // 0 counts as not given: 50% and 100px do not parse, and -5 is clamped to it.
        float Pixels(string name) =>
            float.TryParse(element.GetAttribute(name), CultureInfo.InvariantCulture, out var pixels) ? Math.Clamp(pixels, 0, 4096) : 0;
    }

    private IReadOnlyList<TableCell> ReadRow(IHtmlTableRowElement row) => [.. row.Cells.Select(cell =>
    {
        // A separate reader keeps the cell's text apart from what waits outside. An empty cell
        // still gives an entry, so later cells keep their column.
        var reader = new PageReader(_address, _linkColour) { _look = cell.LocalName };
        reader.ReadInline(cell);
        return new TableCell(cell.LocalName, reader._text.Take() ?? new("", []), InlineStyle.Of(cell).Align ?? TextAlign.Start);
    })];

    private static string MarkerOf(IElement item)
    {
        if (item.ParentElement is not IHtmlOrderedListElement list)
        {
            return "•";
        }

        // An ol that starts at 3 has two li before its third one, which becomes "5.".
        var before = list.Children.TakeWhile(child => child != item).Count(static child => child.LocalName == "li");
        return $"{list.Start + before}.";
    }

    private void EndText()
    {
        // White space alone gives null, and the marker waits on: in an li that holds two p, the
        // first takes it and the second gets none.
        if (_text.Take() is { } text)
        {
            _blocks.Add(new TextBlock(_look, text) { Marker = _marker, Align = _align, Indent = _indent });
            _marker = "";
        }
    }

    private void Add(PageBlock block)
    {
        // Text read so far goes first, which keeps the blocks in page order.
        EndText();
        _blocks.Add(block with { Indent = _indent });
    }
}
