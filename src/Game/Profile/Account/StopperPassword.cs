using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The password that guards purchases. Only a digest of it is kept, which is bound to the device's account.</summary>
public static class StopperPassword
{
    public static string StoredForm(string typed) => ApiRequest.ComputeHash(typed, UserData.GetUUID() ?? "");

    public static bool Matches(string typed) => StoredForm(typed) == UserOptionData.GetOptions().password;
}
