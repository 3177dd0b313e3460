using Quorvel.Server.Api;

namespace Quorvel.Server.Home;

public static class BadgeCalls
{
    /// <summary>
    /// When something last appeared behind each mark of the home screen: what happened to the player, and what opened for
    /// everybody. It is never simply the present time, or every mark would show for ever.
    /// </summary>
    [Get(ApiPath.Badge)]
    public static object List(PlayerCall call)
    {
        var master = call.Master;
        var updates = new Dictionary<int, long>(call.Player.Badges)
        {
            // A date that is still to come, as under a clock that was set back, could never be marked as seen.
            [Badge.Notices] = master.NoticesChanged <= call.Now ? master.NoticesChanged : 0,
            [Badge.Quests] = Math.Max(LastOpening(master.Quests.Windows, call.Now), call.Player.Badges.GetValueOrDefault(Badge.Quests)),
            [Badge.Events] = LastOpening(master.Events.All.Select(@event => @event.Window), call.Now),
            [Badge.Shop] = LastOpening(master.Shop.Items.Values.Where(offer => offer.IsShown).Select(offer => offer.Window), call.Now),
            [Badge.Boosters] = LastOpening(master.Boosters.Windows, call.Now),
        };
        return new
        {
            badges = Enumerable.Range(Badge.Missions, Badge.Friends)
                .Select(id => new { id, update = updates.GetValueOrDefault(id), force = false }),
        };
    }

    private static long LastOpening(IEnumerable<ValidityWindow> windows, long now)
    {
        var midnight = now - (long)UnixTime.FromUnixTime(now).TimeOfDay.TotalSeconds;
        return windows
            .Where(window => window.Contains(now))
            .Select(window => window.Week == ValidityWindow.EveryDay ? window.Start : Math.Max(window.Start, midnight))
            .DefaultIfEmpty()
            .Max();
    }
}
