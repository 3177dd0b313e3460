using Quorvel.Engine.Input;

namespace Quorvel.Game.Framework;

/// <summary>
/// Controls one screen. Every screen is a scene of its own with the root objects "script", which carries the controller,
/// "Canvas", whose first child is the content, and "EventSystem". The life of a screen: onLoad, onCreate, onResume,
/// onUpdate in each frame, onPause, onFinish, onDestroy.
/// </summary>
public abstract partial class SceneBase : Behaviour
{
    public const string RESIDENT_SCENE_NAME = "modules";
    public const int RESULT_CANCEL = 0;
    public const int RESULT_OK = 1;

    private bool enableBackKey;
    private bool enableMultiTouch;
    private TransitionAnimation? enterAnim;
    private TransitionAnimation? exitAnim;
    [NotCopied] private bool _hasBegun;
    [NotCopied] private bool isCreated;

    /// <summary>The scene that holds this screen.</summary>
    protected LoadedScene scene { get; private set; } = null!;

    protected SceneObject canvas { get; private set; } = null!;

    protected View? contentView { get; private set; }

    /// <summary>The controller of the active screen.</summary>
    public static SceneBase? GetCurrent() => Scenes.Active is { } active ? ControllerOf(active) : null;

    public string GetSceneName() => scene.Name;

    /// <summary>Lets the back key reach <see cref="onBackPressed"/>.</summary>
    public virtual void EnableBackKey(bool enabled) => enableBackKey = enabled;

    /// <summary>Takes effect when the screen is created or comes back.</summary>
    public void EnableMultiTouch(bool enabled) => enableMultiTouch = enabled;

    public void SetEnterAnimation(TransitionAnimation? animation) => enterAnim = animation;

    public void SetExitAnimation(TransitionAnimation? animation) => exitAnim = animation;

    /// <summary>Prepares the screen and calls back when it may be created, now or any number of frames later.</summary>
    protected virtual void onLoad(Action onComplete) => onComplete();

    protected virtual void onCreate()
    {
    }

    protected virtual void onDestroy()
    {
    }

    /// <summary>Runs when the screen has been created and each time it comes back.</summary>
    protected virtual void onResume()
    {
    }

    protected virtual void onUpdate()
    {
    }

    protected virtual void onPause()
    {
    }

    protected virtual void onBackPressed() => Finish();

    protected virtual void onFinish()
    {
    }

    /// <summary>Runs when a screen that was opened over this one has finished, before <see cref="onResume"/>.</summary>
    protected virtual void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
    }

    protected sealed override void OnCreated() =>
        scene = Object.Scene ?? throw new InvalidOperationException($"{GetType().Name} lies in no scene.");

    protected sealed override void OnStart() => Begin();

    protected sealed override void OnFrame()
    {
        if (!isCreated || !scene.IsLoaded)
        {
            return;
        }

        if (enableBackKey && Controls.WasReleased(Key.Escape) && !IsFinishing() && !DialogController.IsShow() && !Loading.IsShow())
        {
            onBackPressed();
        }

        // The back key may have led to the title, which ends every screen.
        if (!scene.IsLoaded)
        {
            return;
        }

        if (callFinish)
        {
            callFinish = false;
            Leave();
        }
        else
        {
            onUpdate();
        }
    }

    protected sealed override void OnDestroyed() => onDestroy();

    /// <summary>Starts the screen, at the latest before its first frame.</summary>
    private void Begin()
    {
        if (_hasBegun)
        {
            return;
        }

        _hasBegun = true;
        canvas = Find("/Canvas") ?? throw new InvalidOperationException($"The scene {scene.Name} has no Canvas.");
        if (canvas.Transform.Children is [var content, ..])
        {
            contentView = new View(content.Object);
        }

        Routines.Start(Object, LoadSteps());
    }

    private IEnumerator<object?> LoadSteps()
    {
        if (Scenes.Find(RESIDENT_SCENE_NAME) is null)
        {
            yield return Scenes.Load(RESIDENT_SCENE_NAME);
            while (!Module.IsLoaded())
            {
                yield return null;
            }
        }

        onLoad(Create);
    }

    private void Create()
    {
        // The player may have left before the screen was ready.
        if (!scene.IsLoaded)
        {
            return;
        }

        onCreate();
        Show();
        isCreated = true;
    }

    private void Show()
    {
        onResume();
        Controls.MultiTouch = enableMultiTouch;
        PointerDispatcher.NoteChange();
        enterAnim?.Play(TransitionAnimation.MODE_IN, this, null);
    }

    private static SceneBase? ControllerOf(LoadedScene scene) => scene.FindRoot("script")?.Get<SceneBase>();
}
