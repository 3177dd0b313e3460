/*
 * Runs a room from connecting to the start of the battle or the way out. onCreate reads the
 * intent, binds the views and only then connects, since the server's events write to those views.
 * The events arrive through the listener methods, and BoardOf picks the panel each of them
 * concerns. Readiness makes a round trip: DeclareReady tells the server, and the buttons change
 * when onPlayerStateChanged brings the answer. Every forced exit passes through Finish, which sets
 * _isOver so that later events leave the room only once.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Online.BattleServer;

namespace Quorvel.Game.Online;

/// <summary>The waiting room: it follows who comes and goes, and opens the battle when both players are ready.</summary>
public sealed partial class SceneRoom : SceneBase, MatchingServer.EventListener, BattleServer.EventListener
{
    private const int REQUEST_DECK = 3;
    private const int NoDeck = 0;

    private View vsView = null!;
    private ButtonView btnReady = null!;
    private ButtonView btnCancel = null!;
    private NegativeButton btnExit = null!;
    private ButtonView _btnInvite = null!;
    private EnemyInfoView enemyInfoView = null!;
    private SelfInfoView selfInfoView = null!;
    private int deckId = NoDeck;
    private int roomId;
    private bool isOwner;
    private bool isWatch;
    /// <summary>
    /// True from the start of the loading display until StopSpinner ends it, so that the several
    /// paths which call StopSpinner stop it only once.
    /// </summary>
    private bool _isConnecting;
    private bool _isOver;

    // From the tap on, before the server has confirmed it: the battle could not open from behind the deck selection.
    private bool _isReady;

    public void onEnter(PlayerInfo player)
    {
        // Fills the panel before showing it, and replaces a pending invitation if one was drawn
        // there.
        onPlayerStateChanged(player);
        BoardOf(player).SetVisible(true);
        _btnInvite.SetEnabled(IsSeatFree);
    }

    public void onPlayerStateChanged(PlayerInfo player)
    {
        // A spectator has no seat, so news of the spectator's own state has no panel to go to.
        if (isWatch && MatchingServer.IsSelf(player))
        {
            return;
        }

        BoardOf(player).SetPlayerInfo(player);
        if (BoardOf(player) == selfInfoView)
        {
            ShowReady(player.state == PlayerInfo.STATE_READY);
        }
    }

    public void onExit(PlayerInfo? player)
    {
        // Only the leaving of a guest other than this player keeps the room open. A null player,
        // the owner or the player's own exit falls through to leaving.
        if (player is not (null or { isOwner: true }) && !MatchingServer.IsSelf(player))
        {
            BoardOf(player).SetVisible(false);
            _btnInvite.SetEnabled(true);
            // The guest's own invitation is dropped first, so that ShowInvitation brings back the
            // latest friend still waiting and not the one who has just left.
            _invited.RemoveAll(friend => friend.GetUid() == player.uid);
            ShowInvitation();
            return;
        }

        // Who is sent out leaves an owner behind; otherwise the room itself has gone.
        var isSentOut = player?.isOwner != true && MatchingServer.GetRoomInfo()?.player.Exists(static member => member.isOwner) == true;
        LeaveWith(isSentOut ? "オーナーの操作により退室しました。" : "ルームが閉じられました。");
    }

    public void onMatch(string battleUrl)
    {
        // From here on the player can no longer leave by the back key or the exit button, as the
        // battle is about to open.
        EnableBackKey(false);
        btnExit.SetEnabled(false);
        BattleServer.SetEventListener(this);
        BattleServer.Connect(battleUrl, () =>
        {
            // The battle screen makes a connection of its own.
            BattleServer.Disconnect();
            AllowSceneStack(false);
            Loading.StartLoading(true, () =>
            {
                DialogController.CloseDialogAll();
                StopSpinner();
                StartScene(
                    isWatch ? "scene/MultiPlayWatch" : "scene/MultiPlay",
                    new Intent().Set("url", battleUrl).Set("roomId", roomId).Set("owner", isOwner),
                    0);
            });
        });
    }

    public void onDisconnect() => LostLine.Leave(() => LeaveWith("サーバーとの接続が切れました。"));

    public void onError(string error)
    {
        StopSpinner();
        DialogController.ShowError(error, () => LostLine.Leave(Finish));
    }

    public override void Finish()
    {
        // Set first, so that a disconnect caused by closing finds LeaveWith already switched off.
        _isOver = true;
        DialogController.CloseDialogAll();
        base.Finish();
        EndDeckChoice();
    }

    protected override void onCreate()
    {
        base.onCreate();
        AllowSceneStack(true);
        roomId = GetIntent().Get("roomId", 0);
        isOwner = GetIntent().Get("isOwner", true);
        // Without an intent value the player counts as a spectator, who gets no buttons for decks
        // or readiness.
        isWatch = GetIntent().Get("isWatch", true);
        Write("Text_RoomIDValue", $"{roomId}");
        vsView = Need<View>("UI_PB_00014000_VS");
        BindButtons();
        BindBoards();
        ShowReady(false);

        _isConnecting = true;
        Loading.StartLoading(false);
        MatchingServer.SetEventListener(this);
        // The opponent may have come in before the friends were loaded, so the request button is
        // judged again afterwards.
        MatchingServer.Connect(GetIntent().Get("url", ""), () => FriendDataList.Load(() =>
        {
            StopSpinner();
            enemyInfoView.RefreshFriendButton();
        }));
    }

    protected override void onResume()
    {
        base.onResume();
        EnableBackKey(true);
        if (_isOver)
        {
            // Calls the base method, because this class's Finish would close the dialogs again,
            // including the message that says why the room ended.
            base.Finish();
        }
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        if (requestCode == REQUEST_DECK && resultCode == RESULT_OK)
        {
            deckId = DeckSelectIntents.TakeDeck(data);
            selfInfoView.SetDeck(DeckData.GetDeck(deckId)!);
        }

        // Also runs when the selection was cancelled; with a deck chosen, the animation changes to
        // "LoopPop".
        ShowReady(false);
    }

    protected override void onBackPressed() => MatchingServer.Cancel(Finish);

    protected override void onFinish()
    {
        StopSpinner();
        MatchingServer.Disconnect();
    }

    protected override void onDestroy() => MatchingServer.RemoveEventListener(this);

    /// <summary>Leaves, and says why the player had to.</summary>
    private void LeaveWith(string reason)
    {
        if (!_isOver)
        {
            // Finish closes all dialogs, so the message can only be shown after it.
            Finish();
            Tell(reason);
        }
    }

    /// <summary>Calls the player back from the deck selection, which may just be opening when the room ends.</summary>
    private void EndDeckChoice()
    {
        // Repeats with a delay of 0 until this scene is unloaded, finishing whatever other scene
        // is in front. A single look would miss a deck selection that opens a moment later.
        if (!scene.IsLoaded)
        {
            return;
        }

        if (GetCurrent() is { } front && front != this)
        {
            front.Finish();
        }

        Runnable.Delay(EndDeckChoice, 0);
    }

    private static void Tell(string message) => DialogController.ShowAlert("ルームバトル", message);

    private void BindButtons()
    {
        btnReady = Need<ButtonView>("BtnDone");
        btnReady.SetOnClickListener(_ => DeclareReady());
        btnCancel = Need<ButtonView>("BtnRelease");
        btnCancel.SetOnClickListener(_ =>
        {
            // Friend requests return at once, but _isReady stays true until the server's answer,
            // so the deck cannot be changed before then.
            enemyInfoView.SetFriendEnable(true);
            MatchingServer.CancelReady();
        });
        btnExit = Need<NegativeButton>("Btn_ExitRoom");
        btnExit.SetOnClickListener(_ => onBackPressed());
        if (isWatch)
        {
            // A spectator has no button beside it.
            btnExit.SetScreenPosition(btnExit.GetScreenPosition() with { X = Need<View>("Middle").GetScreenPosition().X });
        }

        _btnInvite = Need<ButtonView>("Btn_FrinedInvitation");
        _btnInvite.SetVisible(isOwner && !isWatch);
        _btnInvite.SetOnClickListener(_ => Invite());
    }

    private void BindBoards()
    {
        enemyInfoView = Need<EnemyInfoView>("UI_PB_00023000_GuestBanner");
        enemyInfoView.SetOnKickClickListener(static _ => MatchingServer.Kick(null));
        enemyInfoView.SetOnCancelInvitationClickListener(_ => WithdrawInvitation());
        selfInfoView = Need<SelfInfoView>("UI_PB_00024000_OwnerBanner");
        selfInfoView.SetOnDeckSelectClickListener(_ => ChooseDeck());
        selfInfoView.SetWatchMode(isWatch);
        if (!isOwner)
        {
            // The layout tells an owner what to do while the seat is free.
            Write("Advice", isWatch ? "バトルが始まると\n観戦画面に移ります" : "オーナーが戻るまで\nお待ちください");
        }

        foreach (var board in (PlayerInfoView[])[enemyInfoView, selfInfoView])
        {
            board.EnableButton(!isWatch);
            board.SetVisible(false);
        }
    }

    /// <summary>
    /// A spectator sees the owner on one panel and the guest on the other; a player sees the own
    /// data on selfInfoView, whether owner or guest.
    /// </summary>
    private PlayerInfoView BoardOf(PlayerInfo player) => (isWatch ? player.isOwner : MatchingServer.IsSelf(player)) ? selfInfoView : enemyInfoView;

    private void ShowReady(bool isReady)
    {
        // News of somebody's entry repeats the own state, and may cross the own declaration.
        _isReady = isReady || (_isReady && !btnCancel.GetVisible());
        if (btnCancel.GetVisible() != isReady)
        {
            PointerDispatcher.NoteChange();
        }

        btnReady.SetVisible(!isWatch && !isReady);
        btnCancel.SetVisible(!isWatch && isReady);
        selfInfoView.SetDeckSelectEnabled(!isReady);
        vsView.Play(deckId != NoDeck && !isReady ? "LoopPop" : "LoopStay");
    }

    private void ChooseDeck()
    {
        // Tests the declaration and not the button, so a tap between declaring and the server's
        // answer is refused too.
        if (_isReady)
        {
            Tell("準備中は変更できません\n準備解除ボタンを押してください");
        }
        else
        {
            StartScene(DeckSelectIntents.Scene, DeckSelectIntents.MakeRoomIntent(), REQUEST_DECK);
        }
    }

    private void DeclareReady()
    {
        if (deckId == NoDeck)
        {
            Tell("デッキを選択してください");
        }
        else
        {
            _isReady = true;
            // Stays off until the cancel button is pressed.
            enemyInfoView.SetFriendEnable(false);
            MatchingServer.Ready(deckId);
        }
    }

    private void StopSpinner()
    {
        if (_isConnecting)
        {
            _isConnecting = false;
            Loading.StopLoading();
        }
    }
}
