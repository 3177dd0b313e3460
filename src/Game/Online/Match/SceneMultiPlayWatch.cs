/*
 * Runs a battle that the user only watches, on top of what MultiPlay sets up. The drawer's menu
 * button reaches onMenu, which opens the menu, and the menu's buttons lead to the battle log or to
 * FinishBattle. StateWatch takes the place of the playing states until the result is shown.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Online;

/// <summary>A room's battle as a spectator sees it: both hands face down, the player with the lower id in front.</summary>
public sealed class SceneMultiPlayWatch : MultiPlay, MultiPlayWatchControllMenu.EventListener
{
    private const string AwaitingPlayers = "プレイヤーの準備を待っています";

    private StateWatch stateWatch = null!;
    private MultiPlayWatchControllMenu ctrlMenu = null!;
    private MultiPlayWatchMenu menu = null!;

    protected override bool IsLive => false;

    public override void ChangeState(StateController ctrl)
    {
        // Requests for other states are dropped silently, so a new state has no effect here until
        // it is let through.
        if (ctrl == stateWatch || ctrl == stateResult)
        {
            base.ChangeState(ctrl);
        }
    }

    public override void RefreshPlayableMark()
    {
    }

    public override void FinishBattle()
    {
        Lockstep.Leave();
        Sound.StopSe();
        StartScene("scene/Home", null, 0);
    }

    public void onMenu() => menu.Open();

    public override void onGameResult(BattleManager.Player player)
    {
        menu.Close();
        base.onGameResult(player);
    }

    /// <summary>That the players have left is no fault, and nothing waits for a spectator at the title.</summary>
    public override void onError(string error)
    {
        if (error == BattleConnection.Undecided)
        {
            // Must come before the alert, which it would otherwise close as well.
            DialogController.CloseDialogAll();
            DialogController.ShowAlert("観戦終了", error, FinishBattle);
        }
        else
        {
            base.onError(error);
        }
    }

    protected override BattleManager CreateManager() => new MultiBattleManager(this);

    protected override void onCreate()
    {
        base.onCreate();
        stateWatch = new(this);
        LayOutForOnlooker(showsHands: false);

        var menuCanvas = Need<View>("MenuCanvas");
        menuCanvas.AddView(ctrlMenu = new());
        ctrlMenu.SetEventListener(this);
        ctrlMenu.Open();
        menuCanvas.AddView(menu = new());
        menu.SetMenuView(menuView);
        menu.SetOnItemClickListener(onMenuItemClickListener);
    }

    protected override void InitializePlayer()
    {
        // The base call comes first, since the naming reads the front player and its enemy.
        base.InitializePlayer();
        this.NameSidesForOnlooker();
    }

    protected override void ChangeInitialState()
    {
        base.ChangeInitialState();
        // The filter in ChangeState may have dropped the state that the base asked for, so this
        // one is set explicitly.
        ChangeState(stateWatch);
    }

    protected override void onBackClick(ObjectWrapper? obj)
    {
        base.onBackClick(obj);
        // While the menu is open the drawer stays away; otherwise opening it also restarts its
        // closing delay.
        if (!menu.IsOpen())
        {
            ctrlMenu.Open();
        }
    }

    protected override void onBackPressed() => menu.GoBack(ctrlMenu);

    private void onMenuItemClickListener(ViewGroup parent, View view, int position)
    {
        // Every position but BTN_LOG ends the watching, so a further menu button needs a branch of
        // its own.
        if (position == MultiPlayWatchMenu.BTN_LOG)
        {
            battleLog.ShowDialog(0);
        }
        else
        {
            FinishBattle();
        }
    }

    /// <summary>Takes no input and starts no turn.</summary>
    private sealed class StateWatch(SceneMultiPlayWatch watch) : StateController(watch)
    {
        public override void onUpdate()
        {
            if (manager.IsPreTurn())
            {
                watch.TellOpening(AwaitingPlayers);
            }
        }
    }
}
