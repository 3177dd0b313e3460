namespace Quorvel.Shared;

public static class TutorialQuest
{
    /// <summary>The group that holds the tutorial's quest alone.</summary>
    public const int Group = 100;

    /// <summary>The deck with which it is played: the one that every player begins with.</summary>
    public const int Deck = 1;
}
