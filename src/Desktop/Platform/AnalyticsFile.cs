using System.Text.Json;
using Quorvel.Engine;
using Quorvel.Engine.Platform;

namespace Quorvel.Desktop.Platform;

/// <summary>Notes events in a file on this machine, one a line; nothing is sent anywhere.</summary>
internal sealed class AnalyticsFile(string folder) : IAnalytics
{
    private const int LongestFile = 1 << 20;

    private readonly string _file = Path.Combine(folder, "analytics.log");

    public void Track(string name, params (string Key, object Value)[] values)
    {
        var note = new Dictionary<string, object> { ["time"] = DateTimeOffset.UtcNow, ["event"] = name };
        foreach (var (key, value) in values)
        {
            note[key] = value;
        }

        try
        {
            if (new FileInfo(_file) is { Exists: true, Length: > LongestFile } full)
            {
                full.MoveTo(_file + ".old", overwrite: true);
            }

            File.AppendAllText(_file, JsonSerializer.Serialize(note) + "\n");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            GameLog.Warning($"An event could not be noted: {fault.Message}");
        }
    }
}
