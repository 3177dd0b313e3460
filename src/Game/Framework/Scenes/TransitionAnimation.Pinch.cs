/*
 * Slides a header and a footer vertically between their resting places and a spot one bar height
 * further out. SetView must come before any play, because it supplies both bars and the resting
 * heights that Move calculates from. Each bar keeps its own tween id, so one can be played without
 * interrupting the other.
 */
using Quorvel.Engine.Animation;

namespace Quorvel.Game.Framework;

public partial class TransitionAnimation
{
    /// <summary>Moves a header up and a footer down out of the screen, and back.</summary>
    public sealed class Pinch : TransitionAnimation
    {
        public const int TOP = 0;
        public const int BOTTOM = 1;

        private View? header;
        private View? footer;
        private float headerY;
        private float footerY;
        private int headertwid;
        private int footertwid;

        /// <summary>Sets both bars; where they are now is where they rest.</summary>
        public void SetView(View header, View footer)
        {
            (this.header, headerY) = (header, header.GetPosition3D().Y);
            (this.footer, footerY) = (footer, footer.GetPosition3D().Y);
        }

        public override void Play(int mode, SceneBase scene, Action? callback)
        {
            // Only the footer carries the callback, so that one play of both bars calls back once.
            PlayHeader(mode, scene, null);
            PlayFooter(mode, scene, callback);
        }

        public void PlayHeader(int mode, SceneBase scene, Action? callback) =>
            headertwid = Move(header!, TOP, headerY, headertwid, mode, callback);

        public void PlayFooter(int mode, SceneBase scene, Action? callback) =>
            footertwid = Move(footer!, BOTTOM, footerY, footertwid, mode, callback);

        private int Move(View bar, int edge, float rest, int running, int mode, Action? callback)
        {
            // With a rest of 50 and a height of 100, a header starts or ends at 150, a footer at
            // -50.
            var outside = edge == TOP ? rest + bar.GetHeight() : rest - bar.GetHeight();
            var (from, to) = mode switch
            {
                MODE_IN => (outside, rest),
                MODE_OUT => (rest, outside),
                _ => (rest, rest),
            };
            Tweens.Cancel(running, complete: true);
            var place = bar.GetPosition3D();
            // Y comes from the stored rest and not from the present place, so interrupted runs
            // cannot make the bar drift.
            bar.SetPosition3D(place with { Y = from });
            return Tweens.Move(bar, place with { Y = to }, duration).Then(callback).Id;
        }
    }
}
