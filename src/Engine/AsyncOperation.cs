namespace Quorvel.Engine;

/// <summary>Something that ends in a later frame.</summary>
public class AsyncOperation
{
    /// <summary>True once it has ended, well or not.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Ends the operation.</summary>
    public void Complete() => IsDone = true;
}

/// <summary>An operation with a result.</summary>
public sealed class AsyncOperation<T> : AsyncOperation
{
    /// <summary>The result once the operation has ended.</summary>
    public T? Result { get; private set; }

    /// <summary>Ends the operation with its result.</summary>
    public void Complete(T? result)
    {
        Result = result;
        Complete();
    }
}
