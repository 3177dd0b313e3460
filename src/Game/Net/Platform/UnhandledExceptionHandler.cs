using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>Reports the first exception of a run with the log lines before it, and ends the game.</summary>
public sealed class UnhandledExceptionHandler : Module
{
    public const int BACKLOG_COUNT = 10;

    private static readonly List<EngineLog> backLog = [];
    private static int errorCount;
    private static int _mainThread;

    public static new void Reset()
    {
        backLog.Clear();
        (errorCount, _mainThread) = (0, 0);
    }

    protected override void OnStart()
    {
        _mainThread = Environment.CurrentManagedThreadId;
        GameLog.Written += HandleLog;
        base.OnStart();
    }

    protected override void OnFrame()
    {
        // A return to the title that was under way clears every dialog.
        if (errorCount > 0 && !App.IsQuitting && !DialogController.IsShow())
        {
            ShowFatalError();
        }
    }

    protected override void OnDestroyed()
    {
        GameLog.Written -= HandleLog;
        base.OnDestroyed();
    }

    private static void HandleLog(LogRecord record)
    {
        if (Environment.CurrentManagedThreadId != _mainThread)
        {
            return;
        }

        backLog.Add(new(record.Message, record.StackTrace, TypeName(record.Level)));
        if (backLog.Count > BACKLOG_COUNT)
        {
            backLog.RemoveAt(0);
        }

        // What comes too late for its screen is no reason to end the game.
        if (record.Level == LogLevel.Exception && errorCount == 0 && !record.Message.Contains(nameof(MissingReferenceException)))
        {
            errorCount = 1;
            // Damaged files can show as any fault.
            AssetManager.FileDataBase.Forget();
            ApiRequest.SendError(backLog);
            ShowFatalError();
        }
    }

    private static void ShowFatalError() =>
        DialogController.ShowError("予期せぬエラーが発生しました。アプリケーションを終了します", App.Quit);

    private static string TypeName(LogLevel level) => level == LogLevel.Info ? "Log" : level.ToString();
}
