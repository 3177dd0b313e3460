using Quorvel.Game.Net;

namespace Quorvel.Game.Widgets;

/// <summary>Says how long ago a player was last seen.</summary>
public static class LoginAge
{
    public static string Of(int loginTime) => TimeSpan.FromSeconds(ApiRequest.GetServerTime() - loginTime) switch
    {
        { Days: >= 1 } age => $"{age.Days}日前",
        { Hours: >= 1 } age => $"{age.Hours}時間前",
        { Minutes: >= 10 } age => $"{age.Minutes}分前",
        _ => "ログイン中",
    };
}
