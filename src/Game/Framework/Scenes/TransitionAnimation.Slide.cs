/*
 * Moves a screen's content horizontally between X 0 and one canvas width to the chosen side, the
 * right one unless set otherwise.
 */
using Quorvel.Engine.Animation;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

public partial class TransitionAnimation
{
    /// <summary>Slides the screen's content in from one side and out to it.</summary>
    public sealed class Slide : TransitionAnimation
    {
        public const int LEFT = 0;
        public const int RIGHT = 1;

        private int edge = RIGHT;
        private int twid;

        [Vocabulary]
        public void SetSlideEdge(int edge) => this.edge = edge;

        public override void Play(int mode, SceneBase scene, Action? callback)
        {
            var content = ContentOf(scene);
            var width = content.FindInParents<UiCanvas>()!.Object.UseRect().Size.X;
            // On a canvas 1080 wide, LEFT puts the content at -1080 and RIGHT at 1080, just out of
            // view.
            var outside = edge == LEFT ? -width : width;
            var (from, to) = mode switch
            {
                MODE_IN => (outside, 0),
                MODE_OUT => (0, outside),
                _ => (0f, 0f),
            };
            Tweens.Cancel(twid, complete: true);
            // Read after the old run has been completed, so that Y and Z are taken from where that
            // run left the content.
            var place = content.GetPosition3D();
            content.SetPosition3D(place with { X = from });
            twid = Tweens.Move(content, place with { X = to }, duration)
                .Ease(mode == MODE_OUT ? Easing.OutQuart : Easing.InQuart).Then(callback).Id;
        }
    }
}
