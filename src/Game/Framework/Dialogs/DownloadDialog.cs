namespace Quorvel.Game.Framework;

/// <summary>Shows how far a download is.</summary>
public class DownloadDialog : CommonDialog
{
    private readonly ImageView progressBar;
    private int max;
    private int progress;

    public DownloadDialog() : base("home_common/DownloadDialog")
    {
        progressBar = Need<ImageView>("Bar");
        progressBar.SetFillAmount(0);
        SetMessage("");
    }

    public void SetMax(int max)
    {
        this.max = max;
        SetProgress(progress);
    }

    public void SetProgress(int progress)
    {
        this.progress = progress;
        progressBar.SetFillAmount(max > 0 ? (float)progress / max : 0);
        SetMessage($"{progress:#,0} / {max:#,0}");
    }

    public override bool IsCancelable() => false;
}
