/*
 * Loads small pages into a PageViewer and checks the texts, pictures, links and reports that come
 * of them. The pages come from a PageServer or, for the timeout, from a listener that says
 * nothing. AddViewer writes the viewer's three callbacks into one list, so a test can compare the
 * order of events as well as their content. Loading needs frames to finish, so Load and Click both
 * end in Wait, which runs them until the work outside has settled.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Pages;
using Quorvel.Engine.Ui;
using Quorvel.EngineTests.Ui;
using Quorvel.Support;
using SkiaSharp;

namespace Quorvel.EngineTests.Pages;

public sealed class PageViewerTests : CanvasFixture
{
    /// <summary>
    /// Shared by the three callbacks; it starts empty because xUnit makes a new instance for each
    /// test.
    /// </summary>
    private readonly List<string> _told = [];

    [Fact]
    public void A_page_shows_its_text_in_order_and_runs_no_script()
    {
        using var server = new PageServer(new() { ["a.html"] = Html("""
            <title>題</title><script>document.write("悪い")</script><style>p { color: red }</style>
            <h1>見出し</h1> 先の  文
            <p>赤は<span style="color:#f00">赤</span>、&lt;b&gt;は札。<br>次の行<p>閉じない段落
            <ol start="3"><li>三<ul><li>中</ul><li>四</ol>
            <span style="color:#00ff00"><div>一</div><div>二</div></span>
            <table></table><table><tr><th>名<td>値<tr><tr><td colspan=2>終わり</table>
            """) });
        var viewer = AddViewer();
        Load(viewer, server.Address + "a.html");

        Assert.Equal("題", viewer.Title);
        // Each block and each list marker is a text of its own, so a colour around two blocks is
        // written into both. The empty bold pair splits an escaped "<b>", which would otherwise be
        // read as markup. The empty table and the empty row leave no text.
        Assert.Equal(
            [
                "見出し", "先の 文", "赤は<color=#ff0000>赤</color>、<<b></b>b>は札。\n次の行", "閉じない段落",
                "3.", "三", "•", "中", "4.", "四",
                "<color=#00ff00>一</color>", "<color=#00ff00>二</color>", "名", "値", "終わり",
            ],
            viewer.Object.FindAllBelow<TextGraphic>().Select(static text => text.Text));
    }

    [Fact]
    public void Links_lead_to_pages_and_back_and_call_the_game()
    {
        using var server = new PageServer(new()
        {
            ["a.html"] = Html($"<p><a href='b.html'>次へ</a>{string.Concat(Enumerable.Repeat("<p>行", 12))}"),
            ["b.html"] = Html("""
                <p><a href="scene/Mission?tab=2">ミッション</a><p><a href="game:close">閉じる</a>
                <p><a href="https://example.com/x">外へ</a><p><a href="lost.html">迷子</a>
                """),
        });
        var viewer = AddViewer();
        Load(viewer, server.Address + "a.html");
        Assert.False(viewer.CanGoBack);
        // A place a little off the end, so that going back has to restore it rather than start
        // afresh.
        viewer.Scroll!.NormalizedPosition = new(0, 0.95f);
        Click("次へ");
        Assert.True(viewer.CanGoBack);
        Click("ミッション");
        Click("閉じる");
        Click("外へ");
        // The lost page is fetched and fails, so it does not enter the history: one step back from
        // here leads to a.html, with nothing before it.
        Click("迷子");
        viewer.GoBack();
        Wait();
        Assert.False(viewer.CanGoBack);
        Assert.Equal(0.95f, viewer.Scroll.NormalizedPosition.Y, 0.001f);
        Assert.Equal(
            [
                $"loaded {server.Address}a.html", $"loaded {server.Address}b.html",
                "called scene/Mission?tab=2", "called close", "called https://example.com/x",
                "failed The server answered 404", $"loaded {server.Address}a.html",
            ],
            _told);
    }

    [Fact]
    public void Pictures_have_their_size_and_missing_ones_their_text()
    {
        using var bitmap = new SKBitmap(100, 50);
        bitmap.Erase(SKColors.Red);
        using var picture = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        using var server = new PageServer(new()
        {
            ["a.html"] = Html("<img src='red.png'><img src='red.png' width=300><img src='none.png' alt='絵'><a href='game:x'><img src='red.png' height=10></a>"),
            ["red.png"] = picture.ToArray(),
        });
        var viewer = AddViewer();
        Load(viewer, server.Address + "a.html");
        var shown = viewer.Object.FindAllBelow<RawImageGraphic>().ToList();
        // A pixel of the page is two units, so 100 × 50 becomes 200 × 100. A width of 300 would be
        // 600, but is held to the viewer's 500, and the height follows to 250. A height of 10
        // gives 20, and the width follows to 40.
        Assert.Equal([new(200, 100), new(500, 250), new(40, 20)], shown.Select(static image => image.Rect.Size));
        Assert.Equal("絵", Assert.Single(viewer.Object.FindAllBelow<TextGraphic>()).Text);
        Click(shown[2].Rect);
        Assert.Equal("called x", _told[^1]);
    }

    [Fact]
    public void A_server_that_never_answers_is_given_up_after_ten_seconds()
    {
        // The listener accepts no connection and sends nothing, so the request stays open until
        // the viewer gives it up.
        using var mute = new TcpListener(IPAddress.Loopback, 0);
        mute.Start();
        // Calls the viewer itself, since the Load below would wait until nothing is pending and
        // spoil the count of frames.
        AddViewer().Load($"http://{mute.LocalEndpoint}/a.html");
        // At thirty frames to a second, 295 lie just before ten seconds and 305 just after.
        Frames(295);
        Assert.Equal(1, OutsideWork.Pending);
        Frames(10);
        Wait();
        Assert.Equal(["failed Request aborted"], _told);
    }

    private static byte[] Html(string body) => Encoding.UTF8.GetBytes("<!DOCTYPE html><meta charset=utf-8>" + body);

    /// <summary>
    /// Runs frames until five in a row have found nothing pending; work that turns up in between
    /// sets the count back to 0.
    /// </summary>
    private static void Wait()
    {
        // A page asks for its pictures only once it is there.
        for (var idle = 0; idle < 5; idle = OutsideWork.Pending == 0 ? idle + 1 : 0)
        {
            FramesWithAnswers();
        }
    }

    private PageViewer AddViewer()
    {
        var viewer = Add<PageViewer>(50, 50, 500, 500);
        viewer.Loaded = url => _told.Add("loaded " + url);
        viewer.Called = message => _told.Add("called " + message);
        viewer.Failed = error => _told.Add("failed " + error);
        return viewer;
    }

    private static void Load(PageViewer viewer, string url)
    {
        viewer.Load(url);
        Wait();
    }

    /// <summary>
    /// Takes the first text that contains the words and clicks its first child, not the text
    /// itself, so a text without a child cannot be clicked this way.
    /// </summary>
    private void Click(string link) => Click(Canvas.Object.FindAllBelow<TextGraphic>()
        .First(text => text.Text.Contains(link, StringComparison.Ordinal)).Transform.Children[0]);

    private static void Click(Transform item)
    {
        // The centre is in the item's own space and the pointer wants screen pixels; world places
        // serve as such because the canvas has one unit to a pixel.
        var centre = item.ToWorldPoint(new(((RectTransform)item).Rect.Centre, 0));
        PointerDispatcher.Down(0, new(centre.X, centre.Y));
        PointerDispatcher.Up(0, new(centre.X, centre.Y));
        Wait();
    }
}
