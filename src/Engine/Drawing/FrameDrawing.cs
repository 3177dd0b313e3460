using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Drawing;

/// <summary>What the last frame shows: passes in the order in which they are drawn. The window renders them.</summary>
public static class FrameDrawing
{
    /// <summary>Work that no frame waits for begins this much later: by then the frame that asked for it has left the processor.</summary>
    public static readonly TimeSpan AfterTheFrame = TimeSpan.FromMilliseconds(12);

    private static readonly List<DrawPass> AllPasses = [];
    private static readonly List<DrawPass> Once = [];
    private static int _scrollsUntil = -1;

    /// <summary>The passes of the last frame.</summary>
    public static IReadOnlyList<DrawPass> Passes => AllPasses;

    /// <summary>True when the last frame draws into textures, which later frames may show.</summary>
    public static bool FillsTextures => AllPasses.Exists(static pass => pass.Target is not null);

    /// <summary>True while a list moves: then a smooth frame matters more than a complete one.</summary>
    public static bool IsScrolling => Clock.Frame <= _scrollsUntil;

    /// <summary>True while the last frame would show gaps, because the window still fetches pictures for it.</summary>
    public static bool LacksPictures { get; set; }

    /// <summary>Those that name the pictures which frames will draw soon.</summary>
    public static IReadOnlyList<PicturesAhead> Expected => Ahead;

    internal static List<PicturesAhead> Ahead { get; } = [];

    /// <summary>For the window, before each frame it draws. In haste, new letters are painted beside the frame and show a frame later.</summary>
    public static void PrepareLetters(bool inHaste) => Typesetting.GlyphAtlas.Page.Texture.PaintAside(inHaste);

    /// <summary>Tells that a list has moved; rows that came in may be filled a frame later.</summary>
    internal static void NoteScrolling() => _scrollsUntil = Clock.Frame + 1;

    /// <summary>Gathers the passes of all cameras and overlay canvases; passes at rest are kept as they are.</summary>
    internal static void Collect()
    {
        AllPasses.Clear();
        AllPasses.AddRange(Once);
        Once.Clear();
        WorldCameras.Collect(AllPasses, overCanvases: false);
        UiCanvases.CollectOverlays(AllPasses);
        WorldCameras.Collect(AllPasses, overCanvases: true);
    }

    /// <summary>Adds a pass that is drawn before everything else of the next frame, and never again.</summary>
    internal static void AddOnce(DrawPass pass) => Once.Add(pass);

    internal static void Reset()
    {
        AllPasses.Clear();
        Once.Clear();
        Ahead.Clear();
        _scrollsUntil = -1;
        LacksPictures = false;
    }
}
