/*
 * Pairs a dialog with a half-transparent blind that fills the window and takes the touches meant
 * for what lies below.
 */
using Quorvel.Engine.Drawing;

namespace Quorvel.Game.Framework;

public partial class DialogController
{
    /// <summary>Holds one dialog over a blind that covers everything below.</summary>
    private sealed class Window : View
    {
        public Window(IDialog dialog) : base(new SceneObject("Window", rect: true))
        {
            Dialog = dialog;
            rect.Stretch();
            var blind = new ImageView();
            blind.SetName("Blind");
            blind.GetTransform().Stretch();
            blind.SetColor(Colour.Black.WithAlpha(0.5f));
            blind.SetEnabled(true);
            blind.SetOnClickListener(_ =>
            {
                // Both must agree: Dialog is not cancelable and CommonDialog refuses outside
                // touches unless overridden, so for these the blind only blocks.
                if (dialog.IsCancelable() && dialog.IsOutsideTouchCancelable())
                {
                    dialog.Cancel();
                }
            });
            // Added before the dialog, so that it lies behind it.
            AddView(blind);
            AddView(dialog);
        }

        public IDialog Dialog { get; }
    }
}
