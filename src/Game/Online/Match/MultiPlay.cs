using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Online.BattleServer.PlayerInfo;

namespace Quorvel.Game.Online;

/// <summary>
/// The battle against another player or the server's computer opponent, new or rejoined. Its opener shows the full-screen
/// overlay, which goes once the battle server has let the client in.
/// </summary>
public class MultiPlay : BattleScene, MultiBattleManager.EventListener
{
    private const string AwaitingReturn = "対戦相手の復帰を待っています";
    private const string AwaitingPreTurn = "対戦相手の準備を待っています";
    private const string AwaitingVerdict = "勝負あり！　対戦相手の確認を待っています";

    private bool isNpc;
    private bool _isAwaitingReturn;
    private StateVerdict _stateVerdict = null!;

    protected MultiBattleManager Lockstep => (MultiBattleManager)battleManager;

    private bool IsBeforeFirstTurn => battleManager.GetTurnCount() == 0;

    public override int GetBattleType() => UserData.GetBattleType() switch
    {
        UserData.BATTLE_RANK or UserData.BATTLE_FESTA => UserMissionProgress.BATTLE_RANK_MATCH,
        UserData.BATTLE_FREE => UserMissionProgress.BATTLE_FREE_MATCH,
        _ => UserMissionProgress.BATTLE_ROOM_MATCH,
    };

    public override void PlayBgm()
    {
        if (VSFestivalSchedule.GetFromKind(UserData.GetBattleType(), ApiRequest.GetServerTime())?.bgm is { Length: > 0 } bgm)
        {
            Sound.PlayBgm("sound/bgm/" + bgm, true);
        }
        else
        {
            base.PlayBgm();
        }
    }

    /// <summary>The room has set the rule.</summary>
    public override void onReady() => Loading.StopLoading();

    public override void onStartGame()
    {
        if (Lockstep.RequireRecovery())
        {
            CatchUp(null);
        }
        else
        {
            base.onStartGame();
        }
    }

    public override void onTurnStart(BattleManager.Player player)
    {
        base.onTurnStart(player);
        CloseAlert();
    }

    /// <summary>The next turn begins only when its player is there, so the table names who is due already now.</summary>
    public override void onTurnEnd(BattleManager.Player player)
    {
        base.onTurnEnd(player);
        effector.PassTurn(toSelf: !battleManager.IsSelf(player));
    }

    /// <summary>The opponent's answers come as records.</summary>
    public override void onSelectTarget(BattleManager.Player player, int mode, BattleManager.Card? card, BattleManager.TargetMask mask)
    {
        if (battleManager.IsSelf(player))
        {
            base.onSelectTarget(player, mode, card, mask);
        }
    }

    /// <summary>Nobody is waited for any more.</summary>
    public override void onGameResult(BattleManager.Player player)
    {
        CloseAlert();
        enemyAlertView.Close();
        var loser = player.enemy;
        // A player who slept through the end is back on the line by the time it is told.
        var isAway = loser.uid == UserData.GetUid() || Lockstep.GetPlayerState(loser.gid) == STATE_DISCONNECT;
        this.TellReason(loser, isGone: loser.life > 0 && isAway);
        base.onGameResult(player);
    }

    public virtual void onStateChanged(BattleManager.Player player, int state)
    {
        var isFront = battleManager.IsSelf(player);
        if ((isFront && IsLive) || battleManager.IsEnd())
        {
            return;
        }

        var (alert, name) = (isFront ? alertView : enemyAlertView, IsLive ? "対戦相手" : player.name);
        switch (state)
        {
            case STATE_DISCONNECT:
                alert.Show($"{name}が離脱しました", false);
                _isAwaitingReturn = IsState(stateTurnEnd) || IsState(stateTurnWait) || IsState(_stateVerdict);
                break;
            case STATE_CONNECT:
                alert.Close();
                break;
            case STATE_UNSTABLE:
                alert.Show($"{name}の通信が不安定です", false);
                break;
            case STATE_RECONNECT when alert.IsVisible():
                CloseAlert();
                alert.Show($"{name}が復帰しました", true);
                break;
        }
    }

    public override void FinishBattle() => Loading.StartLoading(true, () =>
    {
        Sound.StopSe();
        var opened = GetIntent();
        MatchResultIntents.Collect(result => StartScene(MatchResultIntents.Scene, result
            .Set("returnTitle", opened.Get("returnTitle", false))
            .Set("roomId", opened.Get("roomId", -1))
            .Set("owner", opened.Get("owner", false)), 0));
    });

