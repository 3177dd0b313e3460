using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

public static class VerdictReason
{
    /// <summary>Says under the verdict why somebody has lost without a last blow. Whoever gives up knows why.</summary>
    public static void TellReason(this BattleScene screen, BattleManager.Player loser, bool isGone = false)
    {
        var isOwn = loser.uid == UserData.GetUid();
        if (!isGone && (isOwn || !loser.isSurrender))
        {
            return;
        }

        foreach (var verdict in (string[])["WinText", "LoseText"])
        {
            var reason = screen.canvas.Need<View>(verdict).Need<TextView>("Text_Reason");
            reason.SetText(isOwn ? "時間内に戻れませんでした" : loser.name + (loser.isSurrender ? "がリタイアしました" : "が戻りませんでした"));
            reason.SetActive(true);
        }
    }
}
