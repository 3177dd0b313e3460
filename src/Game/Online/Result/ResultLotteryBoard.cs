using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>Shows one prize of a battle's lottery or of a stamp rally.</summary>
public sealed class ResultLotteryBoard(string path) : CommonDialog(path)
{
    public ResultLotteryBoard() : this("playerbattle/ui/UI_PB_00064000_ResultLottery")
    {
    }

    /// <summary>The prize is that of a stamp.</summary>
    public bool modeBonus { get; set; }

    /// <summary>The stamp's prize is only looked at, not won.</summary>
    public bool modeCheck { get; set; }

    public void Show(Item bonus)
    {
        SetContents(bonus);
        Show();
    }

    public void SetContents(Item bonus)
    {
        if (modeBonus)
        {
            SetTitle("お宝スタンプラリー");
            Need<View>("word02").SetVisible(!modeCheck);
        }
        else if (LotteryItemData.Get(bonus) is { } prize)
        {
            ShowCaption(prize);
        }

        Need<RewardIcon>("mtp").Show(bonus);
        Write("ItemName", bonus.GetName());
        Write("SheetsValue", $"{Util.NumberString(bonus.count)}コ");
    }

    private void ShowCaption(LotteryItemData prize)
    {
        var caption = Need<TextView>(prize.rarity switch { 1 => "Text_BonusSmall", 3 => "Text_BonusLarge", _ => "Text_BonusMedium" });
        caption.SetVisible(true);
        if (prize.rarity is >= 1 and <= 3)
        {
            caption.SetText(prize.text);
        }
    }
}
