using System.Globalization;

namespace Quorvel.Game.Net;

public static partial class ApiRequest
{
    private const int QuickReply = 1_000_000;

    private static long serverUpdateTime = -1;
    private static long serverTime;
    private static long assetLastUpdateTime;

    /// <summary>The server's clock in Unix seconds; 0 before the first reply. It does not follow the machine's wall clock.</summary>
    public static long GetServerTime() => serverUpdateTime < 0 ? 0 : serverTime + UnixTime.SecondsSince(serverUpdateTime);

    /// <summary>When the server's assets changed last.</summary>
    public static long GetAssetLastUpdateTime() => assetLastUpdateTime;

    private static void AcceptServerTime(Dictionary<string, string>? header, long sent)
    {
        // A slow reply would put the clock back by its own delay.
        var now = UnixTime.USec();
        if ((serverUpdateTime < 0 || now - sent < QuickReply) && ReadLong(header, ApiHeader.Time) is { } time)
        {
            (serverUpdateTime, serverTime) = (now, time);
        }
    }

    private static void AcceptAssetTime(Dictionary<string, string>? header) =>
        assetLastUpdateTime = ReadLong(header, ApiHeader.MasterModified) ?? assetLastUpdateTime;

    private static long? ReadLong(Dictionary<string, string>? header, string name) =>
        header is not null && header.TryGetValue(name, out var text)
        && long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var value) ? value : null;
}
