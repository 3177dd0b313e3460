using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

/// <summary>
/// Plays a past battle again from its seed and its records. It takes its opener's full-screen overlay down, and ends under
/// one of its own.
/// </summary>
public sealed class SceneReplay : BattleScene, ReplayControllMenu.EventListener
{
    /// <summary>Asks the opener to open the replay anew, with the intent that comes along.</summary>
    public const int RESULT_RESTART = 2;

    private const string Unreadable = "記録を読み込めないため、\nこのリプレイは再生できません。";
    private const string CutShort = "この対戦の記録はここまでです。";
    private const string Outdated = "アップデートで札やルールが変わったため、\nこの先は再生できません。";
    private const string Garbled = "記録の一部が壊れているため、\n正しく再生できませんでした。";

    private ReplayControllMenu ctrlMenu = null!;
    private ReplayMenu replayMenu = null!;
    private StateReplay stateReplay = null!;
    private BattleServer.RoomInfo _room = null!;
    private ReplayTape _tape = null!;
    private float timeScale = 1;
    private bool _isStopped;
    private bool _isLeaving;
    private bool _endsFalsely;

    protected override bool IsLive => false;

    /// <summary>As the server has booked it; none for a battle without a result.</summary>
    private BattleServer.PlayerInfo? Winner => _room.player.Find(player => player.uid == GetIntent().Get("winner", 0));

    /// <summary>The records do not tell who won a battle that a player has left, so the list passes that on.</summary>
    public static Intent MakeIntent(ReplayData replay) => new Intent().Set("id", replay.GetId()).Set("winner", replay.GetWinnerID());

    public override void ChangeState(StateController ctrl)
    {
        if (ctrl == stateReplay || ctrl == stateResult)
        {
            base.ChangeState(ctrl);
        }
    }

    public override void RefreshPlayableMark()
    {
    }

    /// <summary>The recorded battle has set the rule.</summary>
    public override void onReady() => Loading.StopLoading();

    public override void onStartGame() => CatchUp(_tape.PlayOpening);

    /// <summary>The result of a battle that was never fought is not shown; a message takes its place.</summary>
    public override void onGameResult(BattleManager.Player player)
    {
        _endsFalsely = !_tape.ConfirmsEnd(player) || (Winner is { } booked && booked.uid != player.uid);
        if (!_endsFalsely)
        {
            this.TellReason(player.enemy);
            base.onGameResult(player);
        }
    }

    public override void FinishBattle()
    {
        if (!_isLeaving)
        {
            _isLeaving = _isStopped = true;
            // The overlay fades in game time.
            Clock.Scale = 1;
            base.FinishBattle();
        }
    }

    void ReplayControllMenu.EventListener.onPlay() => Clock.Scale = timeScale;

    void ReplayControllMenu.EventListener.onPause() => Clock.Scale = 0;

    public void onSpeedChanged(float speed)
    {
        timeScale = speed;
        if (Clock.Scale != 0)
        {
            Clock.Scale = speed;
        }
    }

    public void onMenu() => replayMenu.Open();

    protected override void onCreate()
    {
        base.onCreate();
        stateReplay = new(this);
        LayOutForOnlooker(showsHands: true);

        var menuCanvas = Need<View>("MenuCanvas");
        menuCanvas.AddView(ctrlMenu = new());
        ctrlMenu.SetEventListener(this);
        ctrlMenu.Open();
        menuCanvas.AddView(replayMenu = new());
        replayMenu.SetMenuView(menuView);
        replayMenu.SetOnItemClickListener(onReplayMenuItemClickListener);

        ApiRequest.Get(
            ApiPath.BattleDetail, new JSONClass { ["id"] = GetIntent().Get("id", 0) }, response => SetUp(response["ret"]), Refused);
    }

    protected override void InitializePlayer()
    {
        base.InitializePlayer();
        this.NameSidesForOnlooker();
    }

    protected override void ChangeInitialState()
    {
        disableChangeState = false;
        ChangeState(stateReplay);
        if (battleManager.IsEnd())
        {
            // Given up before the first turn: the result has passed unseen behind the overlay.
            base.ChangeInitialState();
        }
    }

    protected override void onBackClick(ObjectWrapper? obj)
    {
        base.onBackClick(obj);
        ctrlMenu.Open();
    }

    protected override void onBackPressed() => replayMenu.GoBack(ctrlMenu);

    protected override void onFinish() => Clock.Scale = 1;

    private void SetUp(JSONObject detail)
    {
        if (!scene.IsLoaded)
        {
            return;
        }

        ReplayData.NoteViews(GetIntent().Get("id", 0), detail["view_count"].AsInt);
        _room = new(detail, detail["players"][0], detail["players"][1]);
        // Without its seed the battle would be dealt other cards.
        if (!_room.HasBothDecks || _room.seed == 0)
        {
            // Back to the list under its own overlay, so that the empty table is never seen.
            Finish();
            SceneReplayEntry.Tell(Unreadable);
            return;
        }

        _tape = new(battleManager, _room.logs.Childs);
        _room.Seat(battleManager, UserData.GetUid());
        battleManager.Ready();
    }

    /// <summary>A player may have made the battle private since the list was loaded.</summary>
    private bool Refused(JSONObject error)
    {
        Finish();
        return ApiRequest.ShowExpectedError(error, null, ErrorCode.BATTLE_NOT_FOUND);
    }

    private void PlayBattleLog()
    {
        if (_isStopped)
        {
            return;
        }

        _tape.Advance(Clock.GameDelta);
        var hasNoResult = battleManager.IsEnd() ? _endsFalsely : _tape.IsAtEnd;
        if (hasNoResult && !effector.IsPlayEffect())
        {
            var reason = _tape.IsDamaged ? Garbled : _endsFalsely || _tape.HasDrifted ? Outdated : CutShort;
            _isStopped = true;
            SceneReplayEntry.Tell(Winner is { } winner ? $"{reason}\n勝者：{winner.name}" : reason).SetOnCloseListener(FinishBattle);
        }
    }

    private void onReplayMenuItemClickListener(ViewGroup parent, View view, int position)
    {
        switch (position)
        {
            case ReplayMenu.BTN_LOG:
                battleLog.ShowDialog(0);
                break;
            case ReplayMenu.BTN_RESTART:
                SetResult(RESULT_RESTART, GetIntent());
                FinishBattle();
                break;
            case ReplayMenu.BTN_EXIT:
                FinishBattle();
                break;
        }
    }

    private sealed class StateReplay(SceneReplay replay) : StateController(replay)
    {
        public override void onUpdate() => replay.PlayBattleLog();
    }
}
