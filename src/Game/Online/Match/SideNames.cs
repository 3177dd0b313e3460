using Quorvel.Game.Battle.Play;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

public static class SideNames
{
    /// <summary>The table calls the front side "you". Somebody who did not fight reads the players' names instead.</summary>
    public static void NameSidesForOnlooker(this BattleScene screen)
    {
        var front = screen.GetSelfPlayer();
        if (front.uid == UserData.GetUid())
        {
            return;
        }

        var back = front.enemy;
        screen.battleLog.PlayerNames = (front.name, back.name);
        Write("TurnCounter", "Text_Player", $"{front.name}の番");
        Write("TurnCounter", "Text_Enemy", $"{back.name}の番");
        Write("TurnCall_Player", "Shout", $"{front.name}のターン");
        Write("TurnCall_Enemy", "Shout", $"{back.name}のターン");
        Write("WinText", "Text_Side", front.name);
        Write("LoseText", "Text_Side", front.name);

        void Write(string part, string label, string text) => screen.canvas.Need<View>(part).Need<TextView>(label).SetText(text);
    }
}
