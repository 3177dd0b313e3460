namespace Quorvel.Engine.Typesetting;

/// <summary>
/// The page that new texts take their glyphs from. A full page is left to the texts that show it, and goes with them.
/// </summary>
internal static class GlyphAtlas
{
    private static GlyphPage? _page;

    public static GlyphPage Page => _page ??= new();

    public static void TurnPage() => _page = null;

    public static void Reset() => _page = null;
}
