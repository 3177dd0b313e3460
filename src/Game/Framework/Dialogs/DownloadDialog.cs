/*
 * Passes the maximum and the progress to a gauge that works on the bar image and the dialog's
 * message; neither the back key nor a touch beside it cancels the dialog.
 */
namespace Quorvel.Game.Framework;

/// <summary>Shows how far a download is.</summary>
[Vocabulary]
public class DownloadDialog : CommonDialog
{
    private readonly DownloadGauge _gauge;

    public DownloadDialog() : base("home_common/DownloadDialog") => _gauge = new(Need<ImageView>("Bar"), SetMessage);

    public void SetMax(int max) => _gauge.SetMax(max);

    public void SetProgress(int progress) => _gauge.SetProgress(progress);

    public override bool IsCancelable() => false;
}
