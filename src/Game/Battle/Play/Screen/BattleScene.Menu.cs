/*
 * Handles the back key, the entries of the menu button and the stamp menu. Giving up and stamps go
 * to battleManager, while the other entries open a dialog or menu on this screen.
 */
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    private const float DIALOG_OFFSET_Y = -200;

    /// <summary>The last question about giving up; a battle that is decided takes it back.</summary>
    protected RetireConfirmDialog? retireDialog;

    /// <summary>The back key never leaves a battle.</summary>
    protected override void onBackPressed()
    {
        // The order decides what the key does: an open stamp menu closes first, then a pending
        // choice is cancelled, and the alert is left for a stamp menu that reports itself closed.
        if (stampMenu.IsOpen())
        {
            stampMenu.Close();
        }
        else if (IsState(stateSelectTarget))
        {
            onCancelClick(null);
        }
        else if (stampMenu.IsClose())
        {
            alertView.Show("Backキーは使用できません", true);
        }
    }

    protected virtual void onMenuClick(ViewGroup parent, View view, int index)
    {
        switch (index)
        {
            // Once the battle has ended this case no longer matches, and the click does nothing.
            case MenuButton.BTN_SURRENDER when !battleManager.IsEnd():
                retireDialog = DialogController.ShowDialog<RetireConfirmDialog>();
                retireDialog.SetOnPositiveClickListener(() => battleManager.Surrender(GetPlayerView().GetGid()));
                break;
            case MenuButton.BTN_OPTION:
                DialogController.ShowDialog<BattleOptionDialog>().SetPosY(DIALOG_OFFSET_Y);
                break;
            case MenuButton.BTN_LOG:
                battleLog.ShowDialog(DIALOG_OFFSET_Y);
                // No player is passed, which ForwardMission takes for the own one.
                ForwardMission(MissionEvent.FUNC_BATTLE_SHOW_LOG, null);
                break;
            case MenuButton.BTN_STAMP:
                stampMenu.Open();
                break;
        }
    }

    private void onStampItemClick(ViewGroup parent, View view, int position) =>
        battleManager.Stamp(battleManager.GetSelfPid(), stampMenu.GetItem(position).GetId());
}
