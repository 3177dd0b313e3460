/*
 * Shows the missions of the chosen tab, either those whose reward has been taken or the others,
 * and lets the player take rewards. Resuming, switching a tab or the toggle, a new day and a taken
 * reward all lead to Refresh, which loads the missions, filters them and updates the list, the
 * empty text and the badges. Presses in the rows come back through the listeners set in onCreate.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>The player's missions by group, with their progress and rewards.</summary>
public sealed partial class SceneMission : HomeSceneBase
{
    private MissionListView listView = null!;
    private ToggleButtonGroup _tabs = null!;
    private ToggleButton _showReceived = null!;

    public DetailView detailView { get; private set; } = null!;

    protected override void onCreate()
    {
        base.onCreate();
        AllowSceneStack(false);
        UserMissionData.ClearCache();
        _tabs = Need<ToggleButtonGroup>("Tabs");
        // Checked before the listener is attached, so that this first choice starts no Refresh
        // while _showReceived and listView are still unset; onResume makes the first one.
        _tabs.Check(MissionTabs.Daily);
        _tabs.SetOnCheckedChangeListener((_, _) => Refresh());
        _showReceived = Need<ToggleButton>("Received");
        _showReceived.SetOnCheckedChangeListener((_, _) => Refresh());
        listView = Need<MissionListView>("Scroll View");
        listView.SetOnCompleteClickListener(Receive);
        listView.SetOnChallengeClickListener(static link => WebDialog.JumpLink(link));
        detailView = Need<DetailView>("DetailView");
        Need<ButtonView>("BtnLead").SetOnClickListener(_ => StartScene("scene/QuestEntry", null, 0));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("ミッション");
        SetResult(RESULT_OK, null);
        Refresh();
        TouchBadge(UserBadgeData.HOME_MISSION);
        Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.SCENE_MISSION));
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        // Noted before the login bonus and the reload, to be compared with what still waits
        // afterwards.
        var waiting = UserMissionData.GetWaitingRewards();
        // Signing in for the day is a mission too.
        UserData.GetLoginBonus(() => UserMissionData.Load(() =>
        {
            Refresh();
            TouchBadge(UserBadgeData.HOME_MISSION);
            // With A and B waiting before and only B after, A remains and the alert is shown;
            // rewards that are new today do not count.
            if (waiting.Except(UserMissionData.GetWaitingRewards()).Any())
            {
                DialogController.ShowAlert("ミッション", "受け取っていなかった報酬を\nプレゼントボックスにお届けしました。");
            }
        }));
    }

    private void Refresh() => UserMissionData.Load(() =>
    {
        var missions = UserMissionData.All.ToList();
        var isReceived = _showReceived.IsChecked();
        // The state test is itself compared with the toggle. With the toggle off, a finished
        // mission gives true == false and is hidden, while a completed one gives false == false
        // and is shown.
        var shown = missions.FindAll(mission => mission.IsVisible()
            && mission.state == UserMissionData.STATE_FINISH == isReceived
            && MissionTabs.Of(mission.GetPosition()) == _tabs.GetCheckButtonIdx());
        listView.SetScrollPosition(0, false);
        listView.SetList(shown);
        Need<View>("Empty").SetVisible(shown.Count == 0);
        Write(
            "Text_ItemNone",
            isReceived ? "受け取った報酬はまだありません。\n冒険を進めてみましょう。" : "いま挑戦できるミッションはありません。\nまたあとで確認してください。");
        // Gets the unfiltered list, so that tabs other than the chosen one are marked too.
        CheckBadge(missions);
    });

    /// <summary>Marks the tabs on which a reward waits.</summary>
    private void CheckBadge(List<UserMissionData> missions)
    {
        for (var tab = 0; tab < _tabs.GetChildCount(); tab++)
        {
            var waits = missions.Exists(mission => mission.IsComplete() && MissionTabs.Of(mission.GetPosition()) == tab);
            _tabs.GetChildAt(tab).Need<View>("Badge").SetVisible(waits);
        }
    }

    private void Receive(UserMissionData mission) => UserMissionData.GetReward(mission.GetId(), () =>
    {
        DialogController.CreateDialog<MissionItemReceiveBoard>().Show(mission.GetRewardItem().GetInnerItems());
        // A reward taken may open the next mission, which may already be achieved.
        UserMissionData.ClearCache();
        Refresh();
        RefreshPlayerStatus();
    });
}
