using System.Buffers;

namespace Quorvel.Engine;

/// <summary>A list as it is now, to be walked while callbacks change it. Its room is borrowed, so that walking allocates nothing.</summary>
internal readonly ref struct Snapshot<T>
{
    private readonly T[] _items;
    private readonly int _count;

    public Snapshot(IReadOnlyList<T> list)
    {
        _count = list.Count;
        _items = ArrayPool<T>.Shared.Rent(_count);
        for (var i = 0; i < _count; i++)
        {
            _items[i] = list[i];
        }
    }

    public ReadOnlySpan<T>.Enumerator GetEnumerator() => new ReadOnlySpan<T>(_items, 0, _count).GetEnumerator();

    public void Dispose() => ArrayPool<T>.Shared.Return(_items, clearArray: true);
}
