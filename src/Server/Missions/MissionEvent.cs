namespace Quorvel.Server.Missions;

/// <summary>The events that the server counts itself. Those of battles and quests come from the client under its own numbers.</summary>
public static class MissionEvent
{
    public const int LoginDays = 1;
    public const int LevelReached = 2;
    public const int CopiesSynthesized = 901;
    public const int Evolutions = 902;
    public const int CopiesDisenchanted = 903;
    public const int PacksOpened = 904;
    public const int OnlineWins = 905;
    public const int FriendsMade = 906;
    public const int QuestsCleared = 907;

    public static bool ComesFromClient(int @event) => @event is 109 or 603 or 604 or 703 or (>= 710 and <= 721);
}
