/*
 * Divides one number space among currencies, materials, items, tickets and cosmetics, so that
 * comparing an id with a MIN and MAX pair tells its kind without a table. Both ends of a pair
 * belong to the range. Some constants name a single id or a narrower range inside a wider one, so
 * the order of such tests matters.
 */
namespace Quorvel.Shared;

/// <summary>The ids of what can be owned, given or sold. The range tells the kind.</summary>
public static class ItemIds
{
    public const int ID_CRYSTAL = 1;
    public const int ID_GOLD = 2;
    public const int ID_MAT_C = 3;
    public const int ID_MAT_D = 4;
    public const int ID_MAT_H = 5;
    public const int ID_MAT_S = 6;
    public const int ID_MAT_MIN = ID_MAT_C;
    public const int ID_MAT_MAX = ID_MAT_S;
    /// <summary>
    /// Lies just above ID_MAT_MAX, so a test for 3 to 6 does not catch it; it needs its own
    /// comparison.
    /// </summary>
    public const int ID_MAT_SUMMON = 7;
    public const int ID_MEDAL = 8;
    public const int ID_QUESTITEM_MIN = 100;
    public const int ID_QUESTITEM_MAX = 199;
    public const int ID_CONTINUE_MIN = 200;
    public const int ID_CONTINUE_MAX = 299;
    public const int ID_CONTINUE = 200;
    /// <summary>
    /// Falls inside the ID_CONTINUE range of 200 to 299, so test for it before that range.
    /// </summary>
    public const int ID_HEALSTAMINA = 201;
    public const int ID_SYNTHESIZE_MIN = 300;
    public const int ID_SYNTHESIZE_MAX = 399;
    /// <summary>
    /// The marks 301 to 312 are part of the wider 300 to 399 range.
    /// </summary>
    public const int ID_SYNTHESIZE_MARK_MIN = 301;
    public const int ID_SYNTHESIZE_MARK_MAX = 312;
    public const int ID_PACKITEM_MIN = 500;
    public const int ID_PACKITEM_MAX = 599;
    public const int ID_BOOSTERTICKET_MIN = 1000;
    public const int ID_BOOSTERTICKET_MAX = 1999;
    public const int ID_EVOLVEITEM_MIN = 3000;
    public const int ID_EVOLVEITEM_MAX = 3999;
    public const int ID_TITLE_MIN = 4000;
    public const int ID_TITLE_MAX = 5999;
    public const int ID_SKIN_MIN = 6000;
    public const int ID_SKIN_MAX = 6999;
    public const int ID_SLEEVE_MIN = 7000;
    public const int ID_SLEEVE_MAX = 7999;
    public const int ID_DEFAULT_SLEEVE = 7000;
    public const int ID_STAMP_MIN = 8000;
    public const int ID_STAMP_MAX = 8999;
    public const int ID_QUESTTICKET_MIN = 10000;
    public const int ID_QUESTTICKET_MAX = 11999;
    /// <summary>
    /// The card numbers in CardCodes, such as 500001, lie above this border, and the item ranges
    /// lie below it.
    /// </summary>
    public const int ID_CARD_BOADER = 100000;
}
