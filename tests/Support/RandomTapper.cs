using Quorvel.Engine;
using Quorvel.Game.Framework;

namespace Quorvel.Support;

/// <summary>A player without a plan. Stops at an exception, an error in the log or a dead end, and then tells its seed and last steps.</summary>
public sealed class RandomTapper(PlayerHost host, int seed)
{
    private const int MostIdleActions = 250;
    private static readonly TimeSpan DeadEnd = TimeSpan.FromSeconds(20);

    private DateTimeOffset _lastAlive;
    private List<SceneObject> _targets = [];
    private int _idleActions;
    private int _framesToLive;

    /// <summary>The seeds of a run: the usual ones, or those that QUORVEL_SEED names, "7" or "1-200".</summary>
    public static IEnumerable<int> Seeds(int usual = 1, int count = 1) => Environment.GetEnvironmentVariable("QUORVEL_SEED")?.Split('-') switch
    {
        [var first, var last] => Enumerable.Range(int.Parse(first), int.Parse(last) - int.Parse(first) + 1),
        [var only] => [int.Parse(only)],
        _ => Enumerable.Range(usual, count),
    };

    /// <summary>Opens the screen under test anew when the tapper has left it for good. Without it the game is started again.</summary>
    public Action? Reopen { get; init; }

    /// <summary>The screens to stay on; from any other the tapper is sent back. Null for the whole game.</summary>
    public string[]? Screens { get; init; }

    /// <summary>Lines of the log that are no fault here. A refusal by the server never is: the game has to answer it.</summary>
    public Func<string, bool> Tolerates { get; init; } = static _ => false;

    /// <summary>Runs before each action, for what else happens in the world.</summary>
    public Action? Meanwhile { get; init; }

    public RandomHand Hand { get; init; } = new(host, seed);

    /// <summary>The screens that were met, each with the number of actions on it.</summary>
    public SortedDictionary<string, int> Met { get; } = new(StringComparer.Ordinal);

    /// <summary>Taps around on a screen and those that it leads to, once for each seed.</summary>
    public static void Try(
        string scene, int actions, Career career = Career.MidGame, Func<SceneBase.Intent>? intent = null, string[]? screens = null,
        Action<PlayerHost>? afterwards = null)
    {
        foreach (var seed in Seeds())
        {
            using var host = PlayerHost.At(scene, career, intent?.Invoke());
            new RandomTapper(host, seed) { Reopen = () => host.Open(scene, intent?.Invoke()), Screens = screens }.Run(actions);
            afterwards?.Invoke(host);
        }
    }

    /// <summary>Does so many things, or as many as QUORVEL_TAPS says.</summary>
    public void Run(int actions)
    {
        actions = int.TryParse(Environment.GetEnvironmentVariable("QUORVEL_TAPS"), out var asked) ? asked : actions;
        _lastAlive = host.Time.GetUtcNow();
        host.Errors.Clear();
        for (var done = 0; done < actions; done++)
        {
            Do($"action {done}", () =>
            {
                Meanwhile?.Invoke();
                ActOrBeEnded();
                ReadLog();
                ComeBack();
            });
        }
    }

    /// <summary>Runs something whose failure is told with the seed and the last steps.</summary>
    public void Do(string when, Action action)
    {
        try
        {
            action();
        }
        catch (Exception fault)
        {
            throw new InvalidOperationException(
                $"Seed {seed}, {when}: {fault.Message}\n{host.Describe()}\nLast steps:\n  {string.Join("\n  ", Hand.Steps)}", fault);
        }
    }

    /// <summary>Has the game ended after so many of the tapper's frames, in the middle of whatever it does, and started again.</summary>
    public void EndGameIn(int frames) => _framesToLive = frames;

    /// <summary>Lets the machine sleep, which is no dead end however long it lasts.</summary>
    public void Sleep(TimeSpan time)
    {
        host.Sleep(time);
        _lastAlive += time;
    }

    private void ActOrBeEnded()
    {
        var isEnded = false;
        host.Stepped += CountFrame;
        try
        {
            Met[host.ScreenName] = Met.GetValueOrDefault(host.ScreenName) + 1;
            Hand.Act(FindTargets());
        }
        catch (OperationCanceledException) when (isEnded)
        {
            Hand.Note("the game is ended and started again");
            host.RestartProgram();
            _lastAlive = host.Time.GetUtcNow();
        }
        finally
        {
            host.Stepped -= CountFrame;
        }

        void CountFrame()
        {
            if (_framesToLive > 0 && --_framesToLive == 0)
            {
                isEnded = true;
                throw new OperationCanceledException();
            }
        }
    }

    private List<SceneObject> FindTargets()
    {
        var targets = RandomHand.Pressable();
        (_idleActions, _targets) = (targets.SequenceEqual(_targets) ? _idleActions + 1 : 0, targets);
        if (_idleActions > MostIdleActions)
        {
            throw new InvalidOperationException($"A dead end: {MostIdleActions} actions have led nowhere.");
        }

        if (targets.Count > 0 && !Loading.IsShow())
        {
            _lastAlive = host.Time.GetUtcNow();
        }
        else if (host.Time.GetUtcNow() - _lastAlive > DeadEnd)
        {
            throw new InvalidOperationException($"A dead end: nothing could be pressed for {DeadEnd.Seconds} seconds.");
        }

        return targets;
    }

    private void ReadLog()
    {
        if (host.Errors.Find(error => !error.StartsWith("ApiError", StringComparison.Ordinal) && !Tolerates(error)) is { } error)
        {
            throw new InvalidOperationException($"An error in the log: {error}");
        }
    }

    private void ComeBack()
    {
        var isAstray = Screens?.Contains(host.ScreenName) == false && host.ScreenName != "";
        if (!App.IsQuitting && !isAstray && host.ScreenName != PlayerHost.Ground)
        {
            return;
        }

        Hand.Note("comes back");
        if (Reopen is null)
        {
            host.RestartProgram();
        }
        else
        {
            if (host.ScreenName != PlayerHost.Ground || Loading.IsShow() || DialogController.IsShow())
            {
                host.Restart();
            }

            Reopen();
        }

        _lastAlive = host.Time.GetUtcNow();
    }
}
