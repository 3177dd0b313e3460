using System.Diagnostics;
using System.Numerics;
using Quorvel.Engine;

namespace Quorvel.Support;

/// <summary>
/// Plays the game of this process from another thread. It looks at the screen's objects between frames, but acts only through the
/// desktop's own mouse and keyboard.
/// </summary>
internal sealed class WindowPlayer
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);
    private static readonly TimeSpan Glance = TimeSpan.FromMilliseconds(200);

    private readonly string _window = FindWindow();

    /// <summary>Asks the game's thread.</summary>
    public static T Look<T>(Func<T> look)
    {
        while (true)
        {
            var seen = new TaskCompletionSource<T>();
            OutsideWork.Post(() => seen.SetResult(look()));
            // The start of the client forgets what was posted before it.
            if (seen.Task.Wait(5 * Glance))
            {
                return seen.Task.Result;
            }
        }
    }

    /// <summary>Waits for something on the screen, and does something else meanwhile.</summary>
    public static void Until(string goal, Func<bool> isReached, Action? meanwhile = null)
    {
        for (var watch = Stopwatch.StartNew(); !Look(isReached); Thread.Sleep(Glance))
        {
            if (watch.Elapsed > Patience)
            {
                throw new TimeoutException($"Never reached: {goal}. The screen shows {Look(static () => string.Join(" | ", ScreenObjects.Texts()))}");
            }

            meanwhile?.Invoke();
        }

        Console.WriteLine($"Reached: {goal}");
    }

    public static bool CanTouch(string nameOrText) => PlaceOf(nameOrText) is not null;

    public static void Type(string text) => Xdotool($"type --delay 60 {text}");

    /// <summary>Has the window manager ask the window to close, as its close button does.</summary>
    public static void Close() => Xdotool("key alt+F4");

    /// <summary>Clicks the first of these that can be touched and stands still, if any does.</summary>
    public void TapAny(params string[] namesOrTexts)
    {
        var place = Look(First);
        Thread.Sleep(Glance);
        if (place is { } before && Look(First) is { } now && Vector2.Distance(before, now) < 10)
        {
            Xdotool($"{MoveTo(now)} mousedown 1 sleep 0.08 mouseup 1");
        }

        Vector2? First() => namesOrTexts.Select(PlaceOf).FirstOrDefault(static found => found is not null);
    }

    /// <summary>The search fails when any window of the desktop closes under it, as some do while this one opens.</summary>
    private static string FindWindow()
    {
        string window;
        do
        {
            window = Xdotool("search --sync --onlyvisible --name ^Quorvel$").Trim();
        }
        while (window.Length == 0);

        return window;
    }

    private static Vector2? PlaceOf(string nameOrText) =>
        ScreenObjects.Named(nameOrText).FirstOrDefault(ScreenObjects.IsInReach) is { } item ? ScreenObjects.CentreOf(item) : null;

    private static string Xdotool(string commands)
    {
        using var tool = Process.Start(new ProcessStartInfo("xdotool", commands) { RedirectStandardOutput = true })!;
        return tool.StandardOutput.ReadToEnd();
    }

    // The window opens in the shape of the game's area, whose points count from below.
    private string MoveTo(Vector2 point) => $"mousemove --window {_window} {(int)point.X} {Display.Height - (int)point.Y}";
}
