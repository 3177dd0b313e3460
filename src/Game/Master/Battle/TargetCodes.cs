namespace Quorvel.Game.Master;

/// <summary>How the tables write what a step of a spell aims at. The battle's filter of targets inherits the words.</summary>
public abstract class TargetCodes
{
    public const int SELF_PLAYER = 1;
    public const int SELF_STACK = 2;
    public const int SELF_HAND = 4;
    public const int SELF_FIELD = 8;
    public const int SELF_GRAVE = 16;
    public const int SELF_DECK = 32;
    public const int ENEMY_PLAYER = 64;
    public const int ENEMY_STACK = 128;
    public const int ENEMY_HAND = 256;
    public const int ENEMY_FIELD = 512;
    public const int ENEMY_GRAVE = 1024;
    public const int ENEMY_DECK = 2048;
    public const int SELF = 4096;
    public const int ATTACK = 8192;
    public const int PUT = 16384;
    public const int LAST_TARGET = 32768;

    public const int TYPE_CREATURE = 1;
    public const int TYPE_SPELL = 2;
    public const int TYPE_SUMMON = 4;

    public const int NUMBER_LOW = 1022;
    public const int NUMBER_HIGH = 7169;

    public const int ALL = 0;
    public const int INFINITE = -1;
}
