using System.Collections.Concurrent;
using Quorvel.Server.Api;
using Quorvel.Server.Battles;
using Quorvel.Server.Sockets;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Online;

/// <summary>The battle server: the battles under way, the tickets into them, and what is stored at their start and end.</summary>
public sealed class Arena(World world, Database database)
{
    // Unlike those of the matching server, these work again and again: a client that was restarted comes back with its own.
    private readonly ConcurrentDictionary<string, (BattleRoom Battle, int Player)> _tickets = new();
    private readonly ConcurrentDictionary<BattleRoom, Room?> _battles = new();

    public ICollection<BattleRoom> Battles => _battles.Keys;

    /// <summary>Makes a battle and notes it with its players, before anybody is sent there. The caller holds the database.</summary>
    public BattleRoom Open(Ticket ticket, ReplaySide[] sides, Room? room = null)
    {
        var start = new Replay(
            0, ticket.Kind, world.Clock.GetUtcNow().ToUnixTimeSeconds(), world.Random.Next(1, int.MaxValue), Winner: null,
            IsClosed: false, Views: 0, [.. sides.OrderBy(side => side.Profile.Id)]);
        var battle = new BattleRoom(this, start, world.Timer);
        Commit(call =>
        {
            foreach (var side in sides.Where(side => !side.IsComputer))
            {
                var player = call.FindPlayer(side.Profile.Id)!.Player;
                player.Battle = new OpenBattle(ticket.Event, ticket.Kind, battle.AddressFor(player.Id), battle.IsAgainstComputer, room?.Id ?? 0);
                player.Use(player.FindDeck(side.Deck.Id)!, call.Now);
            }
        });
        _battles[battle] = room;
        return battle;
    }

    public string IssueAddress(BattleRoom battle, int player)
    {
        var secret = Secrets.New();
        _tickets[secret] = (battle, player);
        return world.Tickets.AddressOf(secret);
    }

    public bool Admit(Peer peer, string secret) => _tickets.TryGetValue(secret, out var ticket) && ticket.Battle.Admit(peer, ticket.Player);

    /// <summary>Stores how a battle ended, all in one: a client collects its result the moment it hears of it.</summary>
    public void Book(BattleRoom battle, Replay replay, BattleLog log, int? absent) => database.Hold(() =>
    {
        Commit(call =>
        {
            foreach (var side in replay.Sides.Where(side => !side.IsComputer))
            {
                var scope = call.FindPlayer(side.Profile.Id)!;
                var rival = replay.Sides.Single(other => other != side).Profile;
                scope.EndBattle(rival, replay.Winner is { } winner ? winner == side.Profile.Id : null, absent == side.Profile.Id);
                if (log.Count > 0)
                {
                    scope.Player.Badges[Badge.Replays] = call.Now;
                }
            }

            if (log.Count > 0)
            {
                call.Records.Replays.Add(replay, log.Text);
            }
        });
        _battles[battle]?.Reopen(world.Timer.GetUtcNow());
    });

    /// <summary>Forgets the battles that have closed.</summary>
    public void Tick()
    {
        foreach (var battle in Battles.Where(battle => battle.IsClosed))
        {
            _battles.TryRemove(battle, out _);
            foreach (var ticket in _tickets.Where(ticket => ticket.Value.Battle == battle))
            {
                _tickets.TryRemove(ticket);
            }
        }
    }

    private void Commit(Action<Call> work) => database.Commit(records =>
    {
        work(new Call(world, records, Arguments.None));
        return true;
    });
}
