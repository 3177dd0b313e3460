/*
 * Brings the local asset folder in line with the content server through a chain of callbacks:
 * SyncAsset fetches the list, ComparsionAsset checks it against the disk, DownloadAllFiles queues
 * what is wanted, and its Finish picks the outcome. The caller's onComplete runs only when the
 * received hashes match the list; otherwise a dialog offers a retry or leads back to the title.
 * The device is kept awake from the start until success, a write failure or AbandonSync, so a
 * waiting retry dialog keeps it awake too.
 */
using System.Globalization;
using Quorvel.Engine.Platform;

namespace Quorvel.Game.Framework;

public static partial class AssetManager
{
    private const string ServerFailure = "サーバーに接続できません";
    private const string Updated = "リソースデータが更新されました";
    private const string NoSpace = "データの書き込みに失敗しました。\n空き容量が不足している可能性がございます";

    /// <summary>
    /// SyncMaster puts "master/" before each entry, so "board/" selects by "master/board/" and
    /// "card.json" by "master/card.json".
    /// </summary>
    private static readonly string[] MasterFiles =
    [
        "action/", "battle_bonus/", "battle_point_bonus/", "battle_schedule.json", "board/", "booster.json",
        "booster_effect.json", "booster_schedule.json", "card.json", "character/", "chance_cardbonus/",
        "chance_deckbonus/", "define.json", "dummy_player.json", "effect.json", "evolve.json", "home_banner.json",
        "item.json", "item_pack.json", "joker_time.json", "loginbonus.json", "mission.json", "mob_appear/",
        "monster.json", "npc.json", "npc_deck/", "player_lv.json", "prebuilt_deck.json", "prebuilt_deck_card/",
        "purchase.json", "quest.json", "quest_group.json", "quest_schedule.json", "quest_schedule_useitem.json",
        "rank.json", "roulette.json", "roulette/", "se.json", "shop.json", "skill.json", "skin.json", "sleeve.json",
        "spell.json", "stamp.json", "system_voice.json", "tips.json", "title.json", "title_schedule.json",
        "trimming.json", "tutorial.json", "use_item.json",
    ];

    private static long lastUpdateTime;

    private static string ASSET_LIST_URL => Define.DATA_SRV_URL + "/asset/" + PlatformName + ".json";

    private static string PlatformName => OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsMacOS() ? "macOS"
        : OperatingSystem.IsLinux() ? "Linux"
        : "";

    /// <summary>Bytes of the running or last download.</summary>
    public static int GetDownloadAssetCount() => DownloadManager.GetProgressMax();

    /// <summary>
    /// Bytes too, despite the name: finished files count with their full length, running ones with
    /// what has arrived.
    /// </summary>
    public static int GetDownloadedAssetCount() => DownloadManager.GetProgress();

    /// <summary>The stamp of the assets at the last sync; 0 when some that were left out are older.</summary>
    public static long GetLastUpdateTime() => lastUpdateTime;

    /// <summary>
    /// Brings the downloaded files in line with the content server and calls back when all are current. Files are chosen
    /// by parts of their paths: those included, or else all but those excluded, which keep the copy that is there.
    /// </summary>
    public static void SyncAsset(Action onComplete, string[]? includeFiles = null, string[]? excludeFiles = null)
    {
        PlatformServices.Sleep.KeepAwake(true);
        HttpRequest.Get(ASSET_LIST_URL, null, null, (header, response, error) =>
        {
            if (error is null && AssetList.Parse(response) is { } list && ReadStamp(header) is { } stamp)
            {
                // Must come before the comparison, which may set it back to 0.
                lastUpdateTime = stamp;
                list.Choose(includeFiles, excludeFiles);
                ComparsionAsset(list, onComplete);
            }
            else
            {
                // Nothing is queued yet at this point, so a retry starts over with the list
                // request and the same filters.
                AskRetry(() => SyncAsset(onComplete, includeFiles, excludeFiles));
            }
        });
    }

    /// <summary>Syncs the master files alone.</summary>
    [Vocabulary]
    public static void SyncMaster(Action onComplete) =>
        SyncAsset(onComplete, Array.ConvertAll(MasterFiles, static file => "master/" + file));

    /// <summary>The screen that waited for the sync is gone.</summary>
    public static void AbandonSync()
    {
        // Abandon ends the batch without calling Finish, so the wake lock has to be released here.
        DownloadManager.Abandon();
        PlatformServices.Sleep.KeepAwake(false);
    }

    /// <summary>
    /// Null when the header is missing or unreadable, which SyncAsset treats like a failed request.
    /// A time with an offset is turned into UTC: 02:00 at +02:00 gives the stamp of 00:00.
    /// </summary>
    private static long? ReadStamp(Dictionary<string, string>? header) =>
        header is not null && header.TryGetValue("Last-Modified", out var text)
        && DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var time)
            ? UnixTime.FromDateTime(time)
            : null;

    private static void ComparsionAsset(AssetList list, Action onComplete)
    {
        var comparison = OutsideWork.Start(() => list.Compare(ASSET_PATH));
        Runnable.AsyncComplete(comparison, () =>
        {
            if (comparison.Result)
            {
                lastUpdateTime = 0;
            }

            DownloadAllFiles(list, onComplete);
        });
    }

    private static void DownloadAllFiles(AssetList list, Action onComplete)
    {
        var changedOnServer = false;
        foreach (var file in list.Wanted)
        {
            DownloadManager.AddRequest(file.Url, PathOf(file), file.Size);
        }

        // Keyed by the same PathOf text that was queued, since the callback looks the path up
        // again. Two entries with one path would throw here.
        var expected = list.Wanted.ToDictionary(PathOf, static file => file.Hash);
        DownloadManager.DownloadAll(Finish, (_, path, _, hash) =>
        {
            // A hash that differs from the list means that the server's file changed after the
            // list was fetched. One such file is enough, and the flag outlasts a retry because the
            // batch keeps its callbacks.
            changedOnServer |= expected[path] != hash;
            FileDataBase.SetFileHash(path, hash);
        });

        void Finish(string? error)
        {
            if (error is null)
            {
                PlatformServices.Sleep.KeepAwake(false);
                // With nothing wanted, DownloadAll calls Finish at once and the loaded packages
                // stay.
                if (list.Wanted.Count > 0)
                {
                    // What is loaded may be out of date, above all the list of packages.
                    UnloadPackages();
                }

                if (changedOnServer)
                {
                    ShowAndRestart<InformationDialog>(Updated);
                }
                else
                {
                    onComplete();
                }
            }
            else if (error.Contains("Unable to write data"))
            {
                // The text tested above is DownloadHandler.WRITE_ERROR, so both must change
                // together.
                PlatformServices.Sleep.KeepAwake(false);
                ShowAndRestart<ErrorDialog>(NoSpace);
            }
            else
            {
                // Files already stored are not fetched again: the failed one was put back in the
                // queue, and Retry carries on from there.
                AskRetry(DownloadManager.Retry);
            }
        }
    }

    private static void AskRetry(Action retry) => DialogController.ShowRetry(ServerFailure, retry, InformationDialog.Title);

    private static string PathOf(AssetList.Entry file) => ASSET_PATH + "/" + file.Key;

    private static void ShowAndRestart<T>(string message) where T : AlertDialog, new()
    {
        var dialog = DialogController.CreateDialog<T>();
        dialog.SetMessage(message);
        dialog.SetOnCloseListener(static () => SceneBase.StartNewScene("Title"));
        dialog.Show();
    }
}
