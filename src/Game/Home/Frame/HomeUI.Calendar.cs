using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

public sealed partial class HomeUI
{
    private static Action? onDayChangeCallback;
    private static (DateTime Day, long NextPart, int ClockSettings) _calendar;

    /// <summary>Hears that another day or part of it has begun, or that the clock was set, once nothing lies over the screen.</summary>
    public static void SetOnDayChangeListener(Action? callback) => onDayChangeCallback = callback;

    /// <summary>Drops what is known of an earlier day; false when the day is still the same.</summary>
    public static bool TurnCalendar()
    {
        var today = (UnixTime.FromUnixTime(ApiRequest.GetServerTime()).Date, UserData.NextPartOfDay, ApiRequest.ClockSettings);
        if (today == _calendar)
        {
            return false;
        }

        // What the first screen finds was loaded a moment ago.
        var isNewDay = _calendar != default;
        _calendar = today;
        if (isNewDay)
        {
            UserStores.ClearDay();
        }

        return isNewDay;
    }

    private static void FollowCalendar()
    {
        ApiRequest.FollowWallClock();
        if (home.IsVisible() && !DialogController.IsShow() && !Loading.IsShow() && SceneBase.GetCurrent()?.IsFinishing() == false && TurnCalendar())
        {
            onDayChangeCallback?.Invoke();
        }
    }
}
