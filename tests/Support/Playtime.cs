using Quorvel.Engine.Input;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Framework;

namespace Quorvel.Support;

/// <summary>
/// How long a person would have played: the game's own clock, which runs through every animation, and before each touch a moment
/// to look and think. Touches that follow at once, as on the cards of one hand or to hurry a show on, belong to the same thought.
/// </summary>
public sealed class Playtime
{
    // All in seconds.
    private const double Thought = 2;
    private const double ThoughtInBattle = 4;
    private const double AtOnce = 1;
    private const double Frame = 1.0 / Hands.FramesPerSecond;

    private double _seconds;
    private double _sinceTouch = AtOnce;
    private bool _isTouching;

    public Playtime(HeadlessHost host) => host.Stepped += Count;

    public TimeSpan SoFar => TimeSpan.FromSeconds(_seconds);

    private void Count()
    {
        var wasTouching = _isTouching;
        _isTouching = Controls.Touches.Count > 0;
        if (_isTouching && !wasTouching && _sinceTouch >= AtOnce)
        {
            _seconds += SceneBase.GetCurrent() is BattleScene ? ThoughtInBattle : Thought;
        }

        _seconds += Frame;
        _sinceTouch = _isTouching ? 0 : _sinceTouch + Frame;
    }
}
