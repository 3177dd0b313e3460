/*
 * Pairs the replay menu's three button names with constants in the same order.
 */
namespace Quorvel.Game.Online;

public sealed class ReplayMenu() : ViewerMenu("Replay/ui/UI_RP_30001000_ReplayMenu", "Btn_BattleLog", "Btn_Onemore", "Btn_End")
{
    public const int BTN_LOG = 0;
    public const int BTN_RESTART = 1;
    public const int BTN_EXIT = 2;
}
