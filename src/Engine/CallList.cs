namespace Quorvel.Engine;

/// <summary>A list that may change while it is walked: what is added meanwhile waits for the next walk.</summary>
internal sealed class CallList<T> where T : class
{
    private readonly List<T?> _items = [];
    private int _gaps;
    private int _taken;

    public void Add(T item) => _items.Add(item);

    public void Remove(T item)
    {
        var index = _items.IndexOf(item);
        if (index >= 0)
        {
            _items[index] = null;
            _gaps++;
        }
    }

    /// <summary>Takes the item out that was added first; null when there is none.</summary>
    public T? TakeFirst()
    {
        while (_taken < _items.Count)
        {
            var index = _taken++;
            if (_items[index] is { } item)
            {
                _items[index] = null;
                _gaps++;
                return item;
            }
        }

        Clear();
        return null;
    }

    /// <summary>Calls every item; the fault of one is logged and spares the others.</summary>
    public void Run(Action<T> call)
    {
        var count = _items.Count;
        for (var i = 0; i < count; i++)
        {
            if (_items[i] is { } item)
            {
                Guarded.Run(item, call);
            }
        }

        if (_gaps > 0)
        {
            _items.RemoveAll(static item => item is null);
            (_gaps, _taken) = (0, 0);
        }
    }

    public void Clear()
    {
        _items.Clear();
        (_gaps, _taken) = (0, 0);
    }
}
