using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

/// <summary>Base of every screen with the common header and footer. Whichever resumed last owns both.</summary>
public abstract partial class HomeSceneBase : SceneBase
{
    protected const int REQUESTCODE_PROFILEBOARD = 4100;
    protected const int REQUESTCODE_HELPERSELECT = 4200;

    private static readonly string[] TabScenes = ["Home", "Deck", "ShopEntry", "Booster", "CommunityEntry", "GameMenu"];

    private string bgm = "bgm_home_01";
    private int? _tab;
    private int? _calendarTurn;

    /// <summary>False for a screen that plays music of its own.</summary>
    protected bool defaultBGM { get; set; } = true;

    /// <summary>
    /// True on a resume when another day has begun since the screen was last open. A screen that fills itself on every resume
    /// need not ask.
    /// </summary>
    protected bool HasMissedNewDay { get; private set; }

    /// <summary>After a battle that was taken up again from the title, no home waits below.</summary>
    public override void Finish()
    {
        if (IsLastScreen())
        {
            StartScene("scene/Home", null, 0);
        }
        else
        {
            base.Finish();
        }
    }

    public override void EnableBackKey(bool enabled)
    {
        base.EnableBackKey(enabled);
        HomeUI.GetBackButton().SetVisible(enabled);
    }

    /// <summary>Takes a badge off and records its kind of news as seen; false when there was no badge.</summary>
    public static bool dropBadge(ref NewBadge? badge, int type)
    {
        if (badge is null)
        {
            return false;
        }

        NewBadge.RemoveBadge(badge);
        badge = null;
        TouchBadge(type);
        return true;
    }

    protected static void TouchBadge(int type)
    {
        UserBadgeData.drop(type);
        HomeUI.CheckHomeBadge();
        UserApplicationData.Save();
    }

    protected override void onCreate()
    {
        base.onCreate();
        AllowSceneStack(true);
        EnableBackKey(true);
        var transition = new HomeTransition();
        SetEnterAnimation(transition);
        SetExitAnimation(transition);
        if (TitleSchedule.GetValidData(ApiRequest.GetServerTime())?.homebgm is { Length: > 0 } seasonal)
        {
            bgm = seasonal;
        }
    }

    protected override void onResume()
    {
        base.onResume();
        HomeUI.TurnCalendar();
        HasMissedNewDay = _calendarTurn is not null && _calendarTurn != HomeUI.CalendarTurns;
        _calendarTurn = HomeUI.CalendarTurns;
        HomeUI.SetOnDayChangeListener(() =>
        {
            _calendarTurn = HomeUI.CalendarTurns;
            onDayChanged();
        });
        HomeUI.GetCrystalButton().SetOnClickListener(_ => HomeUI.OpenCrystalShop?.Invoke(onCrystalsBought));
        HomeUI.GetBackButton().SetOnClickListener(_ => onBackPressed());
        HomeUI.SetOnTabChangeListener((_, position) => onTabChanged(position));
        SetTitle(null);
        EnableBackKey(true);
        HomeUI.Show(true);
        // A screen without a tab of its own keeps the one that led to it, also when the player comes back from another tab.
        _tab ??= HomeUI.GetSelectedTab();
        SetCurrentTabButton(_tab.Value);
        RefreshPlayerStatus();
        HomeUI.SetOnNameClickListener(ShowProfileBoard);
        if (defaultBGM)
        {
            Sound.PlayBgm("sound/bgm/" + bgm, true);
        }
    }

    protected override void onPause()
    {
        base.onPause();
        HomeUI.Show(false);
    }

    protected virtual void onTabChanged(int position)
    {
        if (position < 0 || position >= TabScenes.Length || TabScenes[position] == GetSceneName())
        {
            return;
        }

        switch (position)
        {
            case HomeUI.TAB_SHOP:
                HomeUI.dropBadge(UserBadgeData.HOME_SHOP);
                break;
            case HomeUI.TAB_BOOSTER:
                HomeUI.dropBadge(UserBadgeData.HOME_BOOSTER);
                break;
        }

        StartScene("scene/" + TabScenes[position], null, 0);
    }

    /// <summary>
    /// Called when a new day or part of it begins, or the clock was set, while the screen is open: what depends on the date is
    /// shown anew, and what the player has begun stays.
    /// </summary>
    protected virtual void onDayChanged() => RefreshPlayerStatus();

    protected virtual void RefreshPlayerStatus() => HomeUI.RefreshPlayerStatus();

    /// <summary>Called when crystals were bought through the header, for screens that show their number themselves.</summary>
    protected virtual void onCrystalsBought()
    {
    }

    /// <summary>Called when the profile board has closed.</summary>
    protected virtual void onProfileClose()
    {
    }

    protected void ShowProfileBoard() => ShowProfileBoard(REQUESTCODE_PROFILEBOARD, REQUESTCODE_HELPERSELECT, REQUESTCODE_PROFILEBOARD);

    /// <summary>The profile, whose buttons open their screens with these request codes.</summary>
    protected void ShowProfileBoard(int titleRequest, int helperRequest, int otherRequest)
    {
        const int allDecks = 0;
        var board = DialogController.CreateDialog<SettingProfileBoard>();
        board.SetOnTitleSelectClickListener(() => StartScene("scene/TitleSelect", null, titleRequest));
        board.SetOnHelperSelectClickListener(() => StartScene(CardListIntents.Scene, CardListIntents.MakeHelperIntent(), helperRequest));
        board.SetOnDeckSelectClickListener(() => StartScene("scene/DeckList", new Intent().Set("Category", allDecks), otherRequest));
        board.SetOnFriendListClickListener(() => StartScene("scene/FriendAllList", null, otherRequest));
        board.SetOnNotificationClickListener(() => StartScene("scene/OptionPush", null, otherRequest));
        board.SetOnFollowListClickListener(() => StartScene("scene/FavoriteList", null, otherRequest));
        board.SetOnReplayListClickListener(() => StartScene("scene/ReplayEntry", new Intent().Set("mode", ReplayList.Friends), otherRequest));
        board.SetOnConventionHistoryClickListener(() => StartScene("scene/TournamentResults", null, otherRequest));
        board.SetOnCloseListener(onProfileClose);
        board.Show();
    }

    protected void SetTitle(string? title) => HomeUI.SetHomeTitle(title);

    /// <summary>For the first screen of a tab, on every resume.</summary>
    protected void LetBackButtonLeadHome() => HomeUI.GetBackButton().SetOnClickListener(_ => StartScene("scene/Home", null, 0));

    protected void SetBgm(string name) => bgm = name;

    protected void SetCurrentTabButton(int idx) => HomeUI.SelectTab(idx);

    protected void ShowTab(bool visible) => HomeUI.ShowTab(visible);

    protected void ShowHeader(bool visible) => HomeUI.ShowHeader(visible);
}
