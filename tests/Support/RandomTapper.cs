using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Support;

/// <summary>
/// A player without a plan, who taps, holds, drags, types and presses Escape, often twice within a frame. Stops at an
/// exception, an error in the log or a dead end, and then tells its seed and last steps.
/// </summary>
public sealed class RandomTapper(PlayerHost host, int seed)
{
    private const int StepsTold = 25;
    private static readonly TimeSpan DeadEnd = TimeSpan.FromSeconds(20);
    private static readonly string[] Words = ["", "1", "123456789", "あいう", "<b>x", "一二三四五六七八九十一二三四五六七八九十一"];
    private static readonly float[] Pauses = [0, 0, 0.1f, 0.2f, 0.4f, 0.4f, 0.8f, 1.5f];

    private readonly Random _random = new(seed);
    private readonly Queue<string> _steps = [];
    private DateTimeOffset _lastAlive;

    /// <summary>The seeds of a run: the given one, or those that QUORVEL_SEED names, "7" or "1-200".</summary>
    public static IEnumerable<int> Seeds(int usual = 1) => Environment.GetEnvironmentVariable("QUORVEL_SEED")?.Split('-') switch
    {
        [var first, var last] => Enumerable.Range(int.Parse(first), int.Parse(last) - int.Parse(first) + 1),
        [var only] => [int.Parse(only)],
        _ => [usual],
    };

    /// <summary>Opens the screen under test anew when the tapper has left it for good. Without it the game is started again.</summary>
    public Action? Reopen { get; init; }

    /// <summary>The screens to stay on; from any other the tapper is sent back. Null for the whole game.</summary>
    public string[]? Screens { get; init; }

    /// <summary>Lines of the log that are no fault here. A refusal by the server never is: the game has to answer it.</summary>
    public Func<string, bool> Tolerates { get; init; } = static _ => false;

    /// <summary>The screens that were met.</summary>
    public SortedSet<string> Met { get; } = [];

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
            try
            {
                Act();
                host.Advance(Pick(Pauses));
                ReadLog();
                ComeBack();
            }
            catch (Exception fault)
            {
                throw new InvalidOperationException(
                    $"Seed {seed}, action {done}: {fault.Message}\n{host.Describe()}\nLast steps:\n  {string.Join("\n  ", _steps)}", fault);
            }
        }
    }

    private static List<SceneObject> Pressable() => [.. ScreenObjects.All()
        .Where(static item => item.Name != "Blind" && item.Get<Control>() is not { IsUsable: false } && item.Components.Any(
            static part => part is Behaviour { IsRunning: true } and (IPointerDownHandler or IPointerClickHandler or IDragHandler)))
        .Where(ScreenObjects.IsInReach)];

    private void Act()
    {
        Met.Add(host.ScreenName);
        var targets = Pressable();
        if (targets.Count > 0 && !Loading.IsShow())
        {
            _lastAlive = host.Time.GetUtcNow();
        }
        else if (host.Time.GetUtcNow() - _lastAlive > DeadEnd)
        {
            throw new InvalidOperationException($"A dead end: nothing could be pressed for {DeadEnd.Seconds} seconds.");
        }

        var (first, second) = (Aim(targets), Aim(targets));
        switch (_random.Next(100))
        {
            case < 40 when TextInput.IsWanted:
                var word = Pick(Words);
                Note($"types \"{word}\"");
                host.Type(word);
                break;
            case < 58:
                Note($"taps {first.Name}");
                host.Click(first.Point);
                break;
            case < 64:
                Note($"taps {first.Name} twice in a frame");
                TapUnseen(first.Point);
                TapUnseen(first.Point);
                break;
            case < 72:
                Note($"taps {first.Name} and {second.Name} in a frame");
                TapUnseen(first.Point);
                TapUnseen(second.Point);
                break;
            case < 75:
                Note($"taps {first.Name} and presses Escape in a frame");
                TapUnseen(first.Point);
                Controls.KeyDown(Key.Escape);
                Controls.KeyUp(Key.Escape);
                break;
            case < 81:
                Note($"holds {first.Name}");
                host.Drag(first.Point, first.Point, 0.7f);
                break;
            case < 93:
                Note($"drags from {first.Name} to {second.Name}");
                host.Drag(first.Point, second.Point, Pick([0.1f, 0.3f]));
                break;
            default:
                Note("presses Escape");
                host.Press(Key.Escape);
                break;
        }
    }

    /// <summary>A tap that the game sees only in its next frame, together with what else has happened by then.</summary>
    public static void TapUnseen(Vector2 point)
    {
        PointerDispatcher.Down(0, point);
        PointerDispatcher.Up(0, point);
    }

    private (string Name, Vector2 Point) Aim(List<SceneObject> targets)
    {
        if (targets.Count > 0 && _random.Next(10) > 0)
        {
            var target = Pick(targets);
            return (ScreenObjects.PathOf(target), ScreenObjects.CentreOf(target));
        }

        var point = new Vector2(_random.Next(Display.Width), _random.Next(Display.Height));
        return (point.ToString(), point);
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

        Note("comes back");
        if (Reopen is null)
        {
            host.RestartOverTitle();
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

    private void Note(string step)
    {
        _steps.Enqueue($"{host.ScreenName}: {step}");
        if (_steps.Count > StepsTold)
        {
            _steps.Dequeue();
        }
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[_random.Next(choices.Count)];
}
