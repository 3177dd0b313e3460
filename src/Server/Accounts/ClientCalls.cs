using Quorvel.Server.Api;

namespace Quorvel.Server.Accounts;

/// <summary>What every client asks or tells, whoever plays.</summary>
public static class ClientCalls
{
    /// <summary>The pages to show at home.</summary>
    [Get(ApiPath.Information)]
    public static object GetNotices(AccountCall call) =>
        call.Master.Notices.ToDictionary(notice => notice.Key, notice => new { url = notice.Value });

    /// <summary>The last log records of a client that failed.</summary>
    [Post(ApiPath.Error)]
    public static void Report(Call call)
    {
        var time = call.World.Clock.GetUtcNow();
        var lines = call.Arguments.Objects("logs").ConvertAll(log => Arguments.WellFormed(
            $"{time:u} {log.Text("logType")} {log.Text("message")}\n  {string.Join("\n  ", log.Texts("stackTrace"))}"));
        call.World.ErrorFile.Append(lines);
    }
}
