using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>Lets the player choose which notifications the server may send. The choice is sent on leaving, the game included.</summary>
public sealed class SceneOptionPush : HomeSceneBase
{
    /// <summary>The boxes of the screen, with the topic of each of their check boxes.</summary>
    private static readonly (string Name, int[] Topics)[] Boxes =
    [
        ("UI_Menu_00071100_PushNortification_Srv", [11, 31, 12]),
        ("UI_Menu_00071200_PushNortification_Game", [21, 22, 23]),
        ("UI_Menu_00071300_PushNortification_Admin", [33, 34]),
    ];

    private readonly Dictionary<int, CheckBox> notice = [];

    protected override void onCreate()
    {
        base.onCreate();
        foreach (var (name, topics) in Boxes)
        {
            var box = Need<View>(name);
            box.Need<ButtonView>("BtnPositive").SetOnClickListener(_ => Tick(topics, true));
            box.Need<ButtonView>("BtnNegative").SetOnClickListener(_ => Tick(topics, false));
            foreach (var (index, topic) in topics.Index())
            {
                notice[topic] = box.Need<CheckBox>($"Check{index + 1:D2}");
                notice[topic].SetChecked(UserData.GetNotice().Contains(topic));
            }
        }

        App.Quitting += Store;
    }

    protected override void onResume()
    {
        base.onResume();
        SetCurrentTabButton(HomeUI.TAB_MENU);
        SetTitle("プッシュ通知設定");
    }

    protected override void onPause()
    {
        // When everything is closed for the title, there may be no server to tell.
        if (IsFinishing())
        {
            Store();
        }

        base.onPause();
    }

    protected override void onDestroy()
    {
        App.Quitting -= Store;
        base.onDestroy();
    }

    protected override void onTabChanged(int position) => StoreOptionData(() => base.onTabChanged(position));

    private void Store() => StoreOptionData(static () => { });

    private void Tick(int[] topics, bool isChecked) => Array.ForEach(topics, topic => notice[topic].SetChecked(isChecked));

    /// <summary>Topics that have no check box here stay as they are.</summary>
    private void StoreOptionData(Action then)
    {
        HashSet<int> chosen = [.. UserData.GetNotice().Except(notice.Keys), .. notice.Keys.Where(topic => notice[topic].IsChecked())];
        if (chosen.SetEquals(UserData.GetNotice()))
        {
            then();
        }
        else
        {
            UserData.SetNotify(chosen, then);
        }
    }
}