    /// <summary>Says what the opening waits for, and again after another line has taken its place.</summary>
    protected void TellOpening(string awaited)
    {
        if (!alertView.IsVisible() && !battleManager.IsEnd())
        {
            alertView.Show(awaited, false);
        }
    }

    protected override void ChangeInitialState()
    {
        // All are ready, and whoever begins is not there to do it: no turn has told the flag anything yet.
        if (IsBeforeFirstTurn && !battleManager.IsPreTurn())
        {
            effector.PassTurn(battleManager.IsSelfTurn());
        }

        base.ChangeInitialState();
    }

    protected override BattleManager CreateManager() => isNpc ? new MultiNpcBattleManager(this) : new MultiBattleManager(this);

    protected override void onCreate()
    {
        isNpc = GetIntent().Get("npc", false);
        base.onCreate();
        stateTurnEnd = new StateTurnEnd(this);
        _stateVerdict = new(this);
        stateTurnWait = isNpc ? new StateTurnEnemy(this) : new StateTurnWait(this);

        Lockstep.Ready(GetIntent().Get<string?>("url", null));
    }

    protected override void onUpdate()
    {
        base.onUpdate();
        if (_isAwaitingReturn && IsState(stateTurnPlay))
        {
            // The rival has left after its turn, while the table was still showing it.
            CloseAlert();
        }

        if (_isAwaitingReturn)
        {
            var seconds = Lockstep.GetSecondsToReturn(GetSelfPlayer().enemy.gid);
            alertView.Show(seconds > 0 ? $"{AwaitingReturn}（あと{seconds}秒）" : AwaitingReturn, false);
        }

        if (IsLive && battleManager.IsDecided() && !battleManager.IsEnd() && !IsState(_stateVerdict))
        {
            ChangeState(_stateVerdict);
        }
    }

    protected override void onFinish() => Lockstep.Leave();

    // A screen that is replaced by the next one hears no onFinish.
    protected override void onDestroy() => Lockstep?.Leave();

    private void LookForRival() => _isAwaitingReturn = Lockstep.GetPlayerState(GetSelfPlayer().enemy.gid) == STATE_DISCONNECT;

    private void CloseAlert()
    {
        _isAwaitingReturn = false;
        alertView.Close();
    }

    /// <summary>Says why nothing happens after the own move, when the opponent is the reason.</summary>
    private new sealed class StateTurnEnd(MultiPlay multi) : BattleScene.StateTurnEnd(multi)
    {
        public override void onStart()
        {
            base.onStart();
            if (!multi.IsBeforeFirstTurn)
            {
                multi.LookForRival();
            }
        }

        public override void onUpdate()
        {
            base.onUpdate();
            if (multi.IsBeforeFirstTurn)
            {
                multi.TellOpening(AwaitingPreTurn);
            }
        }
    }

    /// <summary>The player may have come back into a battle that the opponent has left meanwhile.</summary>
    private new sealed class StateTurnWait(MultiPlay multi) : BattleScene.StateTurnWait(multi)
    {
        public override void onStart() => multi.LookForRival();
    }

    /// <summary>The last blow has fallen here, but the battle is over only when the opponent's machine has said so too.</summary>
    private sealed class StateVerdict(MultiPlay multi) : StateController(multi)
    {
        /// <summary>An honest opponent's word comes sooner, and then nothing is said.</summary>
        private const float SecondsToConfirm = 1;

        private float _waited;

        public override void onStart()
        {
            game.SlideOutTurnButtons();
            game.SelectUnit(null, true);
            game.ClearPlayableMark();
            multi.retireDialog?.Close();
            multi.LookForRival();
        }

        public override void onUpdate()
        {
            if (!manager.IsEnd() && !game.effector.IsPlayEffect() && (_waited += Clock.RealDelta) > SecondsToConfirm)
            {
                game.alertView.Show(AwaitingVerdict, false);
            }
        }

        public override void RefreshMarks() { }
    }

    /// <summary>The computer's turn: its next move is asked for whenever the table has shown the last one.</summary>
    private sealed class StateTurnEnemy(MultiPlay multi) : BattleScene.StateTurnWait(multi)
    {
        public override void onUpdate()
        {
            base.onUpdate();
            if (!game.disableInput)
            {
                ((MultiNpcBattleManager)manager).EnemyAction();
            }
        }
    }
}
