namespace Quorvel.Game.Profile;

public static partial class UserMissionProgress
{
    /// <summary>The player tapped a boss's action counter: battle kind.</summary>
    public const int FUNC_BATTLE_COUNTER_TOUCH = 109;

    /// <summary>A quest without damage: quest.</summary>
    public const int FUNC_QUEST_NODAMAGE = 603;

    /// <summary>A quest battle won: quest, battle kind.</summary>
    public const int FUNC_QUEST_BATTLE_CLEAR = 604;

    /// <summary>A battle won without damage: battle kind.</summary>
    public const int FUNC_BATTLE_NODAMAGE = 703;

    /// <summary>An opponent's card broken: battle kind, card kind, race.</summary>
    public const int FUNC_BATTLE_BREAK = 710;

    /// <summary>A card put or cast: battle kind, card kind, race.</summary>
    public const int FUNC_BATTLE_PUT = 711;

    /// <summary>A Joker Time: battle kind.</summary>
    public const int FUNC_BATTLE_JOKER_TIME = 712;

    /// <summary>Successes in a Joker Time: battle kind, successes.</summary>
    public const int FUNC_BATTLE_JOKER_TIME_SUCCESS = 713;

    /// <summary>The card lent by a friend put: battle kind.</summary>
    public const int FUNC_BATTLE_PUT_FRIEND = 714;

    /// <summary>A poker buff: battle kind.</summary>
    public const int FUNC_BATTLE_POKER_BUFF = 715;

    /// <summary>An opponent's card looked at: battle kind.</summary>
    public const int FUNC_BATTLE_ENEMY_IFNO = 716;

    /// <summary>The battle log opened: battle kind.</summary>
    public const int FUNC_BATTLE_SHOW_LOG = 717;

    /// <summary>A stamp sent: battle kind, stamp.</summary>
    public const int FUNC_BATTLE_STAMP = 718;

    /// <summary>A card drawn by a spell: battle kind, card kind, race.</summary>
    public const int FUNC_BATTLE_SPELL_DRAW = 719;

    /// <summary>An opponent's creature broken by a spell: battle kind, card kind, race.</summary>
    public const int FUNC_BATTLE_SPELL_BREAK = 720;

    /// <summary>Damage done by spells: battle kind.</summary>
    public const int FUNC_BATTLE_SPELL_DIRECT_DAMAGE = 721;

    public const int BATTLE_MOB = 11;
    public const int BATTLE_FORT = 12;
    public const int BATTLE_BOSS = 13;
    public const int BATTLE_RANK_MATCH = 21;
    public const int BATTLE_FREE_MATCH = 22;
    public const int BATTLE_ROOM_MATCH = 23;

    /// <summary>Kinds of cards; others go by their type in the catalogue.</summary>
    public const int CARD_HIGH_NUMBER = -1;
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
