/*
 * Runs one battle between two seats, from the first connection to the result. Admit hands a client
 * the log so far and hooks its events to the room; from then on Hear passes records to Relay,
 * which logs them and sends them to the audience, and win or defeat reports to Judge. Connections
 * coming, going or lagging are turned into link news by TellLinks. Seats, log and links are shared
 * by these paths and change under _gate, so the private methods that touch them expect their
 * caller to hold it.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using Quorvel.Server.Api;
using Quorvel.Server.Battles;
using Quorvel.Server.Sockets;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Server.Online;

/// <summary>
/// One battle on the battle server: it numbers the players' records, relays them to everybody and watches the connections.
/// Each battle has a lock of its own, which is taken before the database's turn and never within it.
/// </summary>
public sealed partial class BattleRoom
{
    /// <summary>The lists of replays have room for three digits.</summary>
    private const int HighestLife = 999;

    private readonly Lock _gate = new();
    private readonly Arena _arena;
    private readonly Replay _start;
    private readonly TimeProvider _clock;
    private readonly DateTimeOffset _opened;
    /// <summary>
    /// Holds both sides, with a seat's Index equal to its place here; RivalOf depends on there
    /// being exactly two.
    /// </summary>
    private readonly Seat[] _seats;
    /// <summary>
    /// The seats without a computer, the same objects as in _seats. Waiting, reports and link news
    /// concern these alone, since a computer has no connection.
    /// </summary>
    private readonly Seat[] _people;
    private readonly TurnClock _turns;
    private readonly BattleLog _log = new();
    /// <summary>
    /// Concurrent because a lost spectator is removed without taking _gate, possibly while a record
    /// is being sent round.
    /// </summary>
    private readonly ConcurrentDictionary<int, Peer> _spectators = new();
    private readonly ConcurrentDictionary<int, string> _addresses = new();

    // Before all have sent a record, clients come and go between the versus picture and the table, and that is no loss.
    private bool _isPlaying;

    public BattleRoom(Arena arena, Replay start, TimeProvider clock)
    {
        _arena = arena;
        _start = start;
        _clock = clock;
        _opened = clock.GetUtcNow();
        _seats = [.. start.Sides.Select((side, index) => new Seat(index, side))];
        _people = Array.FindAll(_seats, seat => !seat.Side.IsComputer);
        // A seed of 7 hands the clock 1, a seed of 8 hands it 0. Clients receive the same seed on
        // admission.
        _turns = new TurnClock(start.Seed % 2);
    }

    public bool IsAgainstComputer => _people.Length == 1;

    public int Spectators => _spectators.Count;

    /// <summary>
    /// Evaluated anew at each loop, so it holds whoever is connected at that moment, the sender of
    /// a record included.
    /// </summary>
    private IEnumerable<Peer> Audience => _seats.Select(seat => seat.Peer).OfType<Peer>().Concat(_spectators.Select(entry => entry.Value));

    /// <summary>The address that leads this player or spectator here.</summary>
    public string AddressFor(int player) => _addresses.GetOrAdd(player, _ => _arena.IssueAddress(this, player));

    /// <summary>
    /// Hands the log over and joins the relay in one step: a record that came twice or not at all would end this client's
    /// battle. False when there is no place.
    /// </summary>
    public bool Admit(Peer peer, int player)
    {
        lock (_gate)
        {
            var seat = Array.Find(_people, seat => seat.Player == player);
            // A spectator who is already listed may come back even when the places are full, as
            // the new connection takes over the old one's place. After the result, people are
            // still let in until the room closes.
            if (IsClosed || (seat is null && !_spectators.ContainsKey(player) && Spectators >= Room.MostSpectators))
            {
                return false;
            }

            // A spectator has no side and is shown the battle from the first seat.
            var own = seat ?? _seats[0];
            peer.Emit(SocketEvent.Authorized, new Dictionary<string, object>
            {
                [SocketField.Room] = new Dictionary<string, int> { [Seed] = _start.Seed },
                [Log] = new RawJson(_log.Text),
                [User] = Fighter.Show(own.Side),
                [Rival] = Fighter.Show(RivalOf(own).Side),
            });
            // Whoever comes after the result gets the log and the end, but is not hooked up to the
            // room.
            if (_result is { } result)
            {
                TellEnd(peer, result);
                return true;
            }

            // A newcomer is told nothing about links that are established, so just the deviating
            // ones are sent, as changes from that state.
            foreach (var other in _people.Where(other => other != seat && other.Link != ConnectionState.Established))
            {
                peer.Send(LinkNews(other, ConnectionState.Established, other.Link));
            }

            if (seat is null)
            {
                AdmitSpectator(peer, player);
            }
            else
            {
                AdmitPlayer(peer, seat);
            }

            return true;
        }
    }

    private byte[] LinkNews(Seat seat, string before, string after)
    {
        // Whole seconds, rounded down: for a player who left 30.4 seconds ago, 59.6 remain and 59
        // is sent. Any other state sends 0.
        var left = after == ConnectionState.Away ? (int)(seat.Since + ToComeBack - _clock.GetUtcNow()).TotalSeconds : 0;
        return Packet.Event(SocketEvent.Server, new Dictionary<string, object>
        {
            [Uid] = seat.Player,
            [Data] = new Dictionary<string, object> { [Act] = ConnectionState.Change, [Before] = before, [After] = after, [Left] = left },
        });
    }

    private Seat RivalOf(Seat seat) => _seats[1 - seat.Index];

    private void AdmitSpectator(Peer peer, int player)
    {
        _spectators.GetValueOrDefault(player)?.Dismiss();
        _spectators[player] = peer;
        // Removes the entry only if it still holds this peer; by key alone, the late loss of a
        // replaced connection would throw out its successor.
        peer.Lost += () => _spectators.TryRemove(KeyValuePair.Create(player, peer));
    }

    private void AdmitPlayer(Peer peer, Seat seat)
    {
        var now = _clock.GetUtcNow();
        // The old connection is dismissed before the new one takes the seat. Its handlers then do
        // nothing, where its loss would otherwise clear the new peer.
        seat.Peer?.Dismiss();
        peer.Throttle = seat.Throttle;
        (seat.Peer, seat.Since) = (peer, now);
        _turns.NoteReturn(seat.Index, now, keepsRivalWaiting: !IsAgainstComputer);
        peer.Received += packet => WhileItCounts(peer, () => Hear(seat, packet));
        peer.Lost += () => WhileItCounts(peer, () =>
        {
            (seat.Peer, seat.Since) = (null, _clock.GetUtcNow());
            TellLinks();
        });
        TellLinks();
    }

    /// <summary>
    /// Checks for dismissal inside the lock, because the peer may be dismissed while its event
    /// waits for the lock.
    /// </summary>
    private void WhileItCounts(Peer peer, Action work)
    {
        lock (_gate)
        {
            if (!peer.IsDismissed)
            {
                work();
            }
        }
    }

    private void Hear(Seat seat, Packet packet)
    {
        if (packet.Name == SocketEvent.Broad)
        {
            Relay(seat, packet.Payload.Member(Data));
        }
        else if (packet.Name == SocketEvent.Finish && packet.Payload.Flag(Win) is { } isWin)
        {
            // The first report stands and later ones change nothing. It is judged at once rather
            // than at the next Tick.
            seat.Report ??= (isWin, _clock.GetUtcNow());
            Judge();
        }
    }

    private void Relay(Seat sender, JsonElement data)
    {
        // Dropped without an answer: unknown acts, records for the human rival's seat, and
        // anything once the log is full.
        if (BattleLog.ActOf(data) is not { } act || ActorOf(sender, act, data) is not { } actor || _log.IsFull)
        {
            return;
        }

        var now = _clock.GetUtcNow();
        // Numbering and sending happen under one lock, so everybody receives the records in the
        // order of their numbers.
        var record = _log.Append(sender.Player, now, data);
        var frame = Packet.Event(SocketEvent.Broad, record);
        foreach (var peer in Audience)
        {
            peer.Send(frame);
        }

        // Charged to the sender even when the record acts for the computer. IsGone reads it to see
        // who has arrived and who has filled the log.
        sender.Bytes += record.Text.Length;
        actor.HasSurrendered |= act == BattleAct.Surrender;
        _turns.Note(actor.Index, act, now);
        if (act == BattleAct.PlayerState)
        {
            NoteLives(data);
        }

        if (!_isPlaying && Array.TrueForAll(_people, seat => seat.Bytes > 0))
        {
            _isPlaying = true;
            // Time spent away before play began does not count: somebody who is disconnected now
            // has the full span from here to come back.
            Array.ForEach(_people, seat => seat.Since = now);
            TellLinks();
        }
    }

    /// <summary>The side that a record acts for; null when that is not the sender's to play.</summary>
    private Seat? ActorOf(Seat sender, string act, JsonElement data) => act == BattleAct.PlayerState
        ? sender
        : Array.Find(_seats, seat => seat.Index == data.Int("pid") && (seat == sender || seat.Side.IsComputer));

    private void NoteLives(JsonElement data)
    {
        foreach (var entry in data.List("player"))
        {
            // Entries with an unknown player or a missing or negative life are skipped, and a life
            // of 1200 is kept as 999. The value ends up in the stored replay through Decide.
            if (Array.Find(_seats, seat => seat.Player == entry.Int("uid")) is { } seat && entry.Int("life") is int life and >= 0)
            {
                seat.Side = seat.Side with { Life = Math.Min(life, HighestLife) };
            }
        }
    }

    private void TellLinks()
    {
        foreach (var seat in _people)
        {
            TellLink(seat, seat.Peer switch { null => ConnectionState.Away, { IsLate: true } => ConnectionState.Unstable, _ => ConnectionState.Established });
        }
    }

    private void TellLink(Seat seat, string link)
    {
        // Before play begins Link itself stays unchanged too, so the first TellLinks afterwards
        // reports whatever differs by then.
        if (!_isPlaying || seat.Link == link)
        {
            return;
        }

        // Built before Link is overwritten, since the news carries both the old state and the new
        // one.
        var news = LinkNews(seat, seat.Link, link);
        seat.Link = link;
        foreach (var peer in Audience.Where(peer => peer != seat.Peer))
        {
            peer.Send(news);
        }
    }
}
