/*
 * Sets up the result screen of an online battle and handles the ways out of it. onCreate reads the
 * intent, shows the verdict and wires the buttons; onResume loads the event record and, if there
 * is one, its lottery, and then calls Play to present the gains. The kind of battle decides
 * whether points are counted and which buttons appear. Both exits go through LeaveTo, whose
 * _isLeaving flag also keeps the presentation from opening further boards.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>
/// Closes a battle against another player: the verdict, the points, then one board after the other. It only shows what
/// has been booked, so the player loses nothing by leaving early.
/// </summary>
public sealed partial class SceneMatchResult : SceneBase
{
    /// <summary>
    /// Stands for an intent without a room; such a result neither leaves a room nor offers the way
    /// back to one.
    /// </summary>
    private const int NoRoom = -1;

    private ButtonView btnOK = null!;
    private int kind;
    private int roomId;
    private bool _isLeaving;

    private bool IsTournament => kind is UserData.BATTLE_TOURNAMENT_1 or UserData.BATTLE_TOURNAMENT_2;

    private bool HasPoints => IsTournament || kind is UserData.BATTLE_RANK or UserData.BATTLE_FESTA;

    protected override void onCreate()
    {
        base.onCreate();
        var intent = GetIntent();
        kind = intent.Get("kind", UserData.BATTLE_TOURNAMENT_1);
        roomId = intent.Get("roomId", NoRoom);
        // Must precede ShowVerdict, which reads the rival for the banner. The kind must be set by
        // then too, because HasPoints depends on it.
        ReadGains(intent);
        ShowVerdict(intent.Get("win", true));
        WireButtons();
        Sound.PlayBgm("sound/bgm/bgm_op_02", true);
    }

    protected override void onResume()
    {
        base.onResume();
        EnableBackKey(true);
        UserBattleData.Load(() =>
        {
            // The event may have ended since the battle, and the next one of its kind have begun.
            btlData = VSFestivalSchedule.Get(GetIntent().Get("eventId", 0)) is { } @event ? UserBattleData.Get(@event.id) : null;
            // The prizes are loaded before Play, since ResultLotteryBoard looks its caption up
            // among them. A missing record or an id of 0 goes straight to Play.
            if (btlData?.GetLotteryId() is > 0 and var lotteryId)
            {
                LotteryItemData.Load(lotteryId, Play);
            }
            else
            {
                Play();
            }
        });
    }

    protected override void onBackPressed() => FinishResult();

    private void ShowVerdict(bool isWin)
    {
        Need<View>("UI_PB_00008000_Win").SetVisible(isWin);
        Need<View>("UI_PB_00009000_Lose").SetVisible(!isWin);
        Need<View>("Shine").SetVisible(isWin);
        Need<View>("Feast").SetVisible(isWin);
        Need<SkinIcon>("Img_Self").SetSkin(UserData.GetSkin(), isWin ? SkinData.EMOTION_NORMAL : SkinData.EMOTION_DAMAGE);
        var enemyBanner = Need<OpponentBannerRow>("UI_PB_00021000_OpponentBanner_NEW");
        enemyBanner.SetVisible(rival is not null);
        if (rival is not null)
        {
            enemyBanner.SetData(rival);
        }

        var stamina = GetIntent().Get("stamina", 8);
        Write("Text_StaminaValue", $"{stamina}");
        Need<View>("UI_PB_00010000_ResultReward_NEW").SetVisible(stamina > 0);
        if (!HasPoints)
        {
            Need<View>("Stage").Play("Plain");
        }
    }

    /// <summary>
    /// A battle with points offers OK alone; the others offer back and next instead. btnOK has to
    /// be assigned here before Play disables it.
    /// </summary>
    private void WireButtons()
    {
        var btnBack = Need<ButtonView>("Btn_BackBH");
        btnBack.SetOnClickListener(_ => FinishResult());
        btnBack.SetVisible(!HasPoints);

        btnOK = Need<ButtonView>("Btn_OK");
        btnOK.SetOnClickListener(_ => FinishResult());
        btnOK.SetVisible(HasPoints);

        var btnNext = Need<ButtonView>("Btn_NextBattle");
        btnNext.SetOnClickListener(_ => ToNextScene());
        btnNext.SetVisible(!HasPoints);
        if (kind == UserData.BATTLE_ROOM)
        {
            btnNext.SetText("ルームに戻る");
            // Without a known room there is nothing to return to, so the button stays visible but
            // disabled.
            btnNext.SetEnabled(roomId != NoRoom);
        }
    }

    /// <summary>
    /// The steps run in order: the overlay first, then leaving the room, and the next scene once
    /// that is done.
    /// </summary>
    private void FinishResult() => LeaveTo(() => LeaveRoom(() =>
    {
        if (GetIntent().Get("returnTitle", false))
        {
            StartNewScene("Title");
        }
        else
        {
            StartScene("scene/Home", null, 0);
        }
    }));

    /// <summary>The room keeps the places of its last battle, which are now free for others.</summary>
    private void LeaveRoom(Action then)
    {
        // Inviting nobody gives up the places. ToNextScene does not come through here, because it
        // goes back to the same room.
        if (kind == UserData.BATTLE_ROOM && roomId != NoRoom)
        {
            FriendDataList.BattleInvitate(FriendDataList.Nobody, then);
        }
        else
        {
            then();
        }
    }

    private void ToNextScene() => LeaveTo(() =>
    {
        // A room gets its id and the owner flag back, so that its lobby opens for the same room
        // and role.
        var (lobby, intent) = kind switch
        {
            UserData.BATTLE_RANK or UserData.BATTLE_FESTA => ("scene/RankMatch", null),
            UserData.BATTLE_ROOM => ("scene/RoomTop", new Intent().Set("roomId", roomId).Set("owner", GetIntent().Get("owner", false))),
            _ => ("scene/PlayerBattleTop", (Intent?)new Intent().Set("next", true)),
        };
        StartScene(lobby, intent, 0);
    });

    /// <summary>The next screen stops the overlay once, so only the first way out counts.</summary>
    private void LeaveTo(Action open)
    {
        if (!_isLeaving)
        {
            // Set before the overlay starts, so a second tap or the back key finds it set and does
            // nothing.
            _isLeaving = true;
            Loading.StartLoading(true, open);
        }
    }
}
