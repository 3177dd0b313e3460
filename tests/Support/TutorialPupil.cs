using Quorvel.Game.Framework;

namespace Quorvel.Support;

/// <summary>Fights the first battle as its pointing hands show, and by itself where they show nothing.</summary>
public sealed class TutorialPupil(HeadlessHost host)
{
    private const int MostMoves = 400;

    /// <summary>The slowest hand has come by then.</summary>
    private const float LookSeconds = 1.3f;

    private readonly ScreenFighter _fighter = new(host, seed: 1) { Continues = true };

    /// <summary>Runs before each move on the table.</summary>
    public Action? EachMove { get; init; }

    /// <summary>Fights until the result is shown, and taps it away.</summary>
    public void Fight()
    {
        _fighter.AwaitMove();
        for (var moves = 0; moves < MostMoves && !ScreenFighter.IsOver; moves++)
        {
            if (DialogController.IsShow() || !FollowHand())
            {
                _fighter.Move();
            }

            _fighter.AwaitMove();
        }

        _fighter.Fight();
    }

    private bool FollowHand()
    {
        host.Advance(LookSeconds);
        EachMove?.Invoke();
        if (ScreenObjects.Named("Glove").FirstOrDefault()?.Transform.Parent?.Parent is not { } hand)
        {
            return false;
        }

        // A drag begins at its arrow's pivot and ends as far beyond the arrow's middle.
        var (start, middle) = (new View(hand.Object).GetScreenPosition(), ScreenObjects.CentreOf(hand.Object));
        if (host.Shows("Ripple"))
        {
            host.Click(start);
        }
        else
        {
            _fighter.Hold(start, middle);
            _fighter.Drop(start + ((middle - start) * 2));
        }

        return true;
    }
}
