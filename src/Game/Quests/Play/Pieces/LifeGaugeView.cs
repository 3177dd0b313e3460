/*
 * Draws the life as a number and two bars and keeps its current value. Each change stores the new
 * life first, because the animations read it as their goal. They all run on the view itself, so
 * setting the life outright cancels any still under way. The maximum must be set before the life,
 * as it does not redraw the bars.
 */
using Quorvel.Engine.Animation;
using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Play;

/// <summary>The player's life on the board. A second bar runs ahead of a gain and stays behind a loss.</summary>
public sealed class LifeGaugeView : View
{
    private static readonly Colour BLUE = new(0, 1, 1, 1);
    private static readonly Colour RED = new(1, 0, 0, 1);

    private readonly ImageView gauge;
    private readonly ImageView gaugeDiff;
    private readonly TextView txtLife;

    /// <summary>
    /// Starts at one so that no bar divides by zero before SetMax.
    /// </summary>
    private int max = 1;

    public LifeGaugeView(SceneObject obj) : base(obj)
    {
        gauge = Need<ImageView>("ImgGauge");
        gaugeDiff = Need<ImageView>("ImgGaugeDiff");
        txtLife = Need<TextView>("TxtLife");
    }

    public int Life { get; private set; }

    public void SetMax(int max) => this.max = max;

    public void SetLife(int life)
    {
        Tweens.Cancel(this);
        Life = life;
        // Without the cast, 50 of 100 would divide as integers and give an empty bar.
        gauge.SetFillAmount((float)life / max);
        ShowAhead(life);
    }

    /// <summary>Gives what was really gained.</summary>
    public int Heal(int heal)
    {
        var before = Life;
        // Capped at the maximum: healing 30 at 90 of 100 stores 100 and returns 10.
        Life = Math.Min(before + heal, max);
        gaugeDiff.SetColor(BLUE);
        Tweens.Value(this, before, Life, 0.2f, ShowAhead).Ease(Easing.OutSine);
        Follow(gauge, before).Delay(0.2f);
        Sound.PlaySe(SeData.Get(SeData.ID.BOARD_HEAL));
        return Life - before;
    }

    public void Damage(int damage)
    {
        var before = Life;
        SetLife(before - damage);
        gaugeDiff.SetColor(RED);
        // SetLife has already dropped both bars, so this lifts the red one back to the old life
        // and lets it sink within a second.
        Follow(gaugeDiff, before);
    }

    private void ShowAhead(float life)
    {
        gaugeDiff.SetFillAmount(life / max);
        txtLife.SetText($"{(int)life}");
    }

    private Tween Follow(ImageView bar, int from) =>
        Tweens.Value(this, from, Life, 1, life => bar.SetFillAmount(life / max)).Ease(Easing.OutSine);
}
