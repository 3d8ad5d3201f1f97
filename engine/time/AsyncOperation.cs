namespace Engine;

/// <summary>Something that takes frames: polled, or waited for by a routine.</summary>
public class AsyncOperation : Wait
{
    public float Progress { get; protected set; }

    public bool IsDone { get; private set; }

    public override bool KeepsWaiting => !IsDone;

    protected void Complete()
    {
        Progress = 1;
        IsDone = true;
    }
}

/// <summary>An operation that ends with a value, or with null if it failed.</summary>
public sealed class AsyncOperation<T> : AsyncOperation where T : class
{
    public T? Result { get; private set; }

    public void Complete(T? result)
    {
        Result = result;
        Complete();
    }
}
