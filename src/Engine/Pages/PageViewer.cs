using System.Numerics;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Engine.Web;

namespace Quorvel.Engine.Pages;

/// <summary>
/// Shows the game's own web pages in its rectangle: headings, texts, lists, tables, pictures and links, no scripts. Links
/// lead to other pages of the same server; "game:" links, links to scenes and those to other servers are told to the game.
/// </summary>
public sealed class PageViewer : Behaviour
{
    private const string MessageScheme = "game:";
    private const string SceneFolder = "scene/";

    [NotCopied] private readonly List<Visit> _visits = [];
    [NotCopied] private readonly Dictionary<string, Texture> _pictures = [];
    [NotCopied] private Page? _page;
    [NotCopied] private RectTransform? _content;
    [NotCopied] private float _width;
    private Routine? _loading;
    private WebDownload? _download;

    /// <summary>Holds an object for each kind of text, named after its element: h1, p, li, td, … Texts are made as copies of them.</summary>
    public SceneObject? Looks { get; set; }

    /// <summary>Scrolls the page; made where the template has none.</summary>
    public ScrollRect? Scroll { get; set; }

    /// <summary>The colour of links.</summary>
    public Colour LinkColour { get; set; } = Colour.Parse("1B5FC4");

    /// <summary>Told of the address of each page that is shown.</summary>
    public Action<string>? Loaded { get; set; }

    /// <summary>Told what the page wants of the game.</summary>
    public Action<string>? Called { get; set; }

    /// <summary>Told why a page cannot be shown; the one before stays.</summary>
    public Action<string>? Failed { get; set; }

    /// <summary>The title of the page.</summary>
    public string Title => _page?.Title ?? "";

    /// <summary>The height of the whole page.</summary>
    public float PageHeight => _content?.Size.Y ?? 0;

    /// <summary>True when there was a page before this one.</summary>
    public bool CanGoBack => _visits.Count > 1;

    /// <summary>Loads a page and shows it when it is there with all its pictures.</summary>
    public void Load(string url) => Load(new Visit(url, 1), isBack: false);

    /// <summary>Shows the page before this one, where it was left.</summary>
    public void GoBack()
    {
        if (CanGoBack)
        {
            Load(_visits[^2], isBack: true);
        }
    }

    /// <summary>Goes where a link leads, as the page has written it.</summary>
    internal void Follow(string target)
    {
        if (target.StartsWith(MessageScheme, StringComparison.OrdinalIgnoreCase))
        {
            Called?.Invoke(target[MessageScheme.Length..]);
        }
        else if (target.StartsWith(SceneFolder, StringComparison.Ordinal))
        {
            Called?.Invoke(target);
        }
        else if (Uri.TryCreate(new(_visits[^1].Url), target, out var address))
        {
            var isOwn = address.GetLeftPart(UriPartial.Authority) == new Uri(_visits[^1].Url).GetLeftPart(UriPartial.Authority);
            (isOwn ? Load : Called)?.Invoke(address.AbsoluteUri);
        }
    }

    /// <inheritdoc/>
    protected internal override void OnLateFrame()
    {
        if (_page is not null && Scroll!.Window.Size.X != _width)
        {
            Show(Scroll.NormalizedPosition.Y);
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed() => Abort();

    private void Load(Visit visit, bool isBack)
    {
        Abort();
        _loading = Routines.Start(Object, LoadSteps(visit, isBack));
    }

    private void Abort()
    {
        _loading?.Stop();
        _download?.Request.Abort();
    }

    private IEnumerator<object?> LoadSteps(Visit visit, bool isBack)
    {
        _download = new(visit.Url);
        yield return _download.Request;
        if (_download.Error is { } error)
        {
            Failed?.Invoke(error);
            yield break;
        }

        var (body, colour) = (_download.Body, new Colour32(LinkColour).ToHex());
        var reading = OutsideWork.Start(() => PageReader.Read(new MemoryStream(body), new(visit.Url), colour));
        yield return reading;
        if (reading.Result is not { } page)
        {
            Failed?.Invoke("The page cannot be read");
            yield break;
        }

        foreach (var address in page.Blocks.OfType<PictureBlock>().Select(static picture => picture.Address))
        {
            if (_pictures.ContainsKey(address))
            {
                continue;
            }

            _download = new(address);
            yield return _download.Request;
            if (_download.Error is not null)
            {
                continue;
            }

            var picture = _download.Body;
            var decoding = OutsideWork.Start(() => PictureDecoder.Decode(address, picture));
            yield return decoding;
            if (decoding.Result is { } texture)
            {
                _pictures.Add(address, texture);
            }
        }

        Note(visit, isBack);
        _page = page;
        Show(visit.Place);
        Loaded?.Invoke(visit.Url);
    }

    private void Note(Visit visit, bool isBack)
    {
        if (isBack)
        {
            _visits.RemoveAt(_visits.Count - 1);
            return;
        }

        if (_visits.Count > 0)
        {
            _visits[^1] = _visits[^1] with { Place = Scroll!.NormalizedPosition.Y };
        }

        _visits.Add(visit);
    }

    /// <summary>Lays the page out for the present width.</summary>
    private void Show(float place)
    {
        _content?.Object.Destroy();
        Scroll = PrepareScroll();
        _width = Scroll.Window.Size.X;
        _content = new SceneObject("Page", rect: true) { Layer = Object.Layer }.UseRect();
        _content.SetParent(Scroll.Window, false);
        _content.AnchorMin = new(0, 1);
        _content.AnchorMax = Vector2.One;
        _content.Pivot = new(0, 1);
        (_content.AnchoredPosition, _content.SizeDelta) = (Vector2.Zero, Vector2.Zero);
        _content.SizeDelta = new(0, new PageBuilder(this, _content, _pictures).Build(_page!));
        Scroll.Content = _content;
        Scroll.VerticalBar?.Object.SetActive(_content.Size.Y > Scroll.Window.Size.Y);
        Scroll.NormalizedPosition = new(0, place);
    }

    private ScrollRect PrepareScroll()
    {
        var scroll = Scroll ?? Object.GetOrAdd<ScrollRect>();
        if (Scroll is null)
        {
            scroll.Horizontal = false;
            Object.GetOrAdd<RectClip>();
        }

        if (scroll.Get<Graphic>() is null)
        {
            // Something must catch the finger between the texts.
            scroll.Object.Add<ImageGraphic>().Colour = Colour.Clear;
        }

        return scroll;
    }

    /// <summary>A page and how far it was scrolled, 1 at its top.</summary>
    private sealed record Visit(string Url, float Place);
}
