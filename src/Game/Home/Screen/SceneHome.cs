/*
 * Keeps the hub screen in step with the player's data. onCreate finds the views and wires the
 * buttons; each resume and each change of day opens the banners and calls BeginVisit, which
 * reloads the data, fills the screen and starts the chain of boards. _visit holds this together: a
 * step made by WhileInFront remembers its value and does nothing once it has moved on. Until
 * isShowBoards is set near the end of that chain, changes of tab are turned down.
 */
using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

/// <summary>The hub: wallpaper, the player's emblems, banners, and the buttons to everything else.</summary>
public sealed partial class SceneHome : HomeSceneBase
{
    /// <summary>
    /// StartScene takes these codes and onSceneResult tells the returning screens apart by them, so
    /// no two may be equal.
    /// </summary>
    private const int REQUESTCODE_BACKGROUND = 100;
    private const int REQUESTCODE_HELPERICON = 500;
    private const int REQUESTCODE_MISSION = 600;

    private ImageView background = null!;
    private ImageView _figure = null!;
    private PlayerIcons _icons = null!;
    private RankIcon iconRank = null!;
    private StreakIcon baseStreak = null!;
    private HomeBannerView bannerView = null!;
    private ButtonView btnBanner = null!;

    protected override void onCreate()
    {
        base.onCreate();
        EndWaitingScreens();
        background = Need<ImageView>("Background");
        _figure = Need<ImageView>("Figure");
        iconRank = Need<RankIcon>("UI_Rank_00001000_RankIcon");
        baseStreak = Need<StreakIcon>("UI_WS_00001000_WinningStreak");
        _icons = new(Need<View>("UI_SkinIcon_00001000_Player"), Need<View>("UI_SkinIcon_00002000_Helper"));
        _icons.SetOnHelperClickListener(() => StartScene(CardListIntents.Scene, CardListIntents.MakeHelperIntent(), REQUESTCODE_HELPERICON));
        Need<View>("Back").SetOnLongClickListener(_ => StartScene(CardListIntents.Scene, CardListIntents.MakeBackgroundIntent(), REQUESTCODE_BACKGROUND));

        btnBanner = Need<ButtonView>("Btn_Banner");
        btnBanner.SetOnClickListener(_ => OpenBanners());
        bannerView = Need<HomeBannerView>("UI_Banner_00001000_Panel");
        // OpenBanners hides this button while the panel is up; it comes back when the panel
        // closes, and only if the panel still counts as valid.
        bannerView.SetOnCloseListener(() => btnBanner.SetVisible(bannerView.IsValid()));
        WireButtons();
    }

    protected override void onResume()
    {
        base.onResume();
        SetCurrentTabButton(HomeUI.TAB_HOME);
        // Assets older than the server's last update send the player back to the title, which
        // syncs them again. With a local time of 100 and a server time of 200 the dialog shows;
        // equal times pass. The code below does not wait for the answer, so banners and boards
        // start all the same.
        if (AssetManager.GetLastUpdateTime() < ApiRequest.GetAssetLastUpdateTime())
        {
            var dialog = DialogController.CreateDialog<InformationDialog>();
            dialog.SetMessage("リソースデータが更新されました");
            dialog.SetOnCloseListener(static () => StartNewScene("Title"));
            dialog.Show();
        }

        OpenBanners();
        BeginVisit();
    }

    protected override void onPause()
    {
        base.onPause();
        // Steps still waiting for a load or a closing dialog were made under the old number: one
        // that remembers 3 finds 4 here and is dropped, so no board opens over another screen.
        _visit++;
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        // The number must go up before BeginVisit, whose steps remember it as they are made.
        // Raised afterwards, it would silence the new chain along with the old one.
        _visit++;
        OpenBanners();
        BeginVisit();
    }

    protected override void onBackPressed() => QuitConfirmation.Show();

    protected override void onTabChanged(int position)
    {
        // While boards are still to come the base class never hears of the tap; the home tab is
        // only marked again, so that the bar matches the screen that stays.
        if (isShowBoards)
        {
            base.onTabChanged(position);
        }
        else
        {
            SetCurrentTabButton(HomeUI.TAB_HOME);
        }
    }

    protected override void onProfileClose() => _icons.Refresh();

