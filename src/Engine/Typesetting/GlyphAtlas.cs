namespace Quorvel.Engine.Typesetting;

/// <summary>The page that new texts take their glyphs from. When it is full, the texts that are shown move to the next one.</summary>
internal static class GlyphAtlas
{
    /// <summary>A page that fills faster may not hold all that is shown, and the texts would move for ever.</summary>
    private const int ShortestLifeInFrames = 30;

    private static GlyphPage? _page;
    private static long _begun;
    private static bool _isMoveDue;

    public static GlyphPage Page => _page ??= new();

    /// <summary>Tells a page from those before it without keeping it in memory.</summary>
    public static int PageNumber { get; private set; }

    public static void TurnPage()
    {
        // Nobody would take in what is still being painted for the old page.
        Page.Texture.PaintAside(inHaste: false);
        Page.Texture.IsRetired = true;
        _isMoveDue = Clock.Frame - _begun >= ShortestLifeInFrames;
        _page = null;
        PageNumber++;
        _begun = Clock.Frame;
    }

    /// <summary>True once when the texts are to move.</summary>
    public static bool TakeMove()
    {
        (var isDue, _isMoveDue) = (_isMoveDue, false);
        return isDue;
    }

    public static void Reset()
    {
        _page = null;
        PageNumber = 0;
        _begun = 0;
        _isMoveDue = false;
    }
}
