using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Play;

/// <summary>Tells what a new level has brought.</summary>
public sealed class LevelUPBoard() : CommonDialog("quest/ui/UI_QR_00013000_LevelUp")
{
    public void Show(int bef, int aftr)
    {
        var (before, after) = (UserLevelData.Get(bef)!, UserLevelData.Get(aftr)!);
        Write("TxtLevel", $"{aftr}");
        Write("TxtMessage_Level_Before", $"レベル{bef}　▶");
        Write("TxtMessage_Level_After", $"レベル{aftr}");
        Write(
            "TxtMessage_Details",
            "スタミナが全回復した！<color=#00FF0CFF></color>\n"
            + Gain("スタミナ最大値が  ", before.stamina, after.stamina)
            + Gain("デッキ最大数が    ", before.deck, after.deck)
            + Gain("リスペクト上限数が", before.follow, after.follow)
            + Gain("フレンド上限数が  ", before.friend, after.friend));
        Show();
    }

    /// <summary>Two blanks stand for one letter, so that the numbers lie below one another; in this font they are narrower.</summary>
    private static string Gain(string limit, int before, int after) =>
        before == after ? "" : $"{limit.Replace("  ", "\u3000")}<color=#00FF0CFF>{after}</color>にアップ！\n";
}
