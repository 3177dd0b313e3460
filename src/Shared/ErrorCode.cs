/*
 * Numbers the reasons for refusing a call as plain ints, to be compared by value. The client's own
 * code is negative, so it cannot collide with the others, which are positive and run from 51 to
 * 253 with gaps; a range test or an array index over them would meet unassigned numbers. OfNames
 * gathers the codes that a name can cause, and a caller tests a received code against that list to
 * choose between asking again and giving up.
 */
namespace Quorvel.Shared;

/// <summary>What a call was refused for.</summary>
public static class ErrorCode
{
    /// <summary>The client's own: it found no way to lay the quest's board.</summary>
    public const int QUEST_MAKE_MAP = -1;

    public const int INVALID_ARGUMENT = 51;
    /// <summary>
    /// Also listed in OfNames, so it counts as a fault of the entered name; dropping it from that
    /// list would change how its refusal is handled.
    /// </summary>
    public const int VALIDATION_FAILURE_POST = 52;
    public const int SIGNED_OUT = 61;
    public const int REQUEST_INVALID = 62;
    public const int IN_MAINTENANCE = 72;
    public const int IN_OUT_OF_DATE = 73;
    /// <summary>
    /// A name refusal too, though 104 and 105 beside it concern purchases: membership in OfNames
    /// decides, not the neighbouring numbers.
    /// </summary>
    public const int CHARACTER_INVALID = 103;
    public const int PURCHASE_ALREADY_USED_TRANSACTION = 104;
    public const int PURCHASE_LIMIT_EXCEED = 105;
    public const int WORD_INVALID = 108;
    public const int WORD_EMPTY = 109;
    public const int CARD_NOT_FOUND = 111;
    public const int CARD_NOT_OWNED = 112;
    public const int CARD_NOT_ENOUGH = 113;
    public const int CARD_ALREADY_MAX_EVOLVED = 114;
    public const int CARD_OVER_SYNTHESIZED = 115;
    public const int CARD_IN_USE = 117;
    public const int CARD_NOT_ENOUGH_CHANCEVALUE = 118;
    public const int CARD_NOT_EVOLVABLE = 119;
    public const int CARD_NOT_OBTAINABLE = 120;
    public const int CARD_LOCKED = 124;
    public const int CARD_IN_DEFAULT_DECK = 125;
    public const int QUEST_NOT_FOUND = 135;
    public const int QUEST_ALREADY_ENTERED = 136;
    public const int QUEST_NOT_ENOUGH_STAMINA = 139;
    public const int QUEST_TICKET_UNABLED = 142;
    public const int DECKCODE_NOTFOUND = 156;
    public const int SOCIAL_ACCOUNT_NOT_FOUND = 198;
    public const int NOT_ENOUGH_GOLD = 201;
    public const int NOT_ENOUGH_CRYSTAL = 202;
    public const int NOT_ENOUGH_ITEM = 203;
    public const int STAMINA_FULL = 204;
    public const int ITEM_FULL = 205;
    public const int PLAYER_NOT_FOUND = 211;
    public const int OUT_OF_TERM = 221;
    public const int ROOM_ID_NOT_FOUND = 231;
    public const int ROOM_ALREADY_ESTABLISHED = 232;
    public const int BATTLE_NOT_FOUND = 241;
    public const int BATTLE_ALREADY_SHARED = 242;
    public const int BATTLE_ALREADY_CLOSED = 243;
    public const int FOLLOW_LIMIT_EXCEEDED = 251;
    public const int FRIEND_LIMIT_EXCEEDED = 252;
    public const int FRIEND_NOT_ESTABLISHED = 253;

    /// <summary>What can be wrong with a name. Its screen shows these and asks again, where other refusals lead to the title.</summary>
    public static ReadOnlySpan<int> OfNames => [VALIDATION_FAILURE_POST, CHARACTER_INVALID, WORD_INVALID, WORD_EMPTY];
}
