namespace Quorvel.Game.Framework;

/// <summary>
/// Lends objects that appear and disappear often. It keeps the books only: derived pools make the objects and show or
/// hide them on their way out and in.
/// </summary>
public abstract class ObjectRecycler<T> where T : class
{
    private readonly List<T> unused = [];
    private int maxCapacity = -1;

    protected ObjectRecycler()
    {
    }

    protected ObjectRecycler(int maxCapacity) => SetMaxCapacity(maxCapacity);

    /// <summary>The objects that are out, the one lent first in front.</summary>
    protected List<T> used { get; } = [];

    /// <summary>True when no object waits and no new one may be made.</summary>
    protected bool IsExhausted => unused.Count == 0 && maxCapacity >= 0 && used.Count >= maxCapacity;

    protected string ExhaustedMessage => "ObjectRecycler capacity over " + maxCapacity;

    /// <summary>
    /// Lends the object that has rested longest, or a new one. A pool that would have more new objects out than its
    /// capacity throws.
    /// </summary>
    public virtual T Get()
    {
        T obj;
        if (unused.Count > 0)
        {
            obj = unused[0];
            unused.RemoveAt(0);
        }
        else if (IsExhausted)
        {
            throw new InvalidOperationException(ExhaustedMessage);
        }
        else
        {
            obj = Instantiate();
        }

        used.Add(obj);
        return obj;
    }

    /// <summary>Takes an object back; one that is not out is ignored.</summary>
    public virtual void Recycle(T obj)
    {
        if (used.Remove(obj))
        {
            unused.Add(obj);
        }
    }

    /// <summary>Sets how many objects may be out before no new ones are made; -1 for any number.</summary>
    public void SetMaxCapacity(int capacity) => maxCapacity = capacity;

    public bool IsActive(T obj) => used.Contains(obj);

    /// <summary>Makes objects in advance.</summary>
    public void Store(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var obj = Instantiate();
            used.Add(obj);
            Recycle(obj);
        }
    }

    protected abstract T Instantiate();
}
