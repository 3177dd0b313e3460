namespace Quorvel.Server.Online;

/// <summary>The rooms that are open. Calls and the matching server use them in the database's turn, one after the other.</summary>
public sealed class Rooms(TimeProvider clock)
{
    private readonly List<Room> _rooms = [];

    private IEnumerable<Room> OpenRooms => _rooms.Where(room => !room.IsClosed);

    public Room? Find(int id) => OpenRooms.FirstOrDefault(room => room.Id == id);

    public Room? OwnedBy(int player) => OpenRooms.FirstOrDefault(room => room.Owner == player);

    public IEnumerable<Room> Inviting(int player) => OpenRooms.Where(room => room.Invited.Contains(player) && room.Admits(player));

    /// <inheritdoc cref="Room.Withdraw"/>
    public void Withdraw(int player) => _rooms.ForEach(room => room.Withdraw(player));

    /// <summary>Opens a room under a six-digit number; the owner's earlier one is closed.</summary>
    public Room Open(int owner, Random random)
    {
        OwnedBy(owner)?.Close();
        int id;
        do
        {
            id = random.Next(100_000, 1_000_000);
        }
        while (Find(id) is not null);

        _rooms.Add(new Room(id, owner, clock.GetUtcNow()));
        return _rooms[^1];
    }

    public void Tick()
    {
        var now = clock.GetUtcNow();
        _rooms.ForEach(room => room.Tick(now));
        _rooms.RemoveAll(room => room.IsClosed);
    }
}
