/*
 * Loads a page while the dialog is still transparent, and reveals it when the first page has
 * arrived. Show with an address sets isLoading and starts the loading display; onLoad, onError,
 * Cancel and onDestroy go through EndLoading, so only the first of them ends that display. The
 * page's messages come in through onCall as links, and onUpdate keeps the buttons in step with the
 * page history.
 */
namespace Quorvel.Game.Framework;

/// <summary>Shows a web page over the screen once it has loaded. Links in it can open screens of the game.</summary>
public partial class WebDialog : CommonDialog, WebView.EventListener
{
    private readonly WebView webView;
    private readonly ButtonView? back;
    private readonly float posCloseX;
    private bool isLoading;

    public WebDialog() : this("default/default_home_common/WebDialog")
    {
    }

    public WebDialog(string path) : base(path)
    {
        webView = Need<WebView>("WebView");
        webView.SetEventListener(this);
        back = FindView<ButtonView>("BtnBack");
        back?.SetClickSe(DialogController.Sounds.Back);
        back?.SetOnClickListener(_ => webView.GoBack());
        back?.SetVisible(false);
        // Keeps the close button's place from the layout for when the back button appears beside
        // it; alone, it sits at 0.
        posCloseX = btnPositive?.GetPosX() ?? 0;
        btnPositive?.SetPosX(0);
        EnableAnimation(false);
        // Its blind dims the screen while the page loads.
        SetVisible(true);
        SetAlpha(0);
        webView.SetVisible(false);
    }

    public void Show(string url, string title)
    {
        isLoading = true;
        Loading.StartLoading(false);
        SetTitle(title);
        webView.LoadUrl(url);
    }

    [Vocabulary]
    public void LoadUrl(string url) => webView.LoadUrl(url);

    /// <summary>
    /// Clears isLoading too, so that a page arriving late cannot show the cancelled dialog again.
    /// </summary>
    public override void Cancel()
    {
        base.Cancel();
        EndLoading();
    }

    public virtual void onLoad(string url)
    {
        if (EndLoading())
        {
            FitToPage();
            SetAlpha(1);
            webView.SetVisible(true);
            Show();
        }
    }

    public virtual void onCall(string message)
    {
        // A link for the browser or a refused one gives false, and the dialog stays open.
        if (JumpLink(message))
        {
            Close();
        }
    }

    public virtual void onError(string error)
    {
        if (EndLoading())
        {
            var dialog = DialogController.CreateDialog<ErrorDialog>();
            dialog.SetTitle(InformationDialog.Title);
            dialog.SetMessage("サーバーに接続できません");
            dialog.Show();
            Close();
        }
    }

    protected override void onUpdate()
    {
        var canGoBack = webView.CanGoBack();
        if (back is not null && back.IsVisible() != canGoBack)
        {
            back.SetVisible(canGoBack);
            btnPositive?.SetPosX(canGoBack ? posCloseX : 0);
        }
    }

    protected override void onDestroy()
    {
        base.onDestroy();
        // Covers a dialog destroyed without Cancel, as by CloseDialogAll, while its page is still
        // loading.
        EndLoading();
    }

    /// <summary>A short page gets a short dialog; the pages that it links to scroll in that.</summary>
    private void FitToPage()
    {
        const float leastPage = 560;
        // With a view 800 high, a page of 300 counts as 560, so the dialog loses 240; a page of
        // 1000 gives -200, and the height stays.
        var spare = webView.GetHeight() - Math.Max(webView.GetPageHeight(), leastPage);
        SetHeight(GetHeight() - Math.Max(spare, 0));
    }

    /// <summary>True when the first page was still awaited.</summary>
    private bool EndLoading()
    {
        if (!isLoading)
        {
            return false;
        }

        isLoading = false;
        Loading.StopLoading();
        return true;
    }
}
