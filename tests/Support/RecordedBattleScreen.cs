/*
 * Replays a finished random battle on the battle screen. Open registers and opens the scene with a
 * seed and a batch size; onCreate plays the whole battle in advance and queues its log. The
 * Watching state then feeds those records to the manager whenever the effects have been still for
 * a while, until the queue is empty.
 */
using Quorvel.Engine;
using Quorvel.Engine.Assets;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Framework;
using Quorvel.Tools.Battles;

namespace Quorvel.Support;

/// <summary>Shows a battle between two random players, with random decks and rules, from its records.</summary>
public sealed class RecordedBattleScreen : BattleScene
{
    private Queue<JSONObject> _records = [];
    private int _recordsAtOnce;
    private StateController _watching = null!;

    /// <summary>Everything has been played and shown.</summary>
    public bool IsOver => IsState(stateResult);

    protected override bool IsLive => false;

    /// <summary>Each time that the table has caught up, so many records run in one frame, as when they come from the network.</summary>
    public static RecordedBattleScreen Open(PlayerHost host, int seed, int recordsAtOnce)
    {
        Scenes.Register(nameof(RecordedBattleScreen), static () =>
        {
            var script = new SceneObject("script");
            script.Add<RecordedBattleScreen>();
            return [AssetManager.Load<Template>("battle/BattleLayout")!.Create(), script];
        });
        host.Open(nameof(RecordedBattleScreen), new Intent().Set("seed", seed).Set("recordsAtOnce", recordsAtOnce));
        return (RecordedBattleScreen)GetCurrent()!;
    }

    /// <summary>
    /// Drops every state but the result and the watching one, so a change asked for elsewhere
    /// cannot stop the replay.
    /// </summary>
    public override void ChangeState(StateController ctrl)
    {
        if (ctrl == stateResult || ctrl == _watching)
        {
            base.ChangeState(ctrl);
        }
    }

    protected override void ChangeInitialState()
    {
        base.ChangeInitialState();
        // The base's own choice of state passes through the filter above, so watching has to be
        // entered here.
        ChangeState(_watching);
    }

    protected override void onCreate()
    {
        base.onCreate();
        _watching = new Watching(this);
        _recordsAtOnce = GetIntent().Get("recordsAtOnce", 1);
        var battle = RandomBattle.Play(GetIntent().Get("seed", 1));
        // The log is complete before the first frame is shown, and the queue keeps its order.
        _records = new(battle.Log);
        battle.Start(battleManager);
        Loading.StopLoading();
    }

    private sealed class Watching(RecordedBattleScreen screen) : StateController(screen)
    {
        private const int PauseFrames = 12;

        private int _calm;

        public override void onUpdate()
        {
            // Any effect sets the count back to 0, so records run from the 13th still frame on.
            _calm = screen.effector.IsPlayEffect() ? 0 : _calm + 1;
            // Effects are looked at once a frame, so one started by the first record does not hold
            // back the rest of its batch. TryDequeue stands last because it removes a record,
            // which must happen only when that record will run.
            for (var i = 0; _calm > PauseFrames && i < screen._recordsAtOnce && screen._records.TryDequeue(out var record); i++)
            {
                manager.ExecuteLog(record);
            }
        }
    }
}
