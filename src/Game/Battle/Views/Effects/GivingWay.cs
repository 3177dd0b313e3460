using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Fades a view out while something that matters more lies in its place, and in again.</summary>
internal sealed class GivingWay(View view, float seconds)
{
    private bool _isAway;
    private int _fade;

    public void Set(bool isAway)
    {
        if (_isAway != isAway)
        {
            _isAway = isAway;
            Tweens.Cancel(_fade);
            _fade = Tweens.Value(view, view.GetAlpha(), isAway ? 0 : 1, seconds, view.SetAlpha).Id;
        }
    }
}
