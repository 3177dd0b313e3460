using System.Diagnostics;
using Quorvel.Game.Online;

namespace Quorvel.Support;

// Sockets run in real time, the clock does not: no time passes while anything is on its way between client and server.
public partial class HeadlessHost
{
    /// <summary>Raised after every frame, for those who play beside the client.</summary>
    public event Action? Stepped;

    /// <summary>Raised right before each frame.</summary>
    public event Action? Stepping;

    /// <summary>Raised when the client has started anew, which has ended every connection in this process.</summary>
    public event Action? Restarted;

    /// <summary>With this a restart ends the client alone, so that its battle is still there when it comes back.</summary>
    public bool ServerOutlivesClient { get; set; }

    /// <summary>Lets every connection to the matching and the battle server die, and waits until their owners have noticed.</summary>
    public void CutLines()
    {
        SocketLink.Reset();
        Advance(31);
    }

    private void PassTime(TimeSpan time)
    {
        WaitForSockets();
        Time.Advance(time);
        WaitForSockets();
    }

    private void WaitForSockets()
    {
        var started = Stopwatch.GetTimestamp();
        var spinner = default(SpinWait);
        // Twice: while the second connection is looked at, what it has said may just have been passed on to the first.
        while (!(AreSocketsQuiet() && AreSocketsQuiet()))
        {
            if (Stopwatch.GetElapsedTime(started) > Patience * 3)
            {
                var links = SocketLink.Living.Select(static link => $"{link.Id} sent {link.Sent} received {link.Received}");
                throw new TimeoutException($"The sockets never rest. Client: {string.Join(", ", links)}. Server: {string.Join(", ", Server.Traffic)}.");
            }

            spinner.SpinOnce(sleep1Threshold: 200);
        }
    }

    private bool AreSocketsQuiet()
    {
        if (_server is null)
        {
            return true;
        }

        var (links, peers) = (SocketLink.Living, _server.Traffic.ToList());
        return links.Count == peers.Count
            && links.All(link => peers.Contains(new(link.Id ?? "", Received: link.Sent, Sent: link.Received, AwaitsPong: false)));
    }
}
