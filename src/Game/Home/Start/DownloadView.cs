using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>The title screen's panel while assets are fetched: a bar, kilobytes and tips.</summary>
public sealed class DownloadView : TipsView
{
    private const string LAYOUT = "default/default_Loading/UI_DL_00001000_Downloading";

    private readonly ImageView progressBar;
    private readonly TextView progressText;
    private readonly View caption;
    private int max;
    private int progress;

    public DownloadView() : base(LAYOUT)
    {
        progressBar = Need<ImageView>("Bar");
        progressText = Need<TextView>("Text_Progress");
        caption = Need<View>("Caption");
        progressBar.SetFillAmount(0);
        progressText.SetText("");
    }

    public override void Show()
    {
        caption.Play("Loop");
        base.Show();
    }

    public void SetMessage(string text) => progressText.SetText(text);

    public void SetMax(int max)
    {
        this.max = max;
        SetProgress(progress);
    }

    public void SetProgress(int progress)
    {
        this.progress = progress;
        progressBar.SetFillAmount(max == 0 ? 0 : (float)progress / max);
        progressText.SetText($"{progress:#,0} / {max:#,0}");
    }
}
