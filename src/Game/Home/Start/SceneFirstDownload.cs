using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>The screen in which the program starts: it brings the assets up to date and opens the title.</summary>
public sealed class SceneFirstDownload : SceneBase
{
    private const int KILOBYTE = 1024;

    private View progInfo = null!;
    private ImageView progressBar = null!;
    private TextView txtProgress = null!;

    protected override void onCreate()
    {
        base.onCreate();
        progInfo = Need<View>("ProgressInfo");
        progressBar = Need<ImageView>("Bar");
        txtProgress = Need<TextView>("TxtProgress");
        progInfo.SetVisible(false);

        var btnSkip = Need<ButtonView>("BtnSkip");
        btnSkip.SetOnClickListener(_ => Finish());
        btnSkip.SetVisible(false);
        AssetManager.SyncAsset(static () => StartNewScene("Title"));
    }

    protected override void onUpdate()
    {
        var (max, progress) = (AssetManager.GetDownloadAssetCount(), AssetManager.GetDownloadedAssetCount() / KILOBYTE);
        progInfo.SetVisible(max != 0);
        max /= KILOBYTE;
        progressBar.SetFillAmount(max == 0 ? 0 : (float)progress / max);
        txtProgress.SetText($"{progress:#,0} / {max:#,0}");
    }
}
