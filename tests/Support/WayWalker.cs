using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;

namespace Quorvel.Support;

/// <summary>
/// Begins something on a screen, leaves it half-made by one of the ways out and comes back: what it finds must be as it was left
/// or as on a screen opened afresh. Or it leaves in haste, with a second tap while the screen slides, which must change nothing.
/// </summary>
public sealed class WayWalker(PlayerHost host, int seed, int way)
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

    /// <summary>Screens that begin anew at every return, folded up and with their first tab.</summary>
    public string[] Forgetful { get; init; } = [];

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
            return _random.Next(2) == 0 ? LeaveHalfMade(screen, open) : LeaveInHaste(open);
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

    /// <summary>Begins something, leaves and comes back.</summary>
    private List<string> LeaveHalfMade(string screen, Action open)
    {
        var left = SceneBase.GetCurrent();
        Begin(screen);
        if (host.ScreenName == screen)
        {
            _states.Add(ScreenMarks.Read());
            Go(ChooseWay());
            host.Advance(1);
            if (DialogController.IsShow() && !host.Sees("ゲームを終了します"))
            {
                Go(OneOf(Content()));
            }

            Rest();
        }

        if (SceneBase.GetCurrent() == left)
        {
            return [];
        }

        ComeBack(screen, open);
        var (found, hasWaited) = (ScreenMarks.Read(), SceneBase.GetCurrent() == left);
        OpenAfresh(open);
        var fresh = ScreenMarks.Read();
        var inAll = _states.Aggregate((IEnumerable<string>)fresh, static (all, state) => all.Intersect(state));
        var kept = _states[^1].Where(mark => ScreenMarks.IsTick(mark) || (hasWaited && !Forgetful.Contains(screen) && !ScreenMarks.IsStatus(mark)));
        return
        [
            .. found.Except(_states.SelectMany(static state => state)).Except(fresh).Select(static mark => $"has {mark}"),
            .. inAll.Union(kept).Except(found).Where(static mark => !ScreenMarks.IsNews(mark)).Select(static mark => $"lacks {mark}"),
        ];
    }

    /// <summary>Taps something else while the screen slides out, which must not make a difference.</summary>
    private List<string> LeaveInHaste(Action open)
    {
        var (way, second) = (ChooseWay(), OneOf(RandomHand.Pressable()));
        Go(way);
        host.Advance(_random.NextSingle() * 0.3f);
        if (SceneBase.GetCurrent()?.IsFinishing() != true)
        {
            Rest();
            return [];
        }

        Note("in the slide");
        Go(second);
        var hasty = Arrive();
        OpenAfresh(open);
        Go(way);
        var calm = Arrive();
        return hasty == calm ? [] : [$"leads to {hasty} and not to {calm}"];
    }

    /// <summary>Tells where the way has led. Home has boards of its own.</summary>
    private string Arrive()
    {
        host.Advance(2);
        var place = $"{host.ScreenName}{(DialogController.IsShow() && host.ScreenName != Home ? " below a dialog" : "")} with the tab {HomeUI.GetSelectedTab()}";
        Rest();
        return place;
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
                Go(OneOf(Content()));
            }

            Rest();
        }
    }

    /// <summary>The point to tap, or null for the back key.</summary>
    private Vector2? ChooseWay()
    {
        var name = Ways[way % Ways.Length];
        return name == Link ? OneOf(Content())
            : ScreenObjects.Named(name).FirstOrDefault(static item => IsOfShell(item) && ScreenObjects.IsInReach(item)) is { } exit ? ScreenObjects.CentreOf(exit)
            : null;
    }

    private void ComeBack(string screen, Action open)
    {
        const int deepest = 6;
        for (var i = 0; i < deepest && host.ScreenName != screen && host.ScreenName is not (Home or "Title"); i++)
        {
            Go(null);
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

    private void Go(Vector2? way)
    {
        if (way is { } point)
        {
            Note($"taps {(ScreenObjects.At(point) is [var top, ..] ? ScreenObjects.PathOf(top) : point)}");
            host.Click(point);
        }
        else
        {
            Note("presses the back key");
            host.Press(Key.Escape);
        }
    }

    private Vector2? OneOf(List<SceneObject> items) => items.Count > 0 ? ScreenObjects.CentreOf(items[_random.Next(items.Count)]) : null;

    private void Note(string step) => _steps.Add($"{host.ScreenName}: {step}");
}
