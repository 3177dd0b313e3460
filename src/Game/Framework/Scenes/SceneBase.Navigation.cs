namespace Quorvel.Game.Framework;

public partial class SceneBase
{
    // The screens that wait below the current one, deactivated.
    private static readonly Stack<LoadedScene> sceneStack = [];

    private readonly List<SceneObject> _asleep = [];
    private Intent intent = new();
    private Intent? result;
    private bool allowSceneStack;
    [NotCopied] private int requestCode;
    [NotCopied] private int resultCode;

    [field: NotCopied]
    private bool callFinish
    {
        get;
        set
        {
            field = value;
            RefreshInput();
        }
    }

    [field: NotCopied]
    private bool isFinished
    {
        get;
        set
        {
            field = value;
            RefreshInput();
        }
    }

    /// <summary>Closes every screen and opens one alone, with all services started afresh.</summary>
    public static void StartNewScene(string sceneName)
    {
        sceneStack.Clear();
        foreach (var open in Scenes.All.Where(static open => open.Name != RESIDENT_SCENE_NAME).ToArray())
        {
            if (ControllerOf(open) is { } screen)
            {
                screen.onPause();
                screen.onFinish();
            }

            Unload(open);
        }

        AssetManager.AbandonSync();
        AssetManager.UnloadPackages();
        Scenes.Load(sceneName, alone: true);
    }

    public static void UnloadScene(string name)
    {
        if (Scenes.Find(name) is { } found)
        {
            Unload(found);
        }
    }

    public static void Reset() => sceneStack.Clear();

    /// <summary>
    /// Opens another screen. This one waits for its result when it allows stacking, else it ends. A screen that is
    /// open already begins afresh, and everything above it ends.
    /// </summary>
    public void StartScene(string sceneName, Intent? intent, int requestCode)
    {
        if (isFinished || !scene.IsLoaded)
        {
            return;
        }

        isFinished = true;
        PlayExit(() => Open(sceneName, intent ?? new Intent(), requestCode));
    }

    /// <summary>Ends this screen in the next frame and hands its result to the one below; the last screen ends the game.</summary>
    public virtual void Finish() => callFinish = true;

    public void SetResult(int resultCode, Intent? result)
    {
        this.resultCode = resultCode;
        this.result = result;
    }

    public Intent GetIntent() => intent;

    /// <summary>Keeps this screen while others are open above it.</summary>
    public void AllowSceneStack(bool allowed) => allowSceneStack = allowed;

    public bool IsFinishing() => callFinish || isFinished;

    /// <summary>No screen waits below, so that finishing this one ends the game.</summary>
    protected static bool IsLastScreen() => sceneStack.Count == 0;

    /// <summary>For the screen to which everything leads back: nothing waits below it.</summary>
    protected static void EndWaitingScreens()
    {
        while (sceneStack.TryPop(out var waiting))
        {
            Unload(waiting);
        }
    }

    private static void Unload(LoadedScene scene)
    {
        Scenes.Unload(scene);
        AssetManager.UnloadUnusedAssets();
    }

    /// <summary>The screen that stays may have locked itself for leaving, and the title brings the game's data up to date.</summary>
    private static void ReportMissingData()
    {
        AssetManager.FileDataBase.Forget();
        DialogController.ShowError("画面を開けませんでした。\nタイトルへ戻ります。", static () => StartNewScene("Title"));
    }

    private void Open(string sceneName, Intent intent, int requestCode)
    {
        intent.SetSceneName(sceneName[(sceneName.LastIndexOf('/') + 1)..]);
        // Two copies of a screen would overwrite each other's choices.
        var isStacking = !DropWaiting(intent.GetSceneName()!) && allowSceneStack && intent.GetSceneName() != scene.Name;
        var isDownloaded = sceneName.Contains('/');
        if (!isDownloaded || AssetManager.GetPackageName(sceneName) is not { } package)
        {
            Load();
            return;
        }

        AssetManager.AsyncLoadPackage(package, _ => UnlessOver(Load));

        void Load()
        {
            var load = Scenes.Load(intent.GetSceneName()!);
            Runnable.AsyncComplete(load, () => UnlessOver(() => Enter(load.Result, isDownloaded, intent, requestCode, isStacking)));
        }
    }

    /// <summary>Ends the waiting screens down to the named one; false when it is not among them.</summary>
    private static bool DropWaiting(string name)
    {
        if (!sceneStack.Any(waiting => waiting.Name == name))
        {
            return false;
        }

        LoadedScene dropped;
        do
        {
            dropped = sceneStack.Pop();
            Unload(dropped);
        }
        while (dropped.Name != name);

        return true;
    }

    private void Enter(LoadedScene? next, bool isDownloaded, Intent intent, int requestCode, bool isStacking)
    {
        if (next is null || ControllerOf(next) is not { } screen)
        {
            GameLog.Error($"The screen {intent.GetSceneName()} cannot be opened.");
            Stay();
            if (isDownloaded)
            {
                ReportMissingData();
            }

            return;
        }

        screen.requestCode = requestCode;
        screen.intent = intent;
        onPause();
        Sleep();
        if (isStacking)
        {
            sceneStack.Push(scene);
        }
        else
        {
            Unload(scene);
        }

        Scenes.Activate(next);
        // Not left to the next frame, which would show the new screen's template before it is filled.
        screen.Begin();
    }

    /// <summary>Goes on with this screen after all.</summary>
    private void Stay()
    {
        isFinished = false;
        enterAnim?.Play(TransitionAnimation.MODE_IN, this, null);
    }

    private void Leave()
    {
        if (!isFinished)
        {
            isFinished = true;
            PlayExit(ReturnResult);
        }
    }

    private void ReturnResult()
    {
        onPause();
        onFinish();
        if (!sceneStack.TryPop(out var below))
        {
            App.Quit();
            return;
        }

        var screen = ControllerOf(below)!;
        screen.WakeUp();
        Scenes.Activate(below);
        screen.isFinished = false;
        screen.onSceneResult(requestCode, resultCode, result);
        screen.Show();
        Unload(scene);
    }

    /// <summary>
    /// A screen that leaves takes no more input, and with it the common header and footer and every board: what a tap on them
    /// opened would stand over the next screen.
    /// </summary>
    private void RefreshInput() => Find("/EventSystem")?.SetActive(!IsFinishing());

    private void Sleep()
    {
        foreach (var root in scene.Roots.Where(static root => root.ActiveSelf))
        {
            _asleep.Add(root);
            root.SetActive(false);
        }
    }

    private void WakeUp()
    {
        foreach (var root in _asleep)
        {
            root.SetActive(true);
        }

        _asleep.Clear();
    }

    private void PlayExit(Action then)
    {
        if (exitAnim is null)
        {
            then();
        }
        else
        {
            exitAnim.Play(TransitionAnimation.MODE_OUT, this, () => UnlessOver(then));
        }
    }

    /// <summary>Goes on with what took some frames, unless a return to the title has ended this screen meanwhile.</summary>
    private void UnlessOver(Action then)
    {
        if (scene.IsLoaded)
        {
            then();
        }
    }
}
