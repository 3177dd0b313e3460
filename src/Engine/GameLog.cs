namespace Quorvel.Engine;

/// <summary>How grave a log line is.</summary>
public enum LogLevel
{
    /// <summary>Something worth knowing.</summary>
    Info,

    /// <summary>Something odd that was dealt with.</summary>
    Warning,

    /// <summary>Something that failed.</summary>
    Error,

    /// <summary>An exception that nobody caught.</summary>
    Exception,
}

/// <summary>One line of the log.</summary>
public sealed record LogRecord(LogLevel Level, string Message, string StackTrace);

/// <summary>The program's log; listeners get every line on the thread that wrote it.</summary>
public static class GameLog
{
    /// <summary>Told of every line.</summary>
    public static event Action<LogRecord>? Written;

    /// <summary>Logs something worth knowing.</summary>
    public static void Info(string message) => Write(new(LogLevel.Info, message, ""));

    /// <summary>Logs something odd that was dealt with.</summary>
    public static void Warning(string message) => Write(new(LogLevel.Warning, message, ""));

    /// <summary>Logs a failure.</summary>
    public static void Error(string message) => Write(new(LogLevel.Error, message, Environment.StackTrace));

    /// <summary>Logs an exception.</summary>
    public static void Exception(Exception fault) =>
        Write(new(LogLevel.Exception, $"{fault.GetType().Name}: {fault.Message}", fault.StackTrace ?? ""));

    internal static void Reset() => Written = null;

    private static void Write(LogRecord record) => Written?.Invoke(record);
}
