/*
 * Wraps one dialog in a full-screen view, with a black blind beneath it that darkens on
 * construction. The controller makes a window for each dialog and calls End once the dialog's
 * IsShow turns false; the window then lights up again and destroys itself when the fade is over.
 */
using Quorvel.Engine.Animation;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;

namespace Quorvel.Game.Framework;

public partial class DialogController
{
    /// <summary>Holds one dialog over a blind that covers everything below.</summary>
    private sealed class Window : View
    {
        private const float Darkness = 0.5f;
        private const float DimSeconds = 0.16f;

        private readonly ImageView blind = new();

        public Window(IDialog dialog) : base(new SceneObject("Window", rect: true))
        {
            Dialog = dialog;
            rect.Stretch();
            blind.SetName("Blind");
            blind.GetTransform().Stretch();
            blind.SetEnabled(true);
            blind.SetOnClickListener(_ =>
            {
                // Close makes IsShow false, but the window stays until the controller's next
                // OnFrame; a click in between must not cancel the dialog again.
                if (dialog.IsShow() && dialog.IsCancelable() && dialog.IsOutsideTouchCancelable())
                {
                    dialog.Cancel();
                }
            });
            AddView(blind);
            AddView(dialog);
            Dim(0, Darkness);
        }

        public IDialog Dialog { get; }

        /// <summary>Lights the screen up again, which can be touched from now on.</summary>
        public void End()
        {
            blind.SetEnabled(false);
            Dim(Darkness, 0).Then(Destroy);
        }

        private Tween Dim(float from, float to)
        {
            PointerDispatcher.NoteChange();
            // Sets the starting shade at once, without waiting for the tween's first step.
            blind.SetColor(Colour.Black.WithAlpha(from));
            return Tweens.Value(this, from, to, DimSeconds, alpha => blind.SetColor(Colour.Black.WithAlpha(alpha))).InRealTime();
        }
    }
}
