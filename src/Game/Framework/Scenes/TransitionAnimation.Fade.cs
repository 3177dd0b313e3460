/*
 * Fades a screen's content between alpha 0 and 1, cancelling the fade still running before the
 * next begins.
 */
using Quorvel.Engine.Animation;

namespace Quorvel.Game.Framework;

public partial class TransitionAnimation
{
    /// <summary>Fades the screen's content.</summary>
    public sealed class Fade : TransitionAnimation
    {
        private int twid;

        public override void Play(int mode, SceneBase scene, Action? callback)
        {
            var content = ContentOf(scene);
            var (from, to, easing) = mode == MODE_OUT ? (1, 0, Easing.OutQuart) : (0, 1, Easing.InQuart);
            // Completing the old run comes first, so that the alpha it ends on cannot overwrite
            // the new start value.
            Tweens.Cancel(twid, complete: true);
            content.SetAlpha(from);
            twid = Tweens.Value(content, from, to, duration, content.SetAlpha).Ease(easing).Then(callback).Id;
        }
    }
}
