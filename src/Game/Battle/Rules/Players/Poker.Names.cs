namespace Quorvel.Game.Battle.Rules;

/// <summary>Tells which poker hands a set of cards can form, with Jokers as wild cards.</summary>
public static partial class Poker
{
    public const int ONE_PAIR = 1;
    public const int TWO_PAIR = 2;
    public const int THREE_CARD = 4;
    public const int STRAIGHT = 8;
    public const int FLUSH = 16;
    public const int FULL_HOUSE = 32;
    public const int FOUR_CARD = 64;
    public const int S_FLUSH = 128;
    public const int RS_FLUSH = 256;
    public const int FIVE_CARD = 512;
    public const int ALL = 767;

    private static readonly string[] Names =
        ["", "１ペア", "２ペア", "３カード", "ストレート", "フラッシュ", "フルハウス", "４カード", "Sフラッシュ", "RSフラッシュ", "５カード"];

    public static string GetPokerHandLvString(int level) => Names.ElementAtOrDefault(level) ?? "";

    public static string GetPokerHandLvFullString(int level) => level switch
    {
        8 => "ストレートフラッシュ",
        9 => "ロイヤルストレートフラッシュ",
        _ => GetPokerHandLvString(level),
    };

    /// <summary>The name of a single hand bit.</summary>
    public static string GetPokerHandString(int hand) =>
        int.IsPow2(hand) ? GetPokerHandLvString(int.Log2(hand) + 1) : "";
}
