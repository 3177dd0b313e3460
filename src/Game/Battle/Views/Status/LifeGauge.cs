using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>A life as number and bar, which grows with a life above its maximum. A loss leaves a pale trail that follows a little later.</summary>
internal sealed class LifeGauge(View plate, string textName)
{
    private const float TrailDelay = 0.3f;
    private const float TrailSeconds = 0.4f;

    private readonly ImageView _bar = plate.Need<ImageView>("LifeGauge");
    private readonly ImageView _trail = plate.Need<ImageView>("LifeTrail");
    private readonly TextView _text = plate.Need<TextView>(textName);
    private float _trailFill;
    private int _life;
    private int _max = 200;

    public void SetMax(int max)
    {
        _max = Math.Max(max, 1);
        _trailFill = 0;
        Set(_life);
    }

    public void Set(int life)
    {
        (_life, _max) = (life, Math.Max(_max, life));
        var fill = Math.Max((float)life / _max, 0);
        _text.SetText($"{life}");
        _bar.SetFillAmount(fill);
        Tweens.Cancel(_trail);
        if (fill < _trailFill)
        {
            Tweens.Value(_trail, _trailFill, fill, TrailSeconds, SetTrail).Delay(TrailDelay).Ease(Easing.OutCubic);
        }
        else
        {
            SetTrail(fill);
        }
    }

    private void SetTrail(float fill) => _trail.SetFillAmount(_trailFill = fill);
}
