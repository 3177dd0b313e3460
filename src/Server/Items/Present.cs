namespace Quorvel.Server.Items;

/// <summary>A gift that waits in the box until the player takes it.</summary>
public sealed record Present(int Id, string Message, IReadOnlyList<Item> Items);
