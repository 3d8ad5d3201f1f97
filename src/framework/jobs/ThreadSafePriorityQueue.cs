namespace Kivu.Utils.Threading;

/// <summary>A <see cref="PriorityQueue{T}"/> that several threads share.</summary>
public sealed class ThreadSafePriorityQueue<T> where T : IComparable<T>
{
    private readonly Lock lockObj = new();
    private readonly PriorityQueue<T> queue = new();

    /// <summary>May be out of date by the time the caller acts on it.</summary>
    public int Count => queue.Count;

    public void Enqueue(T t)
    {
        lock (lockObj)
            queue.Enqueue(t);
    }

    /// <summary>The first element, or the default where there is none.</summary>
    public T? Dequeue()
    {
        lock (lockObj)
            return queue.IsEmpty ? default : queue.Dequeue();
    }
}
