using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;

namespace Quorvel.Support;

/// <summary>
/// Begins something on a screen, leaves it half-made by one of the ways out, now and then with a second tap while the screen
/// slides, and comes back. What it finds must be as it was left or as on a screen opened afresh.
/// </summary>
public sealed class WayWalker(PlayerHost host, int seed)
{
    private const string Link = "a link";
    private const string Home = "Home";

    /// <summary>The ways out that every screen has: the back key, parts of header and footer, and something of its own.</summary>
    private static readonly string[] Ways =
        ["the back key", "BtnBack", "TxtName", "BtnCrystal", "BtnHome", "BtnDeck", "BtnShop", "BtnBooster", "BtnSocial", "BtnMenu", Link];

    /// <summary>How a dialog is left that the back key does not close, a polite no first.</summary>
    private static readonly string[] Answers = ["BtnNegative", "閉じる", "OK", "BtnNext", "BtnClose", "BtnPositive"];

    private readonly Random _random = new(seed);
    private readonly List<string> _steps = [];

    /// <summary>Every state in which the screen has been at rest before it was left.</summary>
    private readonly List<HashSet<string>> _states = [];

    /// <summary>So many seeds in a row take all ways out of a screen.</summary>
    public static int WayCount => Ways.Length;

    /// <summary>Walks from a screen and back, and tells what is wrong with it then.</summary>
    /// <param name="screen">Its name.</param>
    /// <param name="open">Leads there from home.</param>
    public List<string> Walk(string screen, Action open)
    {
        _states.Clear();
        _steps.Clear();
        try
        {
            OpenAfresh(open);
            var left = SceneBase.GetCurrent();
            Begin(screen);
            if (host.ScreenName == screen)
            {
                Leave();
            }

            if (SceneBase.GetCurrent() == left)
            {
                return [];
            }

            ComeBack(screen, open);
            var (found, hasWaited) = (ScreenMarks.Read(), SceneBase.GetCurrent() == left);
            OpenAfresh(open);
            return [.. Compare(found, ScreenMarks.Read(), hasWaited)];
        }
        catch (Exception fault)
        {
            throw new InvalidOperationException($"{fault.Message}\n{Tell()}", fault);
        }
    }

    /// <summary>The steps of the last walk.</summary>
    public string Tell() => $"Seed {seed}:\n  {string.Join("\n  ", _steps)}";

    /// <summary>Header, footer and dialogs belong to no screen.</summary>
    private static bool IsOfShell(SceneObject item) => item.Scene?.Name == SceneBase.RESIDENT_SCENE_NAME;

    private static List<SceneObject> Content() => [.. RandomHand.Pressable().Where(static item => !IsOfShell(item) || DialogController.IsShow())];

    private IEnumerable<string> Compare(HashSet<string> found, HashSet<string> fresh, bool hasWaited)
    {
        var inAll = _states.Aggregate((IEnumerable<string>)fresh, static (all, state) => all.Intersect(state));
        var forgotten = hasWaited ? _states[^1].Where(static mark => mark.StartsWith(ScreenMarks.Input, StringComparison.Ordinal)).Except(found) : [];
        return found.Except(_states.SelectMany(static state => state)).Except(fresh).Select(static mark => $"has {mark}")
            .Concat(inAll.Except(found).Select(static mark => $"lacks {mark}"))
            .Concat(forgotten.Select(static mark => $"has forgotten {mark}"));
    }

    private void OpenAfresh(Action open)
    {
        host.Open("scene/" + Home);
        Rest();
        open();
        Rest();
    }

    private void Begin(string screen)
    {
        const int mostSteps = 5;
        for (var i = _random.Next(mostSteps); i > 0 && host.ScreenName == screen; i--)
        {
            _states.Add(ScreenMarks.Read());
            if (TextInput.IsWanted)
            {
                Note("types");
                host.Type("あ1");
            }
            else
            {
                TapOneOf(Content());
            }

            Rest();
        }
    }

    private void Leave()
    {
        _states.Add(ScreenMarks.Read());
        TakeWay(Ways[seed % Ways.Length]);
        if (_random.Next(2) == 0)
        {
            host.Advance(_random.NextSingle() * 0.4f);
            if (SceneBase.GetCurrent()?.IsFinishing() == true)
            {
                Note("in the slide");
                TapOneOf(RandomHand.Pressable());
            }
        }

        host.Advance(1);
        if (DialogController.IsShow() && !host.Sees("ゲームを終了します"))
        {
            TapOneOf(Content());
        }

        Rest();
    }

    private void TakeWay(string way)
    {
        if (way == Link)
        {
            TapOneOf(Content());
        }
        else if (ScreenObjects.Named(way).FirstOrDefault(static item => IsOfShell(item) && ScreenObjects.IsInReach(item)) is { } exit)
        {
            Tap(exit);
        }
        else
        {
            PressBack();
        }
    }

    private void ComeBack(string screen, Action open)
    {
        const int deepest = 6;
        for (var i = 0; i < deepest && host.ScreenName != screen && host.ScreenName is not (Home or "Title"); i++)
        {
            PressBack();
            Rest();
        }

        if (host.ScreenName == "Title")
        {
            host.PassTitle();
            Rest();
        }

        if (host.ScreenName != screen)
        {
            Note("opens the screen again");
            OpenAfresh(open);
        }
    }

    /// <summary>Closes whatever has come up. The store asks over the spinner, so a dialog does not wait for the loading's end.</summary>
    private void Rest()
    {
        const int mostDialogs = 12;
        host.Advance(0.5f);
        for (var i = 0; i < mostDialogs && (DialogController.IsShow() || Loading.IsShow()); i++)
        {
            host.Press(Key.Escape);
            host.Advance(0.5f);
            if (DialogController.IsShow() && Array.Find(Answers, host.CanTouch) is { } button)
            {
                host.Click(button);
                host.Advance(0.5f);
            }
        }

        host.Settle();
        if (App.IsQuitting)
        {
            throw new InvalidOperationException("The game has ended.");
        }
    }

    private void PressBack()
    {
        Note("presses the back key");
        host.Press(Key.Escape);
    }

    private void TapOneOf(List<SceneObject> items)
    {
        if (items.Count > 0)
        {
            Tap(items[_random.Next(items.Count)]);
        }
    }

    private void Tap(SceneObject item)
    {
        Note($"taps {ScreenObjects.PathOf(item)}");
        host.Click(ScreenObjects.CentreOf(item));
    }

    private void Note(string step) => _steps.Add($"{host.ScreenName}: {step}");
}
