using Quorvel.Engine.Animation;

namespace Quorvel.Game.Framework;

/// <summary>Plays named states of one object's animation controller and tells when a state has ended.</summary>
internal sealed class StateAnimation
{
    private Routine? animChecker;
    private int _playFrame = -1;

    /// <summary>Starts a state. The callback of an earlier one is dropped; an object that ends never calls back.</summary>
    public void Play(AnimationPlayer player, string stateName, Func<string?, bool> isPlay, Action? onComplete)
    {
        player.Enabled = true;
        player.Play(stateName);
        _playFrame = Clock.Frame;
        animChecker?.Stop();
        animChecker = onComplete is null
            ? null
            : Routines.Start(player.Object, CheckSteps(stateName, isPlay, onComplete));
    }

    public void Stop(AnimationPlayer player)
    {
        animChecker?.Stop();
        player.Enabled = false;
    }

    /// <summary>True until the state, or with null any state, has run through once.</summary>
    public bool IsPlay(AnimationPlayer player, string? stateName)
    {
        if (_playFrame == Clock.Frame)
        {
            return true;
        }

        return (stateName is null || player.State == stateName) && player.Enabled && player.NormalizedTime < 1;
    }

    private static IEnumerator<object?> CheckSteps(string stateName, Func<string?, bool> isPlay, Action onComplete)
    {
        do
        {
            yield return null;
        }
        while (isPlay(stateName));

        onComplete();
    }
}
