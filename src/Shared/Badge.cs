namespace Quorvel.Shared;

/// <summary>The marks for something new on the home screen, by the numbers that clients know them by.</summary>
public static class Badge
{
    public const int Missions = 1;
    public const int Replays = 2;
    public const int Notices = 3;
    public const int Presents = 4;
    public const int Quests = 5;
    public const int Invitations = 6;
    public const int Events = 7;
    public const int Cards = 8;
    public const int Shop = 9;
    public const int Boosters = 10;
    public const int Friends = 11;
}
