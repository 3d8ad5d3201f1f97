namespace Engine;

/// <summary>Something that takes frames: polled, waited for by a routine, or heard when it is done.</summary>
public class AsyncOperation : Wait
{
    private Action<AsyncOperation>? completed;

    public float Progress { get; protected set; }

    public bool IsDone { get; private set; }

    public override bool KeepsWaiting => !IsDone;

    /// <summary>Heard once; at once where it is done already.</summary>
    public event Action<AsyncOperation> Completed
    {
        add
        {
            if (IsDone)
                value(this);
            else
                completed += value;
        }
        remove => completed -= value;
    }

    protected void Complete()
    {
        Progress = 1;
        IsDone = true;
        var listeners = completed;
        completed = null;
        listeners?.Invoke(this);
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
