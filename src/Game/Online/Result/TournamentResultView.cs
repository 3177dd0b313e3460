using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Online;

/// <summary>The places after a tournament's battle, and its points, which flow into the player's total.</summary>
public sealed class TournamentResultView : View
{
    private const float CountSeconds = 0.3f;

    private readonly TextView txtPoint;
    private readonly TextView txtUpPoint;
    private readonly TextView txtDownPoint;
    private int point;
    private int addPoint;

    public TournamentResultView(SceneObject obj) : base(obj)
    {
        txtPoint = Need<TextView>("Text_TotalPoint_Value");
        txtUpPoint = Need<TextView>("Text_TotalPoint_Up");
        txtDownPoint = Need<TextView>("Text_TotalPoint_Down");
    }

    /// <summary>The place among all players, and that in the own class, which is 0 where classes are not ranked.</summary>
    public void SetRanking(int total, int rank)
    {
        Write("Text_Place01_Value", Util.NumberString(total));
        Write("Text_Place02_Value", Util.NumberString(rank));
        Need<View>("TotalPlace02").SetVisible(rank > 0);
    }

    /// <summary>The points from before the battle, and what it added.</summary>
    public void SetPoint(int point, int addPoint)
    {
        (this.point, this.addPoint) = (point, addPoint);
        txtPoint.SetText(Util.NumberString(point));
        txtUpPoint.SetVisible(addPoint > 0);
        txtUpPoint.SetText($"+{Util.NumberString(addPoint)}");
        txtDownPoint.SetVisible(addPoint <= 0);
        txtDownPoint.SetText($"-{Util.NumberString(Math.Abs(addPoint))}");
    }

    public void Play(Action onComplete)
    {
        var sound = new CountingSound();
        Tweens.Value(this, 0, 1, CountSeconds, part =>
        {
            sound.Tick();
            txtPoint.SetText(Util.NumberString((int)float.Lerp(point, point + addPoint, part)));
            txtUpPoint.SetAlpha(1 - part);
            txtDownPoint.SetAlpha(1 - part);
        }).Ease(Easing.InCubic).Then(onComplete);
    }
}
