using System.Numerics;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>Shows how many turns are left until each of a monster's counter actions. Places beyond the third are ignored.</summary>
public sealed class ActionCounterView : ViewGroup
{
    public const int COUNTER_NUM = 3;

    private readonly CounterView[] counter;

    public ActionCounterView(SceneObject obj) : base(obj)
    {
        counter = [.. Enumerable.Range(1, COUNTER_NUM).Select(number => Need<CounterView>($"Counter{number}"))];
        Array.ForEach(counter, static place => place.SetVisible(false));
    }

    public ActionCounterView(string path) : this(Inflate(path))
    {
    }

    /// <summary>Shows a counter, or hides its place for null. An overdue one stays at 0. True when a change is played.</summary>
    public bool SetCounter(int idx, QuestBattleManager.ActionCounter? actionCounter, int count, bool animate)
    {
        if (counter.ElementAtOrDefault(idx) is not { } place)
        {
            return false;
        }

        place.SetVisible(actionCounter is not null);
        return actionCounter is not null && place.SetActionCounter(actionCounter, Math.Max(count, 0), animate);
    }

    public QuestBattleManager.ActionCounter? GetActionCounter(int position) => counter.ElementAtOrDefault(position)?.counter;

    public Vector3 GetCounterPosition(int idx) => (counter.ElementAtOrDefault(idx) ?? (View)this).GetGlobalPosition();

    public void Select(int index)
    {
        Array.ForEach(counter, static place => place.navi.Unselect());
        counter.ElementAtOrDefault(index)?.navi.Select();
    }

    public void Unselect() => Select(-1);

    private sealed class CounterView : View
    {
        private readonly TextView txtValue;
        private int lastCount = -1;

        public CounterView(SceneObject obj) : base(obj)
        {
            txtValue = Need<TextView>("Value");
            navi = Need<ViewNavigationEffect>("navi");
            Stop();
        }

        public ViewNavigationEffect navi { get; }

        public QuestBattleManager.ActionCounter? counter { get; private set; }

        public bool SetActionCounter(QuestBattleManager.ActionCounter counter, int count, bool animate)
        {
            var isChange = lastCount != -1 && lastCount != count;
            (this.counter, lastCount) = (counter, count);
            txtValue.SetText($"{count}");
            if (!isChange)
            {
                return false;
            }

            // From 1 down the action comes with the monster's next turn, and "Loop" keeps warning of it.
            if (count <= 1 && !animate)
            {
                Play("Loop");
            }
            else
            {
                Play("Countdown", count <= 1 ? _ => Play("Loop") : null);
            }

            return true;
        }
    }
}
