using Quorvel.Engine;

namespace Quorvel.Desktop.Platform;

/// <summary>
/// Keeps the log where a player can find it, every move of a battle included. What is logged holds no secrets: no addresses
/// with their queries, no keys.
/// </summary>
internal sealed class LogFile(string folder)
{
    private readonly RollingLog _log = new(Path.Combine(folder, "game.log"));

    public void Add(LogRecord record)
    {
        var trace = record.Level >= LogLevel.Error ? "\n" + record.StackTrace : "";
        _log.Append($"{DateTimeOffset.Now:yyyy-MM-dd HH:mm:ss.fff} {record.Level}: {record.Message}{trace}");
    }
}
