namespace Quorvel.Shared;

/// <summary>Whose battles a list of replays holds.</summary>
public static class ReplayList
{
    public const int Ranked = 1;
    public const int Own = 2;
    public const int Friends = 3;
    public const int Respected = 4;
}
