namespace Quorvel.Shared;

/// <summary>What a record of a battle says was done ("act").</summary>
public static class BattleAct
{
    public const string StartPreTurn = "start_pre_turn";
    public const string Mulligan = "mulligan";
    public const string EndPreTurn = "end_pre_turn";
    public const string StartTurn = "start_turn";
    public const string Put = "put";
    public const string Attack = "attack";
    public const string Summon = "summon";
    public const string Buff = "buff";
    public const string SelectTargets = "select_targets";
    public const string CancelSelect = "cancel_select";
    public const string EndTurn = "end_turn";
    public const string Surrender = "surrender";
    public const string Stamp = "stamp";

    /// <summary>A beaten player of a quest goes on; never online.</summary>
    public const string Continue = "continue";

    /// <summary>Online only: the lives that have changed.</summary>
    public const string PlayerState = "player_state";

    /// <summary>All that the records of an online battle can say.</summary>
    public static readonly string[] Online =
    [
        StartPreTurn, Mulligan, EndPreTurn, StartTurn, Put, Attack, Summon, Buff, SelectTargets, CancelSelect, EndTurn, Surrender, Stamp,
        PlayerState,
    ];
}
