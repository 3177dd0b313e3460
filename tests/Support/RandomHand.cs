using System.Numerics;
using System.Text.RegularExpressions;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;

namespace Quorvel.Support;

/// <summary>Taps, holds, drags, types and presses Escape, often twice within a frame, the same way for the same seed.</summary>
public sealed partial class RandomHand(Hands hands, int seed)
{
    private const int StepsTold = 25;
    private const int ActionsAMood = 40;

    /// <summary>A quest lies five screens deep, each with many ways out.</summary>
    private const int LureOfWaysOn = 15;
    private static readonly string[] WaysOut = ["FGCanvas", "BtnBack", "BtnOption"];
    private static readonly string[] Words = ["", "1", "123456789", "あいう", "<b>x", "一二三四五六七八九十一二三四五六七八九十一"];
    private static readonly float[] Pauses = [0, 0, 0.1f, 0.2f, 0.4f, 0.4f, 0.8f, 1.5f];

    private readonly Random _random = new(seed);
    private readonly Queue<string> _steps = [];
    private readonly Dictionary<string, int> _tried = [];
    private bool _pressesOn;

    /// <summary>Prefers what it has seldom tried, and for stretches leaves the ways out alone: that takes it deep into the game.</summary>
    public bool IsCurious { get; init; }

    /// <summary>False while the key is to be left alone.</summary>
    public Func<bool> MayEscape { get; init; } = static () => true;

    /// <summary>Words that lead somewhere, such as the number of a room.</summary>
    public List<string> Hints { get; } = [];

    /// <summary>What it has done last, oldest first.</summary>
    public IEnumerable<string> Steps => _steps;

    /// <summary>Everything that takes a touch at this moment.</summary>
    public static List<SceneObject> Pressable() => [.. ScreenObjects.All()
        .Where(static item => item.Name != "Blind" && item.Get<Control>() is not { IsUsable: false } && item.Components.Any(
            static part => part is Behaviour { IsRunning: true } and (IPointerDownHandler or IPointerClickHandler or IDragHandler)))
        .Where(ScreenObjects.IsInReach)];

    /// <summary>A tap that the game sees only in its next frame, together with what else has happened by then.</summary>
    public static void TapUnseen(Vector2 point)
    {
        PointerDispatcher.Down(0, point);
        PointerDispatcher.Up(0, point);
    }

    /// <summary>Does one thing, mostly to one of the targets, and pauses.</summary>
    public void Act(List<SceneObject> targets)
    {
        _pressesOn ^= IsCurious && _random.Next(ActionsAMood) == 0;
        if (_pressesOn && targets.FindAll(static target => !IsWayOut(target.Transform)) is [_, ..] onward)
        {
            targets = onward;
        }

        var (first, second) = (Aim(targets), Aim(targets));
        switch (_random.Next(100))
        {
            case < 40 when TextInput.IsWanted:
                var word = Hints.Count > 0 && _random.Next(3) > 0 ? Pick(Hints) : Pick(Words);
                Note($"types \"{word}\"");
                hands.Type(word);
                break;
            case < 58:
                Note($"taps {first.Name}");
                hands.Click(first.Point);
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
            case < 75 when !_pressesOn && MayEscape():
                Note($"taps {first.Name} and presses Escape in a frame");
                TapUnseen(first.Point);
                Controls.KeyDown(Key.Escape);
                Controls.KeyUp(Key.Escape);
                break;
            case < 81:
                Note($"holds {first.Name}");
                hands.Drag(first.Point, first.Point, 0.7f);
                break;
            case < 93:
                Note($"drags from {first.Name} to {second.Name}");
                hands.Drag(first.Point, second.Point, Pick([0.1f, 0.3f]));
                break;
            case var _ when !_pressesOn && MayEscape():
                Note("presses Escape");
                hands.Press(Key.Escape);
                break;
        }

        hands.Advance(Pick(Pauses));
    }

    /// <summary>Adds to the steps that are told.</summary>
    public void Note(string step)
    {
        _steps.Enqueue($"{hands.ScreenName}: {step}");
        if (_steps.Count > StepsTold)
        {
            _steps.Dequeue();
        }
    }

    [GeneratedRegex("Quest(?!s$)|BtnRoulette|BtnPositive|LinearLayoutManager/[^/]+$")]
    private static partial Regex WayOn();

    private static bool IsWayOut(Transform? node) => node is not null && (WaysOut.Contains(node.Object.Name) || IsWayOut(node.Parent));

    private (string Name, Vector2 Point) Aim(List<SceneObject> targets)
    {
        if (targets.Count > 0 && _random.Next(10) > 0)
        {
            var target = IsCurious ? PickSeldomTried(targets) : Pick(targets);
            return (ScreenObjects.PathOf(target), ScreenObjects.CentreOf(target));
        }

        var point = new Vector2(_random.Next(Display.Width), _random.Next(Display.Height));
        return (point.ToString(), point);
    }

    /// <summary>The rows of a list have one path, and so one chance together.</summary>
    private SceneObject PickSeldomTried(List<SceneObject> targets)
    {
        var kind = targets.GroupBy(ScreenObjects.PathOf).MinBy(kind => _random.NextDouble() * (1 + _tried.GetValueOrDefault(kind.Key)) / Lure(kind.Key))!;
        _tried[kind.Key] = _tried.GetValueOrDefault(kind.Key) + 1;
        return Pick([.. kind]);

        int Lure(string path) => _pressesOn && WayOn().IsMatch(path) ? LureOfWaysOn : 1;
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[_random.Next(choices.Count)];
}
