using System.Numerics;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine.Pages;

/// <summary>A web page as a list of blocks, from top to bottom.</summary>
internal sealed record Page(string Title, IReadOnlyList<PageBlock> Blocks);

/// <summary>Something that takes a strip of the page.</summary>
internal abstract record PageBlock
{
    /// <summary>How many lists and quotes it stands in.</summary>
    public int Indent { get; init; }
}

/// <summary>A text with the engine's tags.</summary>
/// <param name="Look">The element that says how it looks: h1, p, li, …</param>
/// <param name="Text">The text and the places of the links in it.</param>
internal sealed record TextBlock(string Look, LinkedText Text) : PageBlock
{
    /// <summary>What stands before the first line of a list item.</summary>
    public string Marker { get; init; } = "";

    public TextAlign Align { get; init; }
}

/// <summary>A picture, fetched from its address.</summary>
/// <param name="Address">The whole address.</param>
/// <param name="Size">Width and height as the page wants them, 0 where it says nothing.</param>
/// <param name="Instead">Stands in when there is no picture.</param>
internal sealed record PictureBlock(string Address, Vector2 Size, string Instead) : PageBlock
{
    /// <summary>Where a click on it leads; null for nowhere.</summary>
    public string? Link { get; init; }
}

/// <summary>Rows of cells.</summary>
internal sealed record TableBlock(IReadOnlyList<IReadOnlyList<TableCell>> Rows) : PageBlock;

/// <summary>A cell of a table; its look is td or th.</summary>
internal sealed record TableCell(string Look, LinkedText Text, TextAlign Align);

/// <summary>A line across the page.</summary>
internal sealed record LineBlock : PageBlock;

/// <summary>A text and what parts of it lead to.</summary>
internal sealed record LinkedText(string Text, IReadOnlyList<LinkRange> Links);

/// <summary>The characters of a link, from the first to before the end, and its target as the page wrote it.</summary>
internal readonly record struct LinkRange(int First, int End, string Target);
