namespace Quorvel.Game.Menu;

/// <summary>The tabs of the mission screen, from left to right.</summary>
public static class MissionTabs
{
    public const int Daily = 1;

    /// <summary>The tab for a position in the catalogue; null for one that no tab shows.</summary>
    public static int? Of(int position) => position switch
    {
        101 => 0,
        (>= 201 and <= 204) or 211 or (>= 221 and <= 225) => Daily,
        301 => 2,
        401 => 3,
        501 => 4,
        601 => 5,
        _ => null,
    };
}
