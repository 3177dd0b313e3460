/*
 * Shows a battle's points as a series of counting numbers and then reports that it is done.
 * SetData writes the starting values and queues a phase for each part; Start takes the first, and
 * each finished count calls NextCount after a pause until the queue is empty and the callback
 * runs. The last phase counts the accumulated points and moves the gauge along with them. SetData
 * must come before Start, and so must SetCallback if the end is to be heard.
 */
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Online;

/// <summary>Counts up what a ranked or festival battle brought, part by part, and then moves the gauge to the next goal.</summary>
public sealed class ResultRankPointView(SceneObject obj) : View(obj)
{
    private const float PointsPerSecond = 40;
    private const int PauseAfterPhase = 500;

    private readonly Queue<Phase> _phases = [];
    private UserBattleData battle = null!;
    private View _goal = null!;
    private float _phaseSeconds;
    private Action? finish;

    private bool IsFestival => battle.GetKind() == VSFestivalSchedule.FS_KIND_FESTIVAL;

    /// <summary>The accumulated points are those from before the battle.</summary>
    public void SetData(int pointBase, int pointMatch, int pointWin, int pointTotal, int pointAccum, UserBattleData battle)
    {
        this.battle = battle;
        // Every phase takes the time of the base points, at most one second: 20 points give 0.5,
        // 40 or more give 1, and a negative number gives 0.
        _phaseSeconds = Math.Min(Math.Max(pointBase, 0) / PointsPerSecond, 1);
        _phases.Clear();
        Plan("Text_BasePointValue", 0, pointBase);
        Plan("Text_MatchingPointValue", 0, pointMatch, isSkipped: pointMatch == 0);
        Plan("Text_WinningPointValue", 0, pointWin, isSkipped: pointWin == 0);
        Plan("Text_TotalPointValue", 0, pointTotal);
        // Must stay the last to be planned, since CountPoint moves the gauge during the phase that
        // leaves the queue empty.
        Plan("Text_AccumulationPoint", pointAccum, pointAccum + pointTotal);

        Need<View>("NextRank").SetVisible(!IsFestival);
        Need<View>("NextAcquired").SetVisible(IsFestival);
        if (!IsFestival)
        {
            Play("NoStreak");
        }

        _goal = Need<View>(IsFestival ? "NextAcquired" : "NextRank");
        FillGauge(pointAccum);
    }

    public void SetCallback(Action? callback) => finish = callback;

    public void Start() => NextCount();

    /// <summary>How far the points have come from the present rank towards the next; 1 at the top.</summary>
    public static float GetRankRatio(int exp) => GetRatio(exp, RankData.GetData(exp).point, RankData.GetNext(exp)?.point ?? 0);

    /// <summary>How far the points have come towards the next stamp; 1 behind the last.</summary>
    public float GetBonusRatio(int exp) =>
        GetRatio(exp, battle.GetBonus()?.GetPrevPoint(exp) ?? 0, battle.GetBonus()?.GetNextPoint(exp) ?? 0);

    /// <summary>
    /// The cast comes before the division, which would otherwise drop the fraction: 150 between 100
    /// and 200 gives 0.5. Callers pass 0 as the goal when there is none, which leads to 1.
    /// </summary>
    private static float GetRatio(int exp, int from, int to) => exp < to ? (float)(exp - from) / (to - from) : 1;

    private void Plan(string textName, int from, int to, bool isSkipped = false)
    {
        var text = Need<TextView>(textName);
        // A skipped part still shows its starting number; it just gets no phase and so no pause.
        text.SetText(Util.NumberString(from));
        if (!isSkipped)
        {
            _phases.Enqueue(new(text, from, to));
        }
    }

    private void NextCount()
    {
        if (_phases.TryDequeue(out var phase))
        {
            CountPoint(phase);
        }
        else
        {
            finish?.Invoke();
        }
    }

    private void CountPoint(Phase phase)
    {
        var sound = new CountingSound();
        Tweens.Value(this, phase.From, phase.To, _phaseSeconds, value =>
        {
            sound.Tick();
            phase.Text.SetText(Util.NumberString((int)value));
            // NextCount has already taken this phase out, so an empty queue means that the last
            // one is running.
            if (_phases.Count == 0)
            {
                FillGauge((int)value);
            }
        }).Then(() => Runnable.Delay(NextCount, PauseAfterPhase, this));
    }

    /// <summary>Beyond the last goal the gauge stays as it is.</summary>
    private void FillGauge(int point)
    {
        var next = (IsFestival ? battle.GetBonus()?.GetNextPoint(point) : RankData.GetNext(point)?.point) ?? 0;
        _goal.Write("Text_UpToValue", Util.NumberString(next > 0 ? next - point : 0));
        if (next > 0)
        {
            _goal.Need<ImageView>("Gauge").SetFillAmount(IsFestival ? GetBonusRatio(point) : GetRankRatio(point));
        }
    }

    private sealed record Phase(TextView Text, int From, int To);
}
