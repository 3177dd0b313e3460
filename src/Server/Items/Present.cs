namespace Quorvel.Server.Items;

/// <summary>A gift that waits in the box until the player takes it.</summary>
public sealed record Present(int Id, string Message, IReadOnlyList<Item> Items)
{
    /// <summary>The mission's claim that it pays: a list that a client still shows from before may ask for it.</summary>
    public int? Claim { get; set; }
}
