namespace Quorvel.Shared;

/// <summary>The numbers by which the tables know kinds, suits and the cards that the rules name.</summary>
public static class CardCodes
{
    public const int TYPE_CREATURE = 1;
    public const int TYPE_SPELL = 2;
    public const int TYPE_SUMMON = 3;
    public const int TYPE_JOKER = 4;
    public const int TYPE_SUIT_MONSTER = 5;

    public const int SUIT_S = 1;
    public const int SUIT_D = 2;
    public const int SUIT_C = 3;
    public const int SUIT_H = 4;

    public const int RACE_NORMAL = 5;

    public const int JOKER = 500001;
    public const int JOKER_TIME = 500002;
    public const int REDRAW = 500003;
    public const int SEVEN_KILL = 500007;
}
