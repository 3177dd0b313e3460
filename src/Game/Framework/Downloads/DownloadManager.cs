namespace Quorvel.Game.Framework;

/// <summary>
/// Fetches a batch of files, four at a time; meanwhile some others wait for the disk. The first failure halts the batch: the
/// caller is told once, and the rest waits for <see cref="Retry"/> or is given up with the return to the title.
/// </summary>
public static partial class DownloadManager
{
    public const int MAX_RUN_REQUEST_COUNT = 4;
    public const int TIMEOUT = 10000;

    private static readonly List<Transfer> requests = [];
    private static readonly List<Transfer> runRequests = [];

    // Each flush holds up what is created beside it, so the files that arrive during one round share the next.
    private static readonly List<DownloadHandler> Arrived = [];
    private static Task<bool> _round = Task.FromResult(true);

    private static OnDownload? onDownload;
    private static OnComplete? onComplete;
    private static int downloadSize;
    private static int downloadedSize;
    private static bool isError;

    public delegate void OnDownload(string url, string path, int size, string hash);

    public delegate void OnComplete(string? error);

    public static void AddRequest(string url, string path, int contentLength) =>
        requests.Add(new(url, path, contentLength));

    public static void DownloadAll(OnComplete? onComplete, OnDownload? onDownload)
    {
        if (requests.Count == 0)
        {
            onComplete?.Invoke(null);
            return;
        }

        App.TargetFrameRate = 0;
        (DownloadManager.onComplete, DownloadManager.onDownload) = (onComplete, onDownload);
        downloadSize = requests.Sum(static transfer => transfer.ContentLength);
        downloadedSize = 0;
        RunDownload();
    }

    [Vocabulary]
    public static void Download(string url, string path, OnDownload? onDownload)
    {
        AddRequest(url, path, 0);
        DownloadAll(null, onDownload);
    }

    public static void Retry()
    {
        isError = false;
        App.TargetFrameRate = 0;
        RunDownload();
    }

    /// <summary>Gives the batch up without telling anyone.</summary>
    public static void Abandon()
    {
        foreach (var transfer in runRequests)
        {
            transfer.IsAbandoned = true;
            transfer.Abort();
        }

        requests.ForEach(static transfer => transfer.Dispose());
        requests.Clear();
        runRequests.Clear();
        downloadSize = 0;
        downloadedSize = 0;
        isError = false;
    }

    /// <summary>Bytes of the whole batch.</summary>
    public static int GetProgressMax() => downloadSize;

    /// <summary>Bytes received so far.</summary>
    public static int GetProgress()
    {
        var sum = downloadedSize;
        foreach (var transfer in runRequests)
        {
            sum += transfer.Offset;
        }

        return sum;
    }

    public static void Reset()
    {
        Abandon();
        (onComplete, onDownload) = (null, null);
    }

    private static void RunDownload()
    {
        while (!isError && requests.Count > 0
            && runRequests.Count(static transfer => !transfer.IsStoring) < MAX_RUN_REQUEST_COUNT && runRequests.Count < 8 * MAX_RUN_REQUEST_COUNT)
        {
            var transfer = requests[0];
            requests.RemoveAt(0);
            runRequests.Add(transfer);
            transfer.Start(Judge);
        }
    }

    private static void Judge(Transfer transfer)
    {
        if (transfer.IsAbandoned)
        {
            return;
        }

        runRequests.Remove(transfer);
        if (transfer.Error is { } error)
        {
            Fail(transfer, error);
            return;
        }

        onDownload?.Invoke(transfer.Url, transfer.Path, transfer.ContentLength, transfer.Hash);
        downloadedSize += transfer.ContentLength;
        if (requests.Count > 0 || runRequests.Count > 0)
        {
            RunDownload();
        }
        else
        {
            End(null);
        }
    }

    private static void Fail(Transfer transfer, string error)
    {
        GameLog.Error($"Error: {error} Download {transfer.Url}");
        requests.Add(new(transfer.Url, transfer.Path, 0));
        if (!isError)
        {
            isError = true;
            End(error);
        }
    }

    private static void End(string? error)
    {
        App.TargetFrameRate = Define.TARGET_FPS;
        onComplete?.Invoke(error);
    }
}
