using Quorvel.Game.Framework;

namespace Quorvel.Game.Cards;

internal static class PriceText
{
    /// <summary>Writes a price in the first colour of the text's palette, or in the second when the player cannot pay it.</summary>
    public static void Show(this TextView view, string price, bool isShort)
    {
        view.SetText(price);
        view.SetTextColor(Palette.Of(view, isShort));
    }
}
