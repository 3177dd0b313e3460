using Quorvel.Engine.Animation;
using Quorvel.Engine.Input;

namespace Quorvel.Game.Framework;

/// <summary>
/// The overlay that shows while the game waits: a small spinner or a full picture. Its users are counted, so it shows
/// once and hides with the last of them.
/// </summary>
public sealed class Loading : Module
{
    private const float FadeSeconds = 0.2f;

    private static readonly List<Action> callbacks = [];

    private static View? layer;
    private static View? miniLoading;
    private static View? fullLoading;
    private static int loadCnt;
    private static int _fade;
    private static int _hiddenIn;

    /// <summary>Shows the overlay for one more user and calls back when it is up.</summary>
    public static void StartLoading(bool fullScreen, Action? callback = null)
    {
        layer!.SetVisible(true);
        // A touch in progress must not go on under the overlay.
        Controls.Clear();
        loadCnt++;
        if (fullScreen)
        {
            Await(callback);
            fullLoading!.SetVisible(true);
            Fade(1, RunCallbacks);
        }
        else
        {
            ShowSpinner();
            callback?.Invoke();
        }
    }

    /// <summary>Ends one user's loading and calls back when the overlay is gone, or at once when there is none.</summary>
    public static void StopLoading(Action? callback = null)
    {
        if (!IsShow())
        {
            callback?.Invoke();
            return;
        }

        Await(callback);
        if (loadCnt < 1 || --loadCnt > 0)
        {
            return;
        }

        miniLoading!.SetVisible(false);
        _hiddenIn = Clock.Frame;
        if (fullLoading!.IsVisible())
        {
            Fade(0, Hide);
        }
        else
        {
            Hide();
        }
    }

    public static bool IsShow() => miniLoading is not null && (miniLoading.IsVisible() || fullLoading!.IsVisible());

    public static new void Reset()
    {
        callbacks.Clear();
        layer = miniLoading = fullLoading = null;
        loadCnt = 0;
        _fade = 0;
        _hiddenIn = 0;
    }

    protected override void OnStart()
    {
        // Users from before a return to the title will never stop this overlay.
        Reset();
        layer = Need<View>("LoadingLayer");
        layer.SetVisible(false);
        miniLoading = AddHidden("default/default_Loading/Cap_Sys_00004000_LoadingMini");
        fullLoading = AddHidden("default/default_Loading/LoadingView");
        fullLoading.SetAlpha(0);
        base.OnStart();
    }

    private static View AddHidden(string path)
    {
        var view = new View(path);
        view.SetVisible(false);
        layer!.AddView(view);
        return view;
    }

    /// <summary>It fades in after a moment, so that a quick answer does not make the screen flicker; calls in a row share it.</summary>
    private static void ShowSpinner()
    {
        var isNew = !miniLoading!.IsVisible() && _hiddenIn != Clock.Frame;
        miniLoading.SetVisible(true);
        if (isNew)
        {
            miniLoading.Play("In");
        }
    }

    private static void Await(Action? callback)
    {
        if (callback is not null)
        {
            callbacks.Add(callback);
        }
    }

    private static void Fade(float alpha, Action done)
    {
        Tweens.Cancel(_fade);
        _fade = Tweens.Value(fullLoading!, fullLoading!.GetAlpha(), alpha, FadeSeconds, fullLoading.SetAlpha).Then(done).Id;
    }

    private static void Hide()
    {
        fullLoading!.SetVisible(false);
        if (!miniLoading!.IsVisible())
        {
            layer!.SetVisible(false);
        }

        RunCallbacks();
    }

    private static void RunCallbacks()
    {
        // A callback may start the overlay again with callbacks of its own.
        var due = callbacks.ToArray();
        callbacks.Clear();
        foreach (var callback in due)
        {
            callback();
        }
    }
}
