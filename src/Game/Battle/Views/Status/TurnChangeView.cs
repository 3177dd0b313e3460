/*
 * Announces a turn with its number and one of two sets of parts, the player's or the enemy's. Play
 * shows the chosen set, stops the other, and hides the whole view once its own animation ends. The
 * constructor calls Stop, so the view begins hidden with both sets at rest.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>The call across the screen at the start of a turn.</summary>
public sealed class TurnChangeView : View
{
    private readonly TextView txtTurn;
    private readonly View[] _ownParts;
    private readonly View[] _enemyParts;

    public TurnChangeView(SceneObject obj) : base(obj)
    {
        txtTurn = Need<TextView>("TxtTurn");
        _ownParts = [Need<View>("TurnCall_Player"), Need<View>("Card_Player")];
        _enemyParts = [Need<View>("TurnCall_Enemy"), Need<View>("Card_Enemy")];
        Stop();
    }

    /// <summary>
    /// This hides the inherited method and does not override it, so only calls through this type
    /// also reset the parts and hide the view.
    /// </summary>
    public new void Stop()
    {
        base.Stop();
        PlayParts(_ownParts, false);
        PlayParts(_enemyParts, false);
        SetVisible(false);
    }

    public void Play(int turn, bool isSelf, OnAnimationComplete? onComplete)
    {
        txtTurn.SetText($"{turn}");
        SetVisible(true);
        PlayParts(_ownParts, isSelf);
        PlayParts(_enemyParts, !isSelf);
        // Only the view's own animation reports its end; it decides when the parts vanish, however
        // long theirs run.
        Play("On", _ =>
        {
            // Hiding comes before the callback, so a callback that starts the next call is not
            // undone.
            SetVisible(false);
            onComplete?.Invoke(this);
        });
    }

    private static void PlayParts(View[] parts, bool plays)
    {
        foreach (var part in parts)
        {
            part.SetVisible(plays);
            if (plays)
            {
                part.Play("On");
            }
            else
            {
                part.Stop();
            }
        }
    }
}
