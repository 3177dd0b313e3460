/*
 * Runs a slide and a fade side by side and moves the header for the same time as the slide. A mode
 * other than in or out gets the slide alone.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

public abstract partial class HomeSceneBase
{
    /// <summary>Slides and fades the screen in and out together with the header's title band.</summary>
    public sealed class HomeTransition : TransitionAnimation
    {
        private const float FadeOvertime = 0.2f;

        private readonly Slide slide = new();
        private readonly Fade fade = new();

        /// <summary>
        /// The fade takes 0.2 longer than the slide, so it is still running when the slide ends.
        /// </summary>
        public HomeTransition() => fade.SetDuration(slide.GetDuration() + FadeOvertime);

        public override void Play(int mode, SceneBase scene, Action? callback)
        {
            // The callback goes to the slide alone and the fade gets null, so it is not called a
            // second time.
            slide.Play(mode, scene, callback);
            switch (mode)
            {
                case MODE_OUT:
                    fade.Play(mode, scene, null);
                    HomeUI.Out(slide.GetDuration());
                    break;
                case MODE_IN:
                    fade.Play(mode, scene, null);
                    HomeUI.In(slide.GetDuration());
                    break;
            }
        }
    }
}
