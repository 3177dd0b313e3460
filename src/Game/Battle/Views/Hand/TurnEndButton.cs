using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Ends the turn, and flashes faster and faster as the turn's time runs out.</summary>
public sealed class TurnEndButton : TableButton
{
    public const int STATE_NORMAL = 1;
    public const int STATE_ALERT1 = 2;
    public const int STATE_ALERT2 = 3;
    public const int ALERT1_TIME = 30000;
    public const int ALERT2_TIME = 10000;

    private readonly View alertFlash;
    private int prevState;

    public TurnEndButton(SceneObject obj) : base(obj) => alertFlash = Need<View>("AlertFlash");

    /// <summary>The milliseconds that the turn has left; -1 without a time limit.</summary>
    public void SetRemTime(int remTime)
    {
        var state = remTime switch
        {
            -1 or >= ALERT1_TIME => STATE_NORMAL,
            >= ALERT2_TIME => STATE_ALERT1,
            _ => STATE_ALERT2,
        };
        if (state == prevState)
        {
            return;
        }

        prevState = state;
        alertFlash.SetVisible(state != STATE_NORMAL);
        if (state != STATE_NORMAL)
        {
            alertFlash.SetAnimationSpeed(state == STATE_ALERT1 ? 0.5f : 1);
            alertFlash.Play("On");
        }
    }
}
