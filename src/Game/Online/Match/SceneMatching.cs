using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Online;

/// <summary>Waits for an opponent, presents both players and opens their battle. It stops the overlay of its opener.</summary>
public sealed class SceneMatching : SceneBase, MatchingServer.EventListener, BattleServer.EventListener
{
    private ButtonView btnCancel = null!;
    private View _timeCount = null!;
    private TipsView tips = null!;
    private VersusView versusView = null!;
    private bool _isQueued;
    private bool _wantsToLeave;

    /// <summary>
    /// Leaves with the server's consent, which may just have made a pair: whoever left unheard would lose a battle without
    /// having seen it. So a wish that comes before the server has let the client in waits for that.
    /// </summary>
    public void MatchingCancel()
    {
        _wantsToLeave = true;
        btnCancel.SetEnabled(false);
        if (_isQueued)
        {
            MatchingServer.Cancel(Finish);
        }
    }

    public void onMatch(string battleUrl)
    {
        _isQueued = false;
        EnableBackKey(false);
        btnCancel.SetVisible(false);
        _timeCount.Stop();
        _timeCount.SetVisible(false);
        tips.Close();
        BattleServer.SetEventListener(this);
        BattleServer.Connect(battleUrl, () => Present(battleUrl));
    }

    public void onDisconnect() => LostLine.Leave(Finish);

    public void onError(string error) => DialogController.ShowError(error, onDisconnect);

    protected override void onCreate()
    {
        base.onCreate();
        AllowSceneStack(false);
        btnCancel = Need<ButtonView>("BtnCancel");
        btnCancel.SetOnClickListener(_ => MatchingCancel());
        _timeCount = Need<View>("Cap_Sys_00005000_TimeCount");
        tips = Need<TipsView>("UI_DL_00002000_Tips");
        versusView = Need<VersusView>("VersusView");
        var schedule = VSFestivalSchedule.GetFromKind(GetIntent().Get("kind", -1), ApiRequest.GetServerTime());
        Write("Text_Title", schedule?.name ?? "");

        MatchingServer.SetEventListener(this);
        MatchingServer.Connect(GetIntent().Get("url", ""), () =>
        {
            _isQueued = true;
            if (_wantsToLeave)
            {
                MatchingCancel();
            }
        });
    }

    protected override void onResume()
    {
        base.onResume();
        EnableBackKey(true);
        Loading.StopLoading();
        _timeCount.Play("Loop");
        tips.Show();
    }

    protected override void onBackPressed() => MatchingCancel();

    protected override void onFinish()
    {
        MatchingServer.Disconnect();
        BattleServer.Disconnect();
    }

    protected override void onDestroy() => MatchingServer.RemoveEventListener(this);

    /// <summary>The connection was made only to learn the room; the battle screen makes its own.</summary>
    private void Present(string battleUrl)
    {
        BattleServer.Disconnect();
        Need<View>("Cap_Sys_00002500_Matching").SetVisible(false);
        versusView.ShowRoom(() => Loading.StartLoading(true, () =>
            StartScene("scene/MultiPlay", new Intent().Set("url", battleUrl).Set("npc", BattleServer.IsNpcBattle()), 0)));
    }
}