    // What the missions have changed shows when the badges are checked anew, as at every return.
    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        if (resultCode != RESULT_OK)
        {
            return;
        }

        // The mission screen's code has no case, since onResume starts a new visit that reloads
        // the badges anyway.
        switch (requestCode)
        {
            // A result without a picked card matches no case and leaves the wallpaper as it is.
            case REQUESTCODE_BACKGROUND when CardListIntents.PickedCard(data) is { } card:
                // ShowWallpaper is the callback because it reads the path back from UserData,
                // which has to know the new card first.
                UserData.SetUserWallpaper(card.GetId(), ShowWallpaper);
                break;
            case REQUESTCODE_HELPERICON or REQUESTCODE_HELPERSELECT:
                _icons.Refresh();
                break;
        }
    }

    private void WireButtons()
    {
        Wire("BtnQuest", UserBadgeData.HOME_QUEST, NewBadge.SET.CENTERTOP, _ => StartScene("scene/QuestEntry", null, 0));
        Wire("BtnPresent", UserBadgeData.HOME_PRESENT, NewBadge.SET.DEFAULT, _ => StartScene("scene/PresentBox", null, 0));
        Wire("BtnMission", UserBadgeData.HOME_MISSION, NewBadge.SET.DEFAULT, _ => StartScene("scene/Mission", null, REQUESTCODE_MISSION));
        // A missing home notice, or one without an address, falls back to the campaign page. No
        // close action is given, because a tap on this button is not a step in the chain of
        // boards.
        Wire("BtnMail", UserBadgeData.HOME_INFORMATION, NewBadge.SET.DEFAULT,
            static _ => ShowNotice(InformationData.home?.url ?? "info_campaign.html", null));
        Wire("BtnFree", UserBadgeData.HOME_FREE, NewBadge.SET.CENTERTOP,
            wasNew => StartWithFriends("scene/PlayerBattleTop", new Intent().Set("invitation", wasNew)));
        Wire("BtnReplay", UserBadgeData.HOME_REPLAY, NewBadge.SET.DEFAULT,
            _ => StartWithFriends("scene/ReplayEntry", new Intent().Set("mode", ReplayList.Own)));
        Wire(Need<RankBattleButton>("RankBattle"), UserBadgeData.HOME_RANK, NewBadge.SET.CENTERTOP, _ => StartWithFriends("scene/RankMatch", null));
    }

    /// <summary>Screens with other players mark friends and the respected among them.</summary>
    private void StartWithFriends(string sceneName, Intent? intent)
    {
        // The overlay covers both loads, which run one after the other, and comes down before the
        // next screen opens, so the player cannot tap a second button in between.
        Loading.StartLoading(false);
        FriendDataList.Load(() => FollowerDataList.Load(() =>
        {
            Loading.StopLoading();
            StartScene(sceneName, intent, 0);
        }));
    }

    private void OpenBanners()
    {
        btnBanner.SetVisible(false);
        bannerView.Open(ApiRequest.GetServerTime());
    }

    /// <summary>Summons have their figure and its ground apart, so that faces stay clear of the buttons in every window.</summary>
    private void ShowWallpaper()
    {
        const string folder = "card/home/";
        var path = UserData.GetWallpaperPath();
        // The file name decides between two layouts. If the path ends in "x01" and the sprite
        // "card/home/x01" exists, the background becomes "card/home/ground_x01" and the figure
        // "card/home/x01". Only the figure is looked up, so a ground of the same name must come
        // with it. Otherwise the full path fills the background and the figure is switched off,
        // lest the last summon stay in front of it.
        var name = Path.GetFileName(path);
        var isInParts = AssetManager.Find<Sprite>(folder + name) is not null;
        background.SetImageSource(isInParts ? folder + "ground_" + name : path);
        _figure.SetActive(isInParts);
        if (isInParts)
        {
            _figure.SetImageSource(folder + name);
        }
    }

    /// <summary>
    /// BeginVisit calls this after UserData.Load, so points and streak are those of the current
    /// visit.
    /// </summary>
    private void SetIcons()
    {
        _icons.Refresh();
        iconRank.point = UserData.GetRankPoint();
        baseStreak.streak = UserData.GetTotalMaxConsecutiveWin();
    }
}
