namespace Quorvel.Shared;

/// <summary>
/// What missions count, by the numbers in their tables. Clients tell of battles and quests; the rest the server sees itself.
/// Who writes missions finds them in content/server/README.md.
/// </summary>
public static class MissionEvent
{
    public const int FUNC_LOGIN = 1;
    public const int FUNC_LEVEL = 2;

    /// <summary>The player tapped a boss's action counter.</summary>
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

    /// <summary>A card drawn by a spell.</summary>
    public const int FUNC_BATTLE_SPELL_DRAW = 719;

    /// <summary>An opponent's creature broken by a spell.</summary>
    public const int FUNC_BATTLE_SPELL_BREAK = 720;

    /// <summary>Damage done to the other player by spells.</summary>
    public const int FUNC_BATTLE_SPELL_DIRECT_DAMAGE = 721;

    /// <summary>Copies melted into a card.</summary>
    public const int FUNC_SYNTHESIS = 901;
    public const int FUNC_EVOLUTION = 902;

    /// <summary>Copies taken apart.</summary>
    public const int FUNC_DISENCHANT = 903;

    /// <summary>Packs opened.</summary>
    public const int FUNC_BOOSTER = 904;
    public const int FUNC_ONLINE_WIN = 905;
    public const int FUNC_FRIEND = 906;

    /// <summary>A quest cleared: quest.</summary>
    public const int FUNC_QUEST_CLEAR = 907;

    public static bool ComesFromClient(int func) => func is > FUNC_LEVEL and < FUNC_SYNTHESIS;
}
