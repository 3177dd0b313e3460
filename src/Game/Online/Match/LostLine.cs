using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

public static class LostLine
{
    /// <summary>
    /// Leaves a screen that has lost the server. A battle may have been opened at the same moment, which the player would
    /// lose unseen: the title leads into it.
    /// </summary>
    public static void Leave(Action leave)
    {
        UserData.ClearCache();
        UserData.Load(() =>
        {
            if (UserData.InBattle() || UserData.InBattleFinished())
            {
                SceneBase.StartNewScene("Title");
            }
            else
            {
                leave();
            }
        });
    }
}
