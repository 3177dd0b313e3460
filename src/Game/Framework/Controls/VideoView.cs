/*
 * Plays a movie on an image: Play hands the player's picture to the image as a material, and the
 * sound goes to a source on the same object. Set the address first, then call Prepare, or just
 * Play, which prepares by itself if needed. Callbacks come from two polling routines, one for
 * readiness and one for the end, and onDestroy cancels both.
 */
using Quorvel.Engine.Audio;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Movies;

namespace Quorvel.Game.Framework;

/// <summary>Shows moving pictures from an address.</summary>
[Vocabulary]
public class VideoView : ImageView
{
    private readonly MoviePlayer player;
    private Routine? prepareChecker;
    private Routine? playChecker;

    public VideoView() : this(new SceneObject("VideoView", rect: true))
    {
    }

    public VideoView(SceneObject obj) : base(obj)
    {
        player = obj.GetOrAdd<MoviePlayer>();
        player.Sound = obj.GetOrAdd<SoundSource>();
    }

    public VideoView(string path) : this(Inflate(path))
    {
    }

    public void SetUrl(string url) => player.Url = url;

    public void Loop(bool isLooping) => player.Loop = isLooping;

    public bool IsLoop() => player.Loop;

    /// <summary>Fetches the video and calls back when it can start.</summary>
    public void Prepare(Action? callback = null)
    {
        player.Prepare();
        if (callback is not null)
        {
            // A newer callback takes the place of one still waiting; a call without a callback
            // leaves the earlier wait alone.
            Runnable.Cancel(prepareChecker);
            prepareChecker = Runnable.Async(WaitWhile(() => !player.IsPrepared), callback);
        }
    }

    public bool IsPrepared() => player.IsPrepared;

    /// <summary>Plays the video as soon as it is there and calls back at its end, which one that loops never has.</summary>
    public void Play(Action? callback = null)
    {
        if (!player.IsPrepared)
        {
            // Comes back to this method with the same callback once the player is ready.
            Prepare(() => Play(callback));
            return;
        }

        SetMaterial(new Material("video") { Texture = player.Picture });
        player.Play();
        if (callback is not null)
        {
            Runnable.Cancel(playChecker);
            // Loop is read anew at each check, so turning looping off during play lets the
            // callback come at the end.
            playChecker = Runnable.Async(WaitWhile(() => player.Loop || player.Frame < player.FrameCount), callback);
        }
    }

    public new void Stop() => player.Stop();

    protected override void onDestroy()
    {
        base.onDestroy();
        Runnable.Cancel(prepareChecker);
        Runnable.Cancel(playChecker);
    }

    private static IEnumerator<object?> WaitWhile(Func<bool> isBusy)
    {
        // Yields before the first check, so the callback does not run within the call to Prepare
        // or Play even when there is nothing to wait for.
        do
        {
            yield return null;
        }
        while (isBusy());
    }
}
