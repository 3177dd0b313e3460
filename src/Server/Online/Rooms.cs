using System.Collections.Concurrent;

namespace Quorvel.Server.Online;

/// <summary>A private room: its owner, at most one guest, and friends who were invited.</summary>
public sealed class Room(int id, int owner)
{
    public int Id { get; } = id;

    public int Owner { get; } = owner;

    public int? Guest { get; set; }

    public HashSet<int> Invited { get; } = [];

    public bool Admits(int player) => player == Owner || Guest is null || Guest == player;
}

/// <summary>The rooms that are open. They live as long as the server runs.</summary>
public sealed class Rooms
{
    private readonly ConcurrentDictionary<int, Room> _rooms = new();

    public Room? Find(int id) => _rooms.GetValueOrDefault(id);

    public Room? OwnedBy(int player) => _rooms.Values.FirstOrDefault(room => room.Owner == player);

    public IEnumerable<Room> Inviting(int player) => _rooms.Values.Where(room => room.Invited.Contains(player));

    /// <summary>Opens a room under a six-digit number; the owner's earlier one is closed.</summary>
    public Room Open(int owner, Random random)
    {
        if (OwnedBy(owner) is { } old)
        {
            Close(old.Id);
        }

        while (true)
        {
            var room = new Room(random.Next(100_000, 1_000_000), owner);
            if (_rooms.TryAdd(room.Id, room))
            {
                return room;
            }
        }
    }

    public void Close(int id) => _rooms.TryRemove(id, out _);
}
