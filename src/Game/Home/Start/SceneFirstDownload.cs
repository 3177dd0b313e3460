using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>The screen in which the program starts: it brings the assets up to date and opens the title.</summary>
public sealed class SceneFirstDownload : SceneBase
{
    private const int KILOBYTE = 1024;

    private View progInfo = null!;
    private DownloadGauge _gauge = null!;

    protected override void onCreate()
    {
        base.onCreate();
        progInfo = Need<View>("ProgressInfo");
        _gauge = new(Need<ImageView>("Bar"), Need<TextView>("TxtProgress").SetText);
        progInfo.SetVisible(false);

        var btnSkip = Need<ButtonView>("BtnSkip");
        btnSkip.SetOnClickListener(_ => Finish());
        btnSkip.SetVisible(false);
        // Only after the sign-in is it known whether a battle or quest is open. The title brings its tables when none is.
        AssetManager.SyncAsset(static () => StartNewScene("Title"), excludeFiles: SceneTitle.BattleFiles);
    }

    protected override void onUpdate()
    {
        var max = AssetManager.GetDownloadAssetCount();
        progInfo.SetVisible(max != 0);
        _gauge.Set(AssetManager.GetDownloadedAssetCount() / KILOBYTE, max / KILOBYTE);
    }
}
