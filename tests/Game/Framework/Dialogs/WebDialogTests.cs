/*
 * Shows pages from a local server in the web dialog and follows their links. Browser records the
 * addresses handed to the system, and AllowLink adds a scene to those that links may open. Open
 * shows a page and waits for it, after which Follow clicks links by their text. The tests then
 * look at the dialog, the spinner, the recorded addresses and the intent of the scene that was
 * reached.
 */
using System.Numerics;
using System.Text;
using Quorvel.Engine;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Input;
using Quorvel.Engine.Platform;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Framework;

public sealed class WebDialogTests : IDisposable
{
    private readonly HeadlessHost _host = Stage.EmptyHost();
    private readonly Browser _browser = new();
    /// <summary>
    /// The links cover an allowed scene with values, an outside page, a file address behind the
    /// game prefix, a scene that is not allowed and a second page of the same server.
    /// </summary>
    private readonly PageServer _pages = new(new()
    {
        ["help.html"] = Encoding.UTF8.GetBytes("""
            <h1>遊び方</h1>
            <p><a href="scene/Empty?deck=3&name=%E3%81%82">デッキへ</a></p>
            <p><a href="https://example.com/help">外のページ</a></p>
            <p><a href="game:file:///etc/passwd">ファイル</a></p>
            <p><a href="scene/Secret">秘密</a></p>
            <p><a href="more.html">もっと</a></p>
            """),
        ["more.html"] = Encoding.UTF8.GetBytes("<p>続き</p>"),
    });

    public WebDialogTests()
    {
        // Field initialisers run first, so the host already exists when its browser is replaced
        // here.
        PlatformServices.Browser = _browser;
        AllowLink("scene/Empty");
    }

    public void Dispose()
    {
        // The host goes first, so the server is still there for as long as the host may be
        // loading.
        _host.Dispose();
        _pages.Dispose();
    }

    [Fact]
    public void Links_open_screens_and_the_browser_or_are_refused()
    {
        var dialog = Open("help.html");
        Assert.True(_host.Sees("遊び方"));
        Assert.True(dialog.GetHeight() < 1200, "A short page has a short dialog.");
        Assert.False(Loading.IsShow() || dialog.FindView("BtnBack")!.IsActive());
        Follow("外のページ");
        Follow("ファイル");
        Follow("秘密");
        // Only the https address got out. The file and the scene that is not allowed were refused
        // without closing the dialog.
        Assert.Equal(["https://example.com/help"], _browser.Opened);
        Assert.True(dialog.IsShow());

        Follow("もっと");
        _host.Advance(0.5f);
        // Going back is needed, as the link to the deck is on the first page.
        _host.Click("戻る");
        _host.Advance(0.5f);
        Follow("デッキへ");
        _host.Advance(0.5f);
        Assert.False(DialogController.IsShow());
        var intent = SceneBase.GetCurrent()!.GetIntent();
        // The values of the link arrive in the intent of the new scene, deck readable as a number
        // and name decoded.
        Assert.Equal((3, "あ"), (intent.Get("deck", 0), intent.Get("name", "")));
    }

    [Fact]
    public void A_page_that_cannot_be_loaded_is_told_and_the_spinner_ends()
    {
        // The server has no such page.
        Open("lost.html");
        Assert.True(_host.Sees("サーバーに接続できません"));
        Assert.False(Loading.IsShow());
        DialogController.CloseDialogAll();

        DialogController.CreateDialog<WebDialog>().Show(_pages.Address + "help.html", "ヘルプ");
        // No time passes after Show, so the key arrives while the page is loading. The spinner
        // must go together with the dialog.
        _host.Press(Key.Escape);
        _host.Advance(0.1f);
        Assert.False(DialogController.IsShow() || Loading.IsShow());
    }

    [Fact]
    public void Values_of_a_link_are_decoded()
    {
        // A repeated name keeps its last value, a plus becomes a space, and a name without an
        // equals sign gets an empty text.
        var values = WebDialog.ParseQueryString("a=1&b=%E3%81%82+b&c&a=2");
        Assert.Equal(("2", "あ b", ""), (values["a"], values["b"], values["c"]));
    }

    private WebDialog Open(string page)
    {
        var dialog = DialogController.CreateDialog<WebDialog>();
        dialog.Show(_pages.Address + page, "ヘルプ");
        // The spinner must be up as soon as Show returns, before a frame has run.
        Assert.True(Loading.IsShow());
        _host.Advance(1);
        return dialog;
    }

    /// <summary>Clicks a link, which has a touch area of its own over its text.</summary>
    private void Follow(string link)
    {
        // The dialog's texts are in the resident scene, not the current one. First throws when no
        // text contains the link, so a missing link fails the test here.
        var area = Scenes.Find(SceneBase.RESIDENT_SCENE_NAME)!.Roots.SelectMany(static root => root.FindAllBelow<TextGraphic>())
            .First(text => text.Text.Contains(link, StringComparison.Ordinal)).Transform.Children[0];
        // The centre is taken in the area's own coordinates and has to be converted before it can
        // serve as a click position.
        var centre = area.ToWorldPoint(new(((RectTransform)area).Rect.Centre, 0));
        _host.Click(new Vector2(centre.X, centre.Y));
    }

    /// <summary>Lets links open a screen, as a newer manifest from the server would.</summary>
    private static void AllowLink(string scene)
    {
        var shipped = AssetPackage.Open(Path.Combine(App.ShippedFolder, "AssetBundle", "AssetBundle"))!;
        // The shipped manifest is kept whole and gains one line, so the other entries stay valid.
        var manifest = $"{shipped.Load(typeof(PackageManifest), "assetbundlemanifest")}\nlink {scene}";
        shipped.Close();
        TextPackage.Write(AssetManager.BUNDLE_PATH, "AssetBundle", ("assetbundlemanifest", manifest));
        // Drops the packages already open, so that the manifest just written is read on next use.
        AssetManager.UnloadPackages();
    }
}
