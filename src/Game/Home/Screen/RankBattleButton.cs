/*
 * Shows the running ranked event, or a locked button with the time until the next. Refresh reads
 * both schedules at server time and sets picture, lock and which countdown is visible, while
 * CountDown only rewrites the numbers. onUpdate does its work about once a second and calls
 * Refresh only when a schedule has changed.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Home;

/// <summary>The button to the ranked battles. It shows the event that runs, counts down, and is locked while none does.</summary>
public sealed class RankBattleButton : View
{
    private const int Second = 1000;
    private const string Pictures = "home/ui/UI_MainButton_";

    private readonly PositiveButton btn;
    private readonly Countdown starting;
    private readonly Countdown expiry;
    private VSFestivalSchedule? validSchedule;
    private VSFestivalSchedule? nextSchedule;
    private long updateTime;

    public RankBattleButton(SceneObject obj) : base(obj)
    {
        btn = Need<PositiveButton>("BtnRank");
        starting = Need<Countdown>("UI_Pop_00002000_Restart");
        expiry = Need<Countdown>("UI_Pop_00001000_InSession");
        Refresh();
    }

    /// <summary>
    /// Passed on to the inner button, since that is the one Refresh locks.
    /// </summary>
    public override void SetOnClickListener(OnClick? listener) => btn.SetOnClickListener(listener);

    public void Refresh()
    {
        var now = ApiRequest.GetServerTime();
        (validSchedule, nextSchedule) = (VSFestivalSchedule.GetValidRank(now), VSFestivalSchedule.GetNextValidRank(now));
        btn.SetClickable(validSchedule is not null);
        // No schedule gives the closed picture; a kind not named here gets the league's.
        btn.SetImageSource(validSchedule?.kind switch
        {
            null => Pictures + "00013220_RankClosed",
            VSFestivalSchedule.FS_KIND_RANK => Pictures + "00013200_Rank",
            VSFestivalSchedule.FS_KIND_FESTIVAL => Pictures + "00013210_BattleFestival",
            _ => Pictures + "00013400_League",
        });
        starting.SetVisible(validSchedule is null && nextSchedule is not null);
        // A plain rank event shows no end time, though CountDown still writes it to the hidden
        // view.
        expiry.SetVisible(validSchedule is { kind: not VSFestivalSchedule.FS_KIND_RANK } && validSchedule.GetRemainTime(now) > 0);
        CountDown(now);
    }

    protected override void onUpdate()
    {
        // This clock only spaces the updates; the schedules are judged by server time.
        if (UnixTime.MSec() - updateTime <= Second)
        {
            return;
        }

        updateTime = UnixTime.MSec();
        var now = ApiRequest.GetServerTime();
        if (VSFestivalSchedule.GetValidRank(now) != validSchedule || VSFestivalSchedule.GetNextValidRank(now) != nextSchedule)
        {
            Refresh();
        }

        CountDown(now);
    }

    private void CountDown(long now)
    {
        expiry.SetSeconds(validSchedule?.GetRemainTime(now) ?? 0);
        // The subtraction binds before ??, so a start of 1000 at 940 gives 60, and no next
        // schedule gives 0.
        starting.SetSeconds(nextSchedule?.start - now ?? 0);
    }

    private sealed class Countdown : View
    {
        private readonly TextView _time;

        public Countdown(SceneObject obj) : base(obj) => _time = Need<TextView>("Text_TimeValue");

        /// <summary>
        /// A moment already past shows as zero until the next Refresh.
        /// </summary>
        public void SetSeconds(long seconds) => _time.SetText(Util.RemainTimeString(Math.Max(seconds, 0)));
    }
}
