using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Framework;

namespace Quorvel.Support;

public partial class HeadlessHost
{
    private const float UsualWait = 15;

    /// <summary>Time for a dialog to grow into its place, and for a screen to fade in.</summary>
    private const float Arrival = 0.4f;
    private const float ScreenFade = 0.5f;

    /// <summary>Runs frames until something holds; when it never does, says so together with what the screen shows.</summary>
    public void AdvanceUntil(Func<bool> holds, string problem, float seconds = UsualWait)
    {
        for (var frames = seconds * FramesPerSecond; !holds(); frames--)
        {
            if (frames <= 0)
            {
                throw new InvalidOperationException($"{problem}\n{Describe()}");
            }

            Step();
        }
    }

    /// <summary>Waits until some text on the screen holds this one, and has come to rest.</summary>
    public void WaitFor(string text, float seconds = UsualWait)
    {
        AdvanceUntil(() => Sees(text), $"The screen never shows {text}.", seconds);
        Advance(Arrival);
    }

    /// <summary>Waits until the named screen is open and nothing loads any more.</summary>
    public void WaitForScreen(string name)
    {
        AdvanceUntil(() => ScreenName == name, $"The screen {name} never opens.");
        Settle();
    }

    /// <summary>Waits until nothing has been loading for a moment.</summary>
    public void Settle()
    {
        var calmFrames = 0;
        AdvanceUntil(
            () => (calmFrames = Loading.IsShow() || OutsideWork.Pending > _givenUp ? 0 : calmFrames + 1) > ScreenFade * FramesPerSecond,
            "The loading never ends.");
    }

    /// <summary>Waits until something of that name or text stands still where it can be touched, and clicks it.</summary>
    public void Tap(string nameOrText)
    {
        Vector2? before = null;
        AdvanceUntil(StandsStill, $"{nameOrText} can never be touched.");
        Click(before!.Value);

        bool StandsStill()
        {
            const float pixelsAFrame = 3;
            var (last, item) = (before, ScreenObjects.Named(nameOrText).FirstOrDefault(ScreenObjects.IsInReach));
            before = item is null ? null : ScreenObjects.CentreOf(item);
            return (before - last)?.Length() < pixelsAFrame && !PointerDispatcher.IsStray(before!.Value);
        }
    }

    /// <summary>Waits for the dialog with a text, and taps one of its buttons.</summary>
    public void Answer(string text, string button = "OK")
    {
        WaitFor(text);
        Tap(button);
    }

    /// <summary>Closes whatever boards and lectures come up, by their own buttons, until none has come for a while.</summary>
    public void PassBoards()
    {
        const float calmSeconds = 1.5f;
        string[] buttons = ["あとで", "閉じる", "OK", "BtnPositive", "BtnNext", "BtnClose"];
        var (calmSince, begin) = (Time.GetUtcNow(), Time.GetUtcNow());
        while ((Time.GetUtcNow() - calmSince).TotalSeconds < calmSeconds)
        {
            if (Time.GetUtcNow() - begin > TimeSpan.FromMinutes(2))
            {
                throw new InvalidOperationException($"The boards never end.\n{Describe()}");
            }

            if (DialogController.IsShow() || Loading.IsShow())
            {
                calmSince = Time.GetUtcNow();
                if (Array.Find(buttons, CanTouch) is { } button)
                {
                    Click(button);
                }
            }

            Advance(0.3f);
        }
    }

    /// <summary>What to know about the screen when a test has failed on it.</summary>
    public string Describe() =>
        $"The screen {ScreenName}{(Loading.IsShow() ? " is loading and" : "")} shows: {string.Join(" | ", ScreenObjects.Texts().Take(60))}"
        + (SceneBase.GetCurrent() is BattleScene battle ? $"\n{battle.effector}" : "")
        + string.Concat(Errors.TakeLast(3).Select(static error => $"\nError in the log: {error}"));
}
