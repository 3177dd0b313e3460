using Quorvel.Engine.Drawing;
using Quorvel.Engine.Typesetting;

namespace Quorvel.Engine.Ui;

/// <summary>All running canvases.</summary>
public static class UiCanvases
{
    private static readonly List<UiCanvas> Running = [];
    private static readonly List<UiCanvas> RootList = [];
    private static readonly List<UiCanvas> Stopped = [];
    private static bool _rootsStale;

    /// <summary>The running canvases that lie in no other, from back to front.</summary>
    public static IReadOnlyList<UiCanvas> Roots
    {
        get
        {
            if (_rootsStale)
            {
                _rootsStale = false;
                RootList.Clear();
                RootList.AddRange(Running.Where(static canvas => canvas.RootCanvas == canvas).OrderBy(static canvas => canvas.Order));
            }

            return RootList;
        }
    }

    /// <summary>Brings sizes, places and geometry of every canvas up to date at once.</summary>
    public static void ForceUpdate() => Layout();

    internal static void Layout()
    {
        TextsAtWork.Step();
        FreeOldPages();
        var roots = Roots;
        for (var i = 0; i < roots.Count; i++)
        {
            roots[i].Fit();
        }

        for (var i = 0; i < roots.Count; i++)
        {
            roots[i].Drawing.Settle();
        }
    }

    /// <summary>Adds the passes of the overlay canvases; the first one clears the screen when nothing else has.</summary>
    internal static void CollectOverlays(List<DrawPass> passes)
    {
        var roots = Roots;
        for (var i = 0; i < roots.Count; i++)
        {
            if (roots[i].IsOverlay)
            {
                var pass = roots[i].Drawing.Pass;
                pass.Clear = passes.Exists(static other => other.Target is null) ? ClearMode.Nothing : ClearMode.Colour;
                passes.Add(pass);
            }
        }
    }

    internal static void Add(UiCanvas canvas) => Running.Add(canvas);

    internal static void Remove(UiCanvas canvas)
    {
        Running.Remove(canvas);
        Stopped.Add(canvas);
    }

    internal static UiCanvas? FindRoot(Transform place)
    {
        UiCanvas? root = null;
        for (var node = place; node is not null; node = node.Parent)
        {
            root = node.Object.Get<UiCanvas>() ?? root;
        }

        return root;
    }

    /// <summary>Notes that objects came, went or changed places at or below a place.</summary>
    internal static void NoteOrder(Transform place)
    {
        if (Running.Count > 0)
        {
            FindRoot(place)?.Drawing.NoteOrder();
        }
    }

    /// <summary>Notes that a canvas came, went or moved.</summary>
    internal static void NoteRoots(Transform place)
    {
        _rootsStale = true;
        NoteOrder(place);
    }

    internal static void Reset()
    {
        Running.Clear();
        RootList.Clear();
        Stopped.Clear();
        _rootsStale = false;
    }

    /// <summary>A screen that waits under others, or a single text that stays, would keep a whole page of letters.</summary>
    private static void FreeOldPages()
    {
        Stopped.ForEach(static canvas => canvas.Drawing.Forget());
        Stopped.Clear();
        if (GlyphAtlas.TakeMove())
        {
            foreach (var text in Roots.SelectMany(static root => root.Object.FindAllBelow<TextGraphic>()))
            {
                text.SetVerticesDirty();
            }
        }
    }
}
