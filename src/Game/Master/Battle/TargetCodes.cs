namespace Quorvel.Game.Master;

/// <summary>How the tables write what a step of a spell aims at. The battle's filter of targets inherits the words.</summary>
public abstract class TargetCodes
{
    // Where targets lie ("field", which adds them up). SELF is the side of the player who acts, or of the acting card.

    public const int SELF_PLAYER = 1;
    public const int SELF_STACK = 2;

    /// <summary>Without the acting card.</summary>
    public const int SELF_HAND = 4;
    public const int SELF_FIELD = 8;
    public const int SELF_GRAVE = 16;

    /// <summary>The deck as it was registered: places in it, not cards.</summary>
    public const int SELF_DECK = 32;

    public const int ENEMY_PLAYER = 64;
    public const int ENEMY_STACK = 128;
    public const int ENEMY_HAND = 256;
    public const int ENEMY_FIELD = 512;
    public const int ENEMY_GRAVE = 1024;
    public const int ENEMY_DECK = 2048;

    /// <summary>The acting card.</summary>
    public const int SELF = 4096;

    /// <summary>The card that the acting one is fighting, or has just fought.</summary>
    public const int ATTACK = 8192;

    /// <summary>The card whose coming has set the skill off.</summary>
    public const int PUT = 16384;

    /// <summary>The targets of the step before.</summary>
    public const int LAST_TARGET = 32768;

    // Kinds of cards ("type", which adds them up).

    public const int TYPE_CREATURE = 1;
    public const int TYPE_SPELL = 2;
    public const int TYPE_SUMMON = 4;

    /// <summary>2 to 10.</summary>
    public const int NUMBER_LOW = 1022;

    /// <summary>A, J, Q and K.</summary>
    public const int NUMBER_HIGH = 7169;

    // How many targets ("count"), where it is no number of them.

    /// <summary>All that fit.</summary>
    public const int ALL = 0;

    /// <summary>As many as the player likes.</summary>
    public const int INFINITE = -1;
}
