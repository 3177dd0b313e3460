/*
 * Decides how a battle ends, from the players' reports, their absence and the state of the log.
 * Tick, and Hear after a report, run Judge while holding the room's lock; Judge takes the first
 * case that applies and passes it to Decide. Decide has the arena store the outcome, keeps it in
 * _result and dismisses the audience with it. From then on Tick does nothing, and a minute later
 * the room counts as closed.
 */
using Quorvel.Server.Sockets;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Server.Online;

// The server runs no rules: it believes a defeat at once, and a win only when the rival does not contradict it.
public sealed partial class BattleRoom
{
    private static readonly TimeSpan ToArrive = TimeSpan.FromSeconds(60);
    private static readonly TimeSpan ToComeBack = TimeSpan.FromSeconds(90);
    private static readonly TimeSpan ComputersPatience = TimeSpan.FromMinutes(10);
    /// <summary>
    /// Counts from the later of the claim and the rival's own Since: with a claim at second 0 and
    /// the rival back at second 15, the battle stays undecided until second 35.
    /// </summary>
    private static readonly TimeSpan ToReport = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan OpenAfterResult = TimeSpan.FromSeconds(60);

    private Result? _result;

    private sealed record Result(int? Winner, DateTimeOffset Time);

    /// <summary>
    /// While there is no result the comparison is with null and therefore false, so an undecided
    /// battle never counts as closed.
    /// </summary>
    public bool IsClosed => _clock.GetUtcNow() >= _result?.Time + OpenAfterResult;

    public void Tick()
    {
        lock (_gate)
        {
            if (_result is null)
            {
                TellLinks();
                Judge();
            }
        }
    }

    private void Judge()
    {
        var now = _clock.GetUtcNow();
        var gone = Array.FindAll(_people, seat => IsGone(seat, now));
        var claims = Array.FindAll(_people, seat => seat.Report is { IsWin: true });
        if (Array.Find(_people, seat => seat.Report is { IsWin: false }) is { } loser)
        {
            Decide(RivalOf(loser));
        }
        else if (claims is [var winner] && (IsAgainstComputer || RivalOf(winner).HasSurrendered))
        {
            Decide(winner);
        }
        else if (gone is [var absent])
        {
            // The link news and the exit must go out before Decide, which dismisses the peers they
            // are meant for.
            TellLink(absent, ConnectionState.Gone);
            RivalOf(absent).Peer?.Emit(SocketEvent.Exit);
            Decide(RivalOf(absent), absent);
        }
        else if (gone.Length == 2 || claims.Length == 2 || (claims is [var alone] && IsUnconfirmed(alone, now)))
        {
            // Nobody wins here. A claimant whose rival is disconnected does not come this far:
            // once the rival counts as gone, the case above gives the claimant the win.
            Decide(null);
        }
    }

    private bool IsGone(Seat seat, DateTimeOffset now)
    {
        if (seat.Report is not null)
        {
            return false;
        }

        // Nothing fits into a full log, so the rival of whoever has filled it could never move again.
        if (_log.IsFull)
        {
            return seat.Bytes >= RivalOf(seat).Bytes;
        }

        // Before play begins, sending nothing is what counts as absence, whether connected or not;
        // a seat that has sent a record is not gone at this stage.
        if (!_isPlaying)
        {
            return seat.Bytes == 0 && now >= _opened + (IsAgainstComputer ? ComputersPatience : ToArrive);
        }

        return (seat.Peer is null && now >= seat.Since + (IsAgainstComputer ? ComputersPatience : ToComeBack))
            || _turns.IsOverdue(seat.Index, now, isConnected: seat.Peer is not null);
    }

    /// <summary>The rival has been there to report for long enough, and has not.</summary>
    private bool IsUnconfirmed(Seat claimant, DateTimeOffset now) =>
        RivalOf(claimant) is { Peer: not null } rival && now >= claimant.Report?.Time + ToReport && now >= rival.Since + ToReport;

    private static void TellEnd(Peer peer, Result result) =>
        peer.Dismiss(SocketEvent.Finished, new Dictionary<string, object?> { [Winner] = result.Winner });

    private void Decide(Seat? winner, Seat? absent = null)
    {
        var replay = _start with { Winner = winner?.Player, Sides = [.. _seats.Select(seat => seat.Side)] };
        // Stored before _result is set: should storing throw, the battle stays undecided and the
        // next Tick judges it again.
        _arena.Book(this, replay, _log, absent?.Player);
        _result = new Result(replay.Winner, _clock.GetUtcNow());
        foreach (var peer in Audience)
        {
            TellEnd(peer, _result);
        }
    }
}
