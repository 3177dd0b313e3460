/*
 * Names the battle kinds and card kinds that callers pass as arguments of mission events and that
 * Record tests.
 */
namespace Quorvel.Game.Profile;

public static partial class UserMissionProgress
{
    /// <summary>
    /// QuestBattleType reaches the quest kinds by adding 10: a battle type of 1 gives 11.
    /// </summary>
    public const int BATTLE_MOB = 11;
    public const int BATTLE_FORT = 12;
    public const int BATTLE_BOSS = 13;
    public const int BATTLE_RANK_MATCH = 21;
    public const int BATTLE_FREE_MATCH = 22;
    public const int BATTLE_ROOM_MATCH = 23;

    /// <summary>Kinds of cards; others go by their type in the catalogue.</summary>
    public const int CARD_HIGH_NUMBER = -1;
    /// <summary>
    /// Record counts a break by a spell for this kind and CARD_HIGH_NUMBER only.
    /// </summary>
    public const int CARD_LOW_NUMBER = -2;
    public const int CARD_ONE_PAIR = -10;
    public const int CARD_TWO_PAIR = -11;
    public const int CARD_THREE_CARD = -12;
    public const int CARD_STRAIGHT = -13;
    public const int CARD_FLUSH = -14;
    public const int CARD_FULL_HOUSE = -15;
    public const int CARD_FOUR_CARD = -16;
    public const int CARD_S_FLUSH = -17;
    public const int CARD_RS_FLUSH = -18;
    public const int CARD_FIVE_CARD = -19;
}
