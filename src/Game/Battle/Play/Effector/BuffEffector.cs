/*
 * Gathers buffs by target in playStack and shows them together. The first one into an empty stack
 * schedules Play with no delay, and those that arrive before it runs join the batch.
 */
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using BattleEffector = Quorvel.Game.Battle.Play.BattleScene.BattleEffector;

namespace Quorvel.Game.Battle.Play;

/// <summary>Sums up the changes of attack and defence that come in one frame, and shows one number and one glow for each target.</summary>
public sealed class BuffEffector(BattleEffector effector, SceneObject owner)
{
    private readonly List<Params> playStack = [];

    public void Buff(Unit unit, int atk, int def, Action? callback) => Add(unit, atk, def, callback);

    public void Buff(PlayerView playerView, int atk, int def, Action? callback) => Add(playerView, atk, def, callback);

    private void Add(object target, int atk, int def, Action? callback)
    {
        if (playStack.Count == 0)
        {
            Runnable.Delay(Play, 0, owner);
        }

        // Target is an object, so this compares references: the same view, not an equal one.
        if (playStack.Find(sum => sum.Target == target) is not { } entry)
        {
            playStack.Add(entry = new(target));
        }

        // Changes of +3 and -1 attack end as a single +2. The callbacks are chained, and a null
        // one adds nothing.
        entry.atk += atk;
        entry.def += def;
        entry.callbacks += callback;
    }

    private void Play()
    {
        var batch = playStack.ToArray();
        // Emptied before anything is shown, so a buff that comes from a callback starts a new
        // batch.
        playStack.Clear();
        foreach (var entry in batch)
        {
            // The sign of the attack sum picks the glow.
            var glow = entry.atk < 0 ? BattleEffector.EFF_DEBUFF : BattleEffector.EFF_BUFF;
            if (entry.Target is Unit unit)
            {
                effector.PlayBuffText(BattleEffector.CentreOf(unit), entry.atk, entry.def);
                effector.PlayEffect(unit, glow, entry.callbacks);
            }
            else
            {
                var place = effector.CentreOf((PlayerView)entry.Target);
                effector.PlayBuffText(place, entry.atk, entry.def);
                effector.PlayEffect(place, glow, entry.callbacks);
            }
        }
    }

    private sealed class Params(object target)
    {
        public int atk;
        public int def;
        public Action? callbacks;

        public object Target { get; } = target;
    }
}
