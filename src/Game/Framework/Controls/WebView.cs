using Quorvel.Engine.Pages;

namespace Quorvel.Game.Framework;

/// <summary>Shows web pages in its rectangle.</summary>
public class WebView : View
{
    private readonly PageViewer webView;
    private EventListener? listener;

    public WebView() : this(new SceneObject("WebView", rect: true))
    {
    }

    public WebView(SceneObject obj) : base(obj)
    {
        webView = obj.GetOrAdd<PageViewer>();
        webView.Loaded = url => listener?.onLoad(url);
        webView.Called = message => listener?.onCall(message);
        webView.Failed = message =>
        {
            GameLog.Error("WebView " + message);
            listener?.onError(message);
        };
    }

    public WebView(string path) : this(Inflate(path))
    {
    }

    /// <summary>Hears of the pages shown, of what they want of the game, and of those that cannot be shown.</summary>
    public interface EventListener
    {
        void onLoad(string url);

        void onCall(string message);

        void onError(string error);
    }

    public void SetEventListener(EventListener? listener) => this.listener = listener;

    public void LoadUrl(string url) => webView.Load(url);

    public float GetPageHeight() => webView.PageHeight;

    public bool CanGoBack() => webView.CanGoBack;

    public void GoBack() => webView.GoBack();
}
