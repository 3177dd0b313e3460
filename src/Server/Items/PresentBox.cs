namespace Quorvel.Server.Items;

public sealed record Present(int Id, string Message, IReadOnlyList<Item> Items);

/// <summary>Gifts that wait until the player takes them, oldest first.</summary>
public sealed class PresentBox
{
    public int LastId { get; set; }

    public List<Present> Presents { get; init; } = [];

    public void Add(string message, params IReadOnlyList<Item> items) => Presents.Add(new Present(++LastId, message, items));
}
