namespace Quorvel.Shared;

/// <summary>
/// The game's day has three parts, which begin at 4, 12 and 20 o'clock in Japan. Some login bonuses belong to one of them.
/// </summary>
public static class PartOfDay
{
    public const int Count = 3;

    private const int Start = 4 * 60 * 60;
    private const int Length = Day / Count;
    private const int Day = 24 * 60 * 60;

    // The types of the login bonuses that belong to a part, in the order of the parts.
    private const int FirstBonusType = 2;

    /// <summary>The part of the day, from 0 on, for which a type of login bonus is given; null when any will do.</summary>
    public static int? OfBonus(int type) => type - FirstBonusType is >= 0 and < Count and var part ? part : null;

    public static int At(long time) => Elapsed(time) / Length;

    /// <summary>When the part ends that the time lies in.</summary>
    public static long EndOf(long time) => time + Length - (Elapsed(time) % Length);

    /// <summary>The seconds since the day began.</summary>
    private static int Elapsed(long time) => ((int)UnixTime.FromUnixTime(time).TimeOfDay.TotalSeconds + Day - Start) % Day;
}
