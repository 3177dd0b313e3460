/*
 * Gives ViewerMenu two button names, whose order the BTN constants must match.
 */
namespace Quorvel.Game.Online;

public sealed class MultiPlayWatchMenu() : ViewerMenu("Replay/ui/UI_RP_30002000_WatchingMenu", "Btn_BattleLog", "Btn_EndWatching")
{
    public const int BTN_LOG = 0;
    public const int BTN_EXIT = 1;
}
