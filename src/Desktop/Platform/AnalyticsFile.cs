/*
 * Turns each event into a single line of JSON and appends it to analytics.log through RollingLog,
 * which limits the file's size and drops notes the disk refuses.
 */
using System.Text.Json;
using Quorvel.Engine.Platform;

namespace Quorvel.Desktop.Platform;

/// <summary>Notes events in a file on this machine; nothing is sent anywhere.</summary>
internal sealed class AnalyticsFile(string folder) : IAnalytics
{
    private readonly RollingLog _log = new(Path.Combine(folder, "analytics.log"));

    public void Track(string name, params (string Key, object Value)[] values)
    {
        var note = new Dictionary<string, object> { ["time"] = DateTimeOffset.UtcNow, ["event"] = name };
        foreach (var (key, value) in values)
        {
            // A value keyed "time" or "event" replaces the entry set above.
            note[key] = value;
        }

        _log.Append(JsonSerializer.Serialize(note));
    }
}
