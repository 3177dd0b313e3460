using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Battle.Play;

// Giving up, and the offer to go on after a defeat.
public partial class BattleSceneQuest
{
    private bool isSurrender;

    // A defeat that came while the player was asked about retiring; the answer decides what becomes of it.
    private BattleManager.Player? _waitingWinner;

    public override void onGameResult(BattleManager.Player player)
    {
        // Saved records may go on with a continue. If they end here, the choice of the first state reports the result again.
        if (!effector.IsEnabled())
        {
            return;
        }

        DropChoice();
        if (battleManager.IsSelf(player) || isSurrender || !battleManager.CanContinue(battleManager.GetSelfPid()))
        {
            base.onGameResult(player);
        }
        else if (retireDialog is not null)
        {
            _waitingWinner = player;
        }
        else
        {
            effector.Wait(() => UserData.Load(() => OfferContinue(lose: () => base.onGameResult(player))));
        }
    }

    protected override void onMenuClick(ViewGroup parent, View view, int index)
    {
        if (index != MenuButton.BTN_SURRENDER)
        {
            base.onMenuClick(parent, view, index);
        }
        else if (!battleManager.IsEnd())
        {
            AskToRetire();
        }
    }

    private void AskToRetire()
    {
        retireDialog = DialogController.ShowDialog<QuestRetireConfirmDialog>();
        retireDialog.SetOnPositiveClickListener(() =>
        {
            isSurrender = true;
            battleManager.Surrender(GetPlayerView().GetGid());
        });
        retireDialog.SetOnCloseListener(() =>
        {
            var winner = _waitingWinner;
            _waitingWinner = null;
            retireDialog = null;
            if (winner is not null)
            {
                onGameResult(winner);
            }
        });
    }

    /// <summary>Every way out of the offer but a purchase that succeeds is the loss.</summary>
    private void OfferContinue(Action lose)
    {
        if (QuestManager.ContinueNonce is not null)
        {
            // The player has taken the offer before the game was closed.
            BuyContinue(lose);
            return;
        }

        if (UserItemData.HasItem(ContinueConfirmDialog.Price) is null)
        {
            lose();
            return;
        }

        // What has just been chosen there would open over the offer.
        btnMenu.Close();
        var dialog = DialogController.ShowDialog<ContinueConfirmDialog>();
        dialog.SetOnCloseListener(lose);
        dialog.SetOnPositiveClickListener(() => dialog.SetOnCloseListener(() => BuyContinue(lose)));
        TutorialTrigger(TutorialData.ID_BATTLE_CONTINUE);
    }

    private void BuyContinue(Action lose)
    {
        var nonce = QuestManager.ContinueNonce ??= ApiRequest.GenerateNonce(0);
        ApiRequest.BuyItem(ContinueConfirmDialog.SHOP_ID, 1, true, Revive, error =>
        {
            // From the title the saved battle comes back to this purchase.
            if (ApiRequest.IsUnsettled(error))
            {
                return false;
            }

            QuestManager.ContinueNonce = null;
            ApiRequest.ShowErrorDialog(error, lose);
            return true;
        }, nonce);
    }

    private void Revive()
    {
        battleManager.Continue(battleManager.GetSelfPid());
        QuestManager.ContinueNonce = null;
        ChangeState(battleManager.IsDuringTurn() ? stateTurnPlay : stateTurnWait);
    }
}
