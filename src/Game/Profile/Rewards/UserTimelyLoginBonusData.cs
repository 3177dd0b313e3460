namespace Quorvel.Game.Profile;

/// <summary>Which login bonus of each part of the day was shown last.</summary>
public sealed class UserTimelyLoginBonusData : LocalOptions<UserTimelyLoginBonusData>, ILocalFile
{
    public static string filename => "timely";
}
