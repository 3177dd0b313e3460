/*
 * Leads from the tap on the title to the next screen. StartGame signs in; a first run then asks
 * for consent and for the download and goes to sign-up, while a known player's data is loaded and
 * Resume picks the screen. Both roads pass through SyncAsset, which fetches the assets and has
 * LoadMaster read the tables before the given action runs.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

public sealed partial class SceneTitle
{
    /// <summary>The rules of an open battle or quest, which must not change under it.</summary>
    internal static string[] BattleFiles { get; } =
    [
        "master/action/", "master/board/", "master/card.json", "master/joker_time.json", "master/mob_appear/",
        "master/monster.json", "master/npc.json", "master/npc_deck/", "master/quest.json", "master/quest_group.json",
        "master/roulette.json", "master/roulette/", "master/skill.json", "master/spell.json",
    ];

    private void StartGame()
    {
        // The back key stays off while the sign-in runs; AwaitTap gives it back if the player
        // declines a dialog.
        EnableBackKey(false);
        UserData.Login((isFirst, _) =>
        {
            if (isFirst)
            {
                AskConsent();
            }
            else
            {
                onLogin();
            }
        });
    }

    private void AskConsent()
    {
        var dialog = DialogController.ShowDialog<ConsentDialog>();
        dialog.SetOnPositiveClickListener(AskDownload);
        dialog.SetOnCloseListener(AwaitTap);
    }

    private void AskDownload()
    {
        var dialog = DialogController.ShowDialog<DownloadConfirmDialog>();
        dialog.SetOnPositiveClickListener(() => SyncAsset(() => StartScene("scene/Signup", null, 0)));
        dialog.SetOnCloseListener(AwaitTap);
    }

    /// <summary>After a no the title waits anew; behind a yes the download runs.</summary>
    private void AwaitTap()
    {
        // SyncAsset shows the panel at once, so a visible panel means that the player said yes and
        // the title must stay locked.
        if (!downloadView.IsVisible())
        {
            back.SetEnabled(true);
            EnableBackKey(true);
        }
    }

    private void onLogin()
    {
        IAP.Startup();
        // The cache goes first so that Load brings fresh data: SyncAsset and Resume both decide by
        // the battle and quest states in it.
        UserData.ClearCache();
        UserData.Load(() => SyncAsset(Resume));
    }

    private void SyncAsset(Action onComplete)
    {
        EnableBackKey(false);
        // The state is read before the sync starts. Null leaves nothing out, and isWhole below
        // records which kind of sync it was.
        var exclude = UserData.InBattle() || UserData.InQuest() ? BattleFiles : null;
        downloadView.Show();
        Sound.StopBgm(() => AssetManager.SyncAsset(() => LoadMaster(onComplete, isWhole: exclude is null), null, exclude));
    }

    private void LoadMaster(Action onComplete, bool isWhole) => MasterData.Load(
        () =>
        {
            // The title must not flash up between the download panel and the overlay.
            Loading.StartLoading(true, () =>
            {
                // The overlay may finish appearing after onComplete has already led to another
                // scene.
                if (!IsDestroyed)
                {
                    downloadView.Close();
                }
            });
            onComplete();
        },
        message =>
        {
            // A failure after a partial sync fetches everything and tries once more with isWhole
            // true. A second failure lands in the error dialog, so this cannot go round for ever.
            if (isWhole)
            {
                DialogController.ShowError(message, static () => StartNewScene("Title"));
            }
            else
            {
                // What cannot be read may be among the files that were left out.
                AssetManager.SyncAsset(() => LoadMaster(onComplete, isWhole: true));
            }
        });
}
