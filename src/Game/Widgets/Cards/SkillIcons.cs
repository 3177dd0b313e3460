/*
 * Maps a skill's number to the path of its picture: PathOf puts the folder in front of the name
 * that NameOf finds, and passes on null when there is none.
 */
namespace Quorvel.Game.Widgets;

/// <summary>The marks that stand for skills.</summary>
public static class SkillIcons
{
    /// <summary>The picture of a skill; null when it has none.</summary>
    public static string? PathOf(int skillId) => NameOf(skillId) is { } name ? "card/skill/" + name : null;

    /// <summary>
    /// The numbers have gaps: 26, 33, 35 and 45, like those below 1 or above 48, fall through to
    /// null.
    /// </summary>
    private static string? NameOf(int skillId) => skillId switch
    {
        >= 1 and <= 3 => "direct",
        (>= 4 and <= 6) or 24 => "heal",
        >= 7 and <= 10 => "killer",
        >= 11 and <= 13 => "summon",
        14 or 15 or 25 or 27 or 28 => "buff",
        >= 16 and <= 19 => "trample",
        >= 20 and <= 22 => "draw",
        23 => "protection",
        29 or 43 => "kamifuku",
        30 => "jifuku",
        31 => "kira",
        32 => "ikenie",
        34 => "ikenietukaima",
        36 => "tukai",
        37 or 46 => "syoukyou",
        38 => "syoujyaku",
        39 => "fuda",
        40 => "zenup",
        41 or 48 => "tanup",
        42 => "tate",
        44 => "iketu",
        47 => "syoukabe",
        _ => null,
    };
}
