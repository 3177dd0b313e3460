namespace Quorvel.Engine.Typesetting;

/// <summary>
/// The page that new texts take their glyphs from. A full page goes when the last text that shows it is hidden or changed.
/// </summary>
internal static class GlyphAtlas
{
    private static GlyphPage? _page;

    public static GlyphPage Page => _page ??= new();

    /// <summary>Tells a page from those before it without keeping it in memory.</summary>
    public static int PageNumber { get; private set; }

    public static void TurnPage() => (_page, PageNumber) = (null, PageNumber + 1);

    public static void Reset() => (_page, PageNumber) = (null, 0);
}
