namespace Quorvel.Game.Framework;

/// <summary>How a screen comes into view and leaves it.</summary>
public abstract partial class TransitionAnimation
{
    public const int MODE_IN = 0;
    public const int MODE_OUT = 1;

    private float duration = 0.3f;

    public void SetDuration(float duration) => this.duration = duration;

    public float GetDuration() => duration;

    /// <summary>Plays one way and calls back at the end. Played again too early, the interrupted run calls back at once.</summary>
    public abstract void Play(int mode, SceneBase scene, Action? callback);

    private static View ContentOf(SceneBase scene) => scene.GetContentView()
        ?? throw new InvalidOperationException($"{scene.GetSceneName()} has no content to animate.");
}
