using System.Globalization;

namespace Quorvel.Game.Net;

public static partial class ApiRequest
{
    private const int QuickReply = 1000;

    /// <summary>Seconds by which clocks may drift apart unnoticed.</summary>
    private const int Drift = 2;

    private static long serverUpdateTime = -1;
    private static long serverTime;
    private static long assetLastUpdateTime;
    private static long _wallClockShift;

    /// <summary>How often the server's clock turned out to have been set.</summary>
    public static int ClockSettings { get; private set; }

    /// <summary>The server's clock in Unix seconds; 0 before the first reply. It does not follow the machine's wall clock.</summary>
    public static long GetServerTime() => serverUpdateTime < 0 ? 0 : serverTime + UnixTime.SecondsSince(serverUpdateTime);

    /// <summary>Asks for the server's time when somebody has set this machine's clock: the server may live by the same.</summary>
    public static void FollowWallClock()
    {
        var shift = UnixTime.Now() - (UnixTime.MSec() / 1000);
        if (Math.Abs(shift - _wallClockShift) > Drift)
        {
            _wallClockShift = shift;
            Ping(null);
        }
    }

    /// <summary>When the server's assets changed last.</summary>
    public static long GetAssetLastUpdateTime() => assetLastUpdateTime;

    private static void AcceptServerTime(Dictionary<string, string>? header, long sent)
    {
        // A slow reply would put the clock back by its own delay.
        var now = UnixTime.MSec();
        if ((serverUpdateTime < 0 || now - sent < QuickReply) && ReadLong(header, ApiHeader.Time) is { } time)
        {
            ClockSettings += serverUpdateTime >= 0 && Math.Abs(time - GetServerTime()) > Drift ? 1 : 0;
            (serverUpdateTime, serverTime) = (now, time);
        }
    }

    private static void AcceptAssetTime(Dictionary<string, string>? header) =>
        assetLastUpdateTime = ReadLong(header, ApiHeader.MasterModified) ?? assetLastUpdateTime;

    private static long? ReadLong(Dictionary<string, string>? header, string name) =>
        header is not null && header.TryGetValue(name, out var text)
        && long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var value) ? value : null;
}
