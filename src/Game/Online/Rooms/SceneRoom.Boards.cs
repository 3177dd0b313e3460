/*
 * Holds the two panels of the room, one for each seat. PlayerInfoView fills in what they have in
 * common; EnemyInfoView adds kicking, friend requests and the look of a pending invitation, and
 * SelfInfoView adds the deck. The panels decide nothing about the room: the scene passes them
 * player data and listeners, and shows or hides them as a whole. EnableButton has to come before
 * the first SetPlayerInfo, which reads its flag.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Online.BattleServer;

namespace Quorvel.Game.Online;

public sealed partial class SceneRoom
{
    /// <summary>Somebody in one of the room's two seats.</summary>
    private abstract class PlayerInfoView(SceneObject obj) : View(obj)
    {
        /// <summary>False for spectators.</summary>
        protected bool enableButton { get; private set; } = true;

        /// <summary>
        /// Only stores the flag here; the opponent's panel applies it at its next SetPlayerInfo,
        /// while the player's own panel also switches its controls at once.
        /// </summary>
        public virtual void EnableButton(bool enabled) => enableButton = enabled;

        public void SetBoardTitle(bool isOwner) => Write("Text_Title", isOwner ? "オーナー" : "ゲスト");

        public virtual void SetPlayerInfo(PlayerInfo player) => Show(
            player.isOwner, player.name, player.skin, player.winCount, player.rankPoint, isReady: player.state == PlayerInfo.STATE_READY);

        /// <summary>
        /// Takes plain values instead of a PlayerInfo, so that an invited friend, who is not in the
        /// room yet, can fill the same panel.
        /// </summary>
        protected void Show(bool isOwner, string name, int skin, int wins, int rankPoint, bool isReady)
        {
            SetBoardTitle(isOwner);
            Need<SkinIcon>("Img_Player").SetSkin(skin, SkinData.EMOTION_NORMAL);
            Write("Text_Profile", name);
            Write("Text_WinCountValue", Util.NumberString(wins));
            Need<RankMiniIcon>("mtp_RankIcon").point = rankPoint;
            Need<View>("Text_Done").SetVisible(isReady);
            Need<View>("Text_Preparation").SetVisible(!isReady);
        }
    }

    /// <summary>The opponent, or the friend who is waited for; spectators see the guest here.</summary>
    private sealed class EnemyInfoView : PlayerInfoView
    {
        private readonly PositiveButton btnKick;
        private readonly ButtonView btnApply;
        private readonly NegativeButton btnInviteCancel;
        /// <summary>
        /// The button's x from the layout, kept because SetPlayerInfo moves the button to 0
        /// whenever the kick button is hidden.
        /// </summary>
        private readonly float _applyBesideKick;
        private bool _mayApply = true;
        private int _uid;

        public EnemyInfoView(SceneObject obj) : base(obj)
        {
            btnKick = Need<PositiveButton>("Btn_GetAway");
            btnInviteCancel = Need<NegativeButton>("Btn_CancelInvitation");
            btnApply = Need<ButtonView>("Btn_FriendApproach");
            // The listener reads _uid at the moment of the tap, so it follows whoever has the seat
            // by then.
            SetOnApplyClickListener(_ => FriendConfirmBoard.ShowRequestDialog(_uid, RefreshFriendButton));
            _applyBesideKick = btnApply.GetPosX();
        }

        public void SetOnKickClickListener(OnClick listener) => btnKick.SetOnClickListener(listener);

        public void SetOnApplyClickListener(OnClick listener) => btnApply.SetOnClickListener(listener);

        public void SetOnCancelInvitationClickListener(OnClick listener) => btnInviteCancel.SetOnClickListener(listener);

        public override void SetPlayerInfo(PlayerInfo player)
        {
            base.SetPlayerInfo(player);
            _uid = player.uid;
            // An owner sees the button on a guest, a guest does not see it on the owner, and a
            // spectator does not see it at all, as enableButton is false there.
            var mayKick = enableButton && !player.isOwner;
            ShowInvited(false);
            btnKick.SetVisible(mayKick);
            btnApply.SetPosX(mayKick ? _applyBesideKick : 0);
            RefreshFriendButton();
        }

        public void SetInvitePlayerInfo(FriendData friend)
        {
            Show(isOwner: false, friend.GetName(), friend.GetSkin(), friend.GetWin(), friend.GetRankPoint(), isReady: false);
            // Swaps the request button for the cancel button. _uid keeps its old value meanwhile,
            // which the hidden request button cannot use.
            ShowInvited(true);
            btnKick.SetVisible(false);
        }

        public void SetFriendEnable(bool enabled)
        {
            _mayApply = enabled;
            RefreshFriendButton();
        }

        public void RefreshFriendButton()
        {
            // Also runs as a callback of the request dialog and of the friend list's loading,
            // either of which may answer when the screen is already ending.
            if (!content.IsEnding())
            {
                // Needs both the scene's leave, which is withdrawn while the player is ready, and
                // that of the friend list for this uid.
                btnApply.SetEnabled(_mayApply && FriendDataList.CanFriendApply(_uid));
            }
        }

        private void ShowInvited(bool isInvited)
        {
            Need<View>("Disable").SetVisible(isInvited);
            btnInviteCancel.SetVisible(isInvited);
            btnApply.SetVisible(!isInvited);
        }
    }

    /// <summary>The player with the chosen deck; spectators see the owner here.</summary>
    private sealed class SelfInfoView : PlayerInfoView
    {
        private readonly View labelDeckSelect;
        private readonly DeckListRow deckInfo;
        private readonly ButtonView btnDeckSelect;

        public SelfInfoView(SceneObject obj) : base(obj)
        {
            labelDeckSelect = Need<View>("LabelDeckSelect");
            btnDeckSelect = Need<ButtonView>("Btn_DeckSelect");
            deckInfo = Need<DeckListRow>("UI_DE_10001000_DeckBanner");
            deckInfo.ShowSettingIcon(false);
            deckInfo.SetVisible(false);
        }

        public override void EnableButton(bool enabled)
        {
            base.EnableButton(enabled);
            btnDeckSelect.SetVisible(enabled);
            deckInfo.SetEnabled(enabled);
        }

        public void SetDeck(DeckData.Deck deck)
        {
            // From here on the row takes the place of the label and the button, and a tap on it
            // opens the selection just as the button did.
            deckInfo.SetData(deck);
            deckInfo.SetVisible(true);
            labelDeckSelect.SetVisible(false);
            btnDeckSelect.SetVisible(false);
        }

        /// <summary>
        /// Leaves the deck row tappable, so the scene has to check again for readiness when a tap
        /// arrives.
        /// </summary>
        public void SetDeckSelectEnabled(bool enabled) => btnDeckSelect.SetEnabled(enabled);

        public void SetOnDeckSelectClickListener(OnClick listener)
        {
            btnDeckSelect.SetOnClickListener(listener);
            deckInfo.SetOnClickListener(listener);
        }

        public void SetWatchMode(bool isWatch)
        {
            labelDeckSelect.Need<View>("Img_Watch").SetVisible(isWatch);
            if (isWatch)
            {
                labelDeckSelect.Write("Text_LabelDeckSelect", "バトル観戦待機中");
            }
        }
    }
}
