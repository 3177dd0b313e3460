/*
 * Adds a progress bar and its text to the changing tips of TipsView. SceneTitle feeds it from
 * onUpdate, in kilobytes.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>The title screen's panel while assets are fetched: a bar, kilobytes and tips.</summary>
public sealed class DownloadView : TipsView
{
    private const string LAYOUT = "default/default_Loading/UI_DL_00001000_Downloading";

    private readonly DownloadGauge _gauge;
    private readonly TextView progressText;
    private readonly View caption;

    public DownloadView() : base(LAYOUT)
    {
        progressText = Need<TextView>("Text_Progress");
        caption = Need<View>("Caption");
        // The gauge writes its text through SetMessage, so progressText has to be found before the
        // gauge is built.
        _gauge = new(Need<ImageView>("Bar"), SetMessage);
    }

    public override void Show()
    {
        caption.Play("Loop");
        base.Show();
    }

    /// <summary>
    /// Gauge and title share this one text; the last to write wins.
    /// </summary>
    public void SetMessage(string text) => progressText.SetText(text);

    public void SetMax(int max) => _gauge.SetMax(max);

    public void SetProgress(int progress) => _gauge.SetProgress(progress);
}
