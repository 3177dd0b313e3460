/*
 * Lays a festival's prizes out as a grid and plays, one after another, the stamps a battle has
 * just earned. Show locks the board, has MakeList create the icons and SetContents sort them, and
 * starts ListPlay after a pause. MakeList must run before SetContents, because an icon's place in
 * iconPrizes is also the index of its step. The lock goes only when ListPlay has run through
 * iconPlay.
 */
using System.Globalization;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Online;

/// <summary>The prizes along a festival's points. It stamps what a battle has just reached, and takes no input until then.</summary>
public sealed class StampRallyBoard(string path) : CommonDialog(path)
{
    private const int Columns = 4;
    private const int MostSteps = 27;
    private const int PauseBeforeOldStamps = 100;
    private const int PauseBeforeNewStamps = 500;
    private const int PauseAfterPrize = 600;

    private readonly List<StampIcon> iconPrizes = [];
    private readonly List<StampIcon> iconPlay = [];
    private bool cancelable;

    public StampRallyBoard() : this("stamprally/ui/UI_SR_00001000_StampRallyBoard")
    {
    }

    /// <summary>The points include those of the battle just fought; a lobby has neither such points nor prizes.</summary>
    public void Show(VSFestivalSchedule battle, int point, int getPoint, List<Item>? getBonus)
    {
        Lock(true);
        MakeList(battle);
        SetContents(battle, point, getPoint, getBonus);
        Later(PauseBeforeNewStamps, () => ListPlay(0));
        Show();
    }

    /// <summary>Lays the stamps of the rally out.</summary>
    public void MakeList(VSFestivalSchedule battle)
    {
        foreach (var (index, step) in battle.bonus!.bonus.Take(MostSteps).Index())
        {
            iconPrizes.Add(AddStamp(step, LineOf(index), (index % Columns) + 1));
        }
    }

    /// <summary>Shows how far the player has come, and takes note of the stamps that are to be played.</summary>
    public void SetContents(VSFestivalSchedule battle, int point, int getPoint, List<Item>? getBonus)
    {
        foreach (var (index, icon) in iconPrizes.Index())
        {
            var step = battle.bonus!.bonus[index];
            // With 120 points, 30 of them new, the player stood at 90: a step at 80 was passed,
            // one at 100 is stamped now and one at 150 is to come. A passed step is played again
            // only if it loops and getBonus holds its item's id; a null getBonus counts as no win.
            var wasPassed = step.point <= point - getPoint;
            var isWonAgain = step.loop != 0 && getBonus?.Exists(won => won.GetId() == icon.GetID()) == true;
            if (wasPassed ? isWonAgain : step.point <= point)
            {
                iconPlay.Add(icon);
                ScrollTo(LineOf(index));
            }
            else if (wasPassed && step.loop == 0)
            {
                Later(PauseBeforeOldStamps, () => icon.Play("Off_Loop"));
            }
            else
            {
                icon.Play("Loop");
            }
        }

        // The end is exclusive: an end at midnight reads as 23:59 of the day before.
        var lastSecond = UnixTime.FromUTCUnixTime(battle.end - 1).ToLocalTime();
        Write("Text_Duration", battle.end == 0 ? "" : lastSecond.ToString("M/d H:mmまで", CultureInfo.InvariantCulture));
        Write("Text_PointValue", $"{Util.NumberString(point)}pt");
    }

    public override bool IsCancelable() => cancelable;

    private static int LineOf(int index) => (index / Columns) + 1;

    private static void ShowPrize(Item item, bool isWon, Action? onClose)
    {
        var board = DialogController.CreateDialog<ResultLotteryBoard>();
        (board.modeBonus, board.modeCheck) = (true, !isWon);
        board.SetOnCloseListener(onClose);
        board.Show(item);
    }

    private StampIcon AddStamp(StampRallyData.Bonus step, int line, int column)
    {
        var icon = new StampIcon(step.item);
        icon.SetOnClickListener(_ =>
        {
            if (cancelable)
            {
                ShowPrize(step.item, isWon: false, null);
            }
        });
        var row = Need<View>($"Items_{line:00}");
        icon.SetParent(row.Need<View>($"mtp_{column:00}"), false);
        row.Write($"Text_Point_{column:00}", $"{Util.NumberString(step.point)}pt");
        return icon;
    }

    private void ScrollTo(int line)
    {
        if (line >= 4)
        {
            Need<ScrollView>("Scroll View").SetScrollPosition(line == 4 ? 0.5f : 1, false);
        }
    }

    private void ListPlay(int index)
    {
        // With nothing to play, the first call already ends here and unlocks the board.
        if (index >= iconPlay.Count)
        {
            Lock(false);
            return;
        }

        var icon = iconPlay[index];
        // Each stage starts the next from its callback: stamp, prize dialog, its closing, a pause,
        // then the taken state and the next index. So one prize is closed before the next appears.
        icon.Play("On", _ =>
        {
            icon.Play("On_Loop");
            ShowPrize(icon.GetItem(), isWon: true, () => Later(PauseAfterPrize, () => icon.Play("Off", _ =>
            {
                icon.Play("Off_Loop");
                ListPlay(index + 1);
            })));
        });
    }

    private void Lock(bool isLocked)
    {
        cancelable = !isLocked;
        btnPositive!.SetEnabled(!isLocked);
    }

    private void Later(int msec, Action action) => Runnable.Delay(action, msec, this);
}
