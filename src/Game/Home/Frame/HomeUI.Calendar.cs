using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

public sealed partial class HomeUI
{
    private static Action? _onDayChangeCallback;
    private static (DateTime Day, long NextPart, int ClockSettings) _calendar;

    /// <summary>How often another day or part of it has begun.</summary>
    internal static int CalendarTurns { get; private set; }

    /// <summary>Hears that another day or part of it has begun, or that the clock was set, once nothing lies over the screen.</summary>
    public static void SetOnDayChangeListener(Action? callback) => _onDayChangeCallback = callback;

    /// <summary>Drops what is known of an earlier day; false when the day is still the same.</summary>
    public static bool TurnCalendar()
    {
        var today = ReadCalendar();
        if (today == _calendar)
        {
            return false;
        }

        _calendar = today;
        CalendarTurns++;
        UserStores.ClearDay();
        return true;
    }

    private static (DateTime Day, long NextPart, int ClockSettings) ReadCalendar() =>
        (UnixTime.FromUnixTime(ApiRequest.GetServerTime()).Date, UserData.NextPartOfDay, ApiRequest.ClockSettings);

    private static void FollowCalendar()
    {
        ApiRequest.FollowWallClock();
        if (_calendar == default && ApiRequest.GetServerTime() > 0)
        {
            // Hours may pass in a quest or battle taken up again before the first screen with a header opens.
            _calendar = ReadCalendar();
        }

        if (home.IsVisible() && !DialogController.IsShow() && !Loading.IsShow() && SceneBase.GetCurrent()?.IsFinishing() == false && TurnCalendar())
        {
            _onDayChangeCallback?.Invoke();
        }
    }
}
