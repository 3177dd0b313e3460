using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

/// <summary>
/// What is to be seen, in the order in which it happened. An entry starts when its turn has come, and holds the queue up until
/// it says that it is done.
/// </summary>
public abstract class EffectQueue(SceneObject screen)
{
    public const int TYPE_PAUSE = -1;
    public const int TYPE_NONE = 0;
    public const int TYPE_INTRO = 1;
    public const int TYPE_MULLIGAN = 3;
    public const int TYPE_START_TURN = 4;
    public const int TYPE_DECK_RESET = 5;
    public const int TYPE_DRAW = 6;
    public const int TYPE_PUT = 7;
    public const int TYPE_SUMMON = 8;
    public const int TYPE_POKER_BUFF = 9;
    public const int TYPE_ENCHANT = 10;
    public const int TYPE_ATTACK = 11;
    public const int TYPE_DAMAGE = 12;
    public const int TYPE_SPELL = 13;
    public const int TYPE_SPELL_END = 14;
    public const int TYPE_SPELL_EFFECT = 15;
    public const int TYPE_SPELL_EFFECT_END = 16;
    public const int TYPE_SKILL = 18;
    public const int TYPE_SKILL_END = 19;
    public const int TYPE_BREAK = 20;
    public const int TYPE_COUNTER = 22;
    public const int TYPE_FINISH = 23;

    /// <summary>Seconds of game time after which an effect counts as stuck; the longest ones take a fifth of that.</summary>
    private const float LongestEffect = 30;

    private readonly List<EffectRunnable> effectQueue = [];
    private EffectRunnable? pauseRunnable;
    private bool enabled = true;

    /// <summary>Queues an effect. Effects of one type that follow each other play together; all others take turns.</summary>
    public EffectRunnable RunEffect(Action<EffectRunnable> run, int type, Action? callback = null)
    {
        var joins = effectQueue is [.., var last] && (last.type == TYPE_NONE || (last.type == type && !PlaysAlone(type)));
        var entry = new EffectRunnable(run, type, !joins, callback) { enabled = enabled };
        effectQueue.Add(entry);
        return entry;
    }

    /// <summary>Calls back and lets the queue go on. An effect ends once, however often it says so.</summary>
    public void EndEffect(EffectRunnable run)
    {
        try
        {
            run.End();
        }
        finally
        {
            // Also where the callback has failed: nobody could end the effect any more.
            effectQueue.Remove(run);
        }
    }

    /// <summary>Whether the next thing to be seen after an effect is of a type.</summary>
    public bool IsNextEffect(EffectRunnable runnable, int type) =>
        effectQueue.SkipWhile(entry => entry != runnable).Skip(1).FirstOrDefault(static entry => entry.type != TYPE_NONE)?.type == type;

    public bool IsPlayEffect() => effectQueue.Count > 0;

    /// <summary>Whether anything is queued that takes time.</summary>
    public bool IsAnimating() => effectQueue.Exists(static entry => entry.type != TYPE_NONE);

    /// <summary>Calls back once everything has played that is queued in this frame or before.</summary>
    public void Wait(Action? callback) => Runnable.Delay(() => Queue(TYPE_NONE, callback, static (_, done) => done()), 0, screen);

    /// <summary>Holds the queue from here on until <see cref="Resume"/>, and calls back when it has stopped.</summary>
    public void Pause(Action? callback) => RunEffect(entry =>
    {
        Resume();
        pauseRunnable = entry;
        callback?.Invoke();
    }, TYPE_PAUSE);

    public void Resume()
    {
        if (pauseRunnable is not null)
        {
            EndEffect(pauseRunnable);
            pauseRunnable = null;
        }
    }

    public bool IsEnabled() => enabled;

    /// <summary>Switches animation on or off, also for what is queued already.</summary>
    public virtual void SetEnabled(bool enabled)
    {
        this.enabled = enabled;
        effectQueue.ForEach(entry => entry.enabled = enabled);
    }

    public override string ToString() => $"Effects queued: {string.Join(' ', effectQueue.Take(12).Select(static entry => entry.type))}";

    /// <summary>Queues an effect that is told whether to animate, and says when it is done.</summary>
    protected void Queue(int type, Action? callback, Action<bool, Action> play) =>
        RunEffect(entry => play(entry.enabled, () => EndEffect(entry)), type, callback);

    /// <summary>Queues an effect that leaves nothing behind on the table, and so is left out without animation.</summary>
    protected void QueueShow(int type, Action? callback, Action<Action> play) => Queue(type, callback, (animate, done) =>
    {
        if (animate)
        {
            play(done);
        }
        else
        {
            done();
        }
    });

    /// <summary>Runs once per frame.</summary>
    protected void StartDueEffects()
    {
        EndStuckEffect();
        for (var i = 0; i < effectQueue.Count && (i == 0 || !effectQueue[i].waitEffect); i++)
        {
            if (effectQueue[i].Run())
            {
                // It may have ended at once, or ended others.
                i = -1;
            }
        }
    }

    // Draws set their own pace. The others have one view between them, which would forget its first caller.
    private static bool PlaysAlone(int type) =>
        type is TYPE_DRAW or TYPE_SKILL or TYPE_START_TURN or TYPE_DECK_RESET or TYPE_SUMMON or TYPE_POKER_BUFF or TYPE_FINISH;

    /// <summary>An effect that never says that it is done must not end the battle for the player. A pause may last.</summary>
    private void EndStuckEffect()
    {
        if (effectQueue is [{ type: not TYPE_PAUSE } head, ..] && head.IsStuck(Clock.GameDelta))
        {
            GameLog.Error($"An effect of type {head.type} never ended.");
            EndEffect(head);
        }
    }

    /// <summary>One entry of the queue. It stays there until its effect ends it.</summary>
    public sealed class EffectRunnable(Action<EffectRunnable> run, int type, bool waitEffect, Action? callback)
    {
        private bool isRun;
        private bool _hasEnded;
        private float _playedAtHead;

        public int type { get; } = type;

        /// <summary>It starts only at the head of the queue.</summary>
        public bool waitEffect { get; } = waitEffect;

        /// <summary>It is to be animated.</summary>
        public bool enabled { get; set; }

        /// <summary>Starts the effect; false when it has been started before.</summary>
        public bool Run()
        {
            if (isRun)
            {
                return false;
            }

            isRun = true;
            run(this);
            return true;
        }

        /// <summary>Calls back, the first time.</summary>
        internal void End()
        {
            if (!_hasEnded)
            {
                _hasEnded = true;
                callback?.Invoke();
            }
        }

        /// <summary>Counts how long it has held up the queue.</summary>
        internal bool IsStuck(float seconds) => isRun && (_playedAtHead += seconds) > LongestEffect;
    }
}
