/*
 * Puts the two players' names into the battle log, turn counter, turn calls and verdict texts when
 * the viewer is not the front player.
 */
using System.Globalization;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

public static class SideNames
{
    private const int LettersOnFlag = 5;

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
        var turns = screen.battleLog.TurnHeadings = (Own: $"{front.name}のターン", Other: $"{back.name}のターン");
        Write("TurnCounter", "Text_Player", $"{Shorten(front.name)}の番");
        Write("TurnCounter", "Text_Enemy", $"{Shorten(back.name)}の番");
        Write("TurnCall_Player", "Shout", turns.Own);
        Write("TurnCall_Enemy", "Shout", turns.Other);
        // Both verdicts name the front player, since winning and losing are told from that side.
        Write("WinText", "Text_Side", front.name);
        Write("LoseText", "Text_Side", front.name);

        void Write(string part, string label, string text) => screen.canvas.Need<View>(part).Write(label, text);
    }

    /// <summary>
    /// Counts text elements, not chars, so that a combined character is not cut apart. Five letters
    /// stay whole; "ABCDEF" becomes "ABCD…", which again takes five places.
    /// </summary>
    private static string Shorten(string name) =>
        new StringInfo(name) is { LengthInTextElements: > LettersOnFlag } letters ? letters.SubstringByTextElements(0, LettersOnFlag - 1) + "…" : name;
}
