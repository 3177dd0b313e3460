namespace Quorvel.Game.Net;

/// <summary>A log line as a crash report carries it.</summary>
public sealed class EngineLog(string message, string stackTrace, string logType)
{
    public readonly string message = message;
    public readonly string[] stackTrace = stackTrace.Split('\n');
    public readonly string logType = logType;
}
