/*
 * Holds the amount lines of the ball. SetMode shows either the gain text or the loss text, and
 * SetValue writes into whichever is visible, so the mode has to be set before the value.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

public sealed partial class EnergyBallEffect
{
    /// <summary>An amount, in the colours of a gain or of a loss.</summary>
    private class ValueView : View
    {
        private readonly View? icon;
        private readonly TextView txtUp;
        private readonly TextView txtDown;
        private bool showSign;

        public ValueView(SceneObject obj) : base(obj)
        {
            icon = FindView("Img_Icon");
            txtUp = Need<TextView>("Text_ValueUp");
            txtDown = Need<TextView>("Text_ValueDown");
        }

        /// <summary>
        /// The visibility of the gain text is itself the record of the mode; there is no separate
        /// flag.
        /// </summary>
        public bool IsPlus() => txtUp.GetVisible();

        public void SetMode(bool showIcon, bool isPlus, bool showSign)
        {
            icon?.SetVisible(showIcon);
            txtUp.SetVisible(isPlus);
            txtDown.SetVisible(!isPlus);
            this.showSign = showSign;
        }

        public void SetValue(int value)
        {
            // The sign comes from the mode, so the value is passed without one: 600 in loss mode
            // reads -600, or 600 when signs are off.
            var (text, sign) = IsPlus() ? (txtUp, "+") : (txtDown, "-");
            text.SetText(showSign ? sign + value : $"{value}");
        }
    }

    /// <summary>What one target is worth, and how many there were.</summary>
    private sealed class BaseValueView : ValueView
    {
        private readonly TextView txtCount;

        public BaseValueView(SceneObject obj) : base(obj) => txtCount = Need<TextView>("Text_SheetsValue");

        public void SetCount(int count) => txtCount.SetText("x " + count);
    }
}
