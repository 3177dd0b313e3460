namespace Quorvel.Tools.Art;

/// <summary>The ivory tab with the word JOKER that jokers have in place of number and suit.</summary>
internal static class JokerIndex
{
    /// <summary>Letters of the game's number font, in two colours by turns.</summary>
    private const string Red = "M37.2 37.4V18.3H30V36C30 38.9 28.5 39.6 27 39.6C25.7 39.6 24.5 38.6 24 38L21.4 44.2C21.8 44.7 24.3 46.5 28.1 46.5C33.6 46.5 37.2 43.2 37.2 37.4ZM32.7 109.6 41.8 96.3H33.7L26.5 107.2V96.3H19.3V124H26.5V112.1L34.4 124H42.9ZM19.7 174.3V202H26.9V191.2H27.4L33.3 202H41.3L34.6 190.7C36.8 190.3 40 188.2 40 182.9C40 177.5 36.5 174.3 31.6 174.3ZM26.9 186.3V179.9H29C30.9 179.9 32.7 180.6 32.7 183.1C32.7 185.6 30.8 186.3 29 186.3Z";

    private const string Violet = "M16.1 71.1C16.1 79.2 21.8 85.5 30.5 85.5C39 85.5 44.9 79.2 44.9 71.1C44.9 63 38.8 56.8 30.5 56.8C22.3 56.8 16.1 63 16.1 71.1ZM23.6 71.1C23.6 66.9 26.4 63.5 30.5 63.5C34.6 63.5 37.4 66.9 37.4 71.1C37.4 75.4 34.6 78.8 30.5 78.8C26.4 78.8 23.6 75.4 23.6 71.1ZM21.3 135.3V163H39.4V156.8H28.4V152.1H39.3V146.1H28.4V141.5H39.4V135.3Z";

    public const string Svg = "<path d='M0 0H62V214L49 231H0Z' fill='#0D0720' fill-opacity='.5' transform='translate(3 5)'/><path d='M0 0H62V214L49 231H0Z' fill='#FFF4DC' stroke='#EFAE3A' stroke-width='3.4'/>" +
        $"<path d='{Red}' fill='#D9264F'/><path d='{Violet}' fill='#3A2A8C'/>";
}
