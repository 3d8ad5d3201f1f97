using System.Collections.Concurrent;

namespace Halcyra.Analytics;

public interface IThreadSafeQueue<T>
{
    int Count { get; }

    void Enqueue(T item);
}

/// <summary>Takes events from any thread. When nothing can be sent for long, the oldest give way.</summary>
public sealed class ThreadSafeQueue<T> : IThreadSafeQueue<T>
{
    private const int MostItems = 10_000;

    private static readonly ConcurrentDictionary<string, ThreadSafeQueue<T>> Shared = new();

    private readonly Queue<T> items = new();

    public int Count
    {
        get
        {
            lock (items)
                return items.Count;
        }
    }

    /// <summary>Who empties the queue at present.</summary>
    internal QueueProcessor<T>? Owner { get; set; }

    /// <summary>Those who ask by the same name share one queue; without a name it is their own.</summary>
    public static ThreadSafeQueue<T> Create(string? name) => string.IsNullOrEmpty(name) ? new() : Shared.GetOrAdd(name, static _ => new());

    public void Enqueue(T item)
    {
        lock (items)
        {
            if (items.Count == MostItems)
                items.Dequeue();
            items.Enqueue(item);
        }
    }

    /// <summary>The first items. They stay until they are removed.</summary>
    internal T[] Peek(int count)
    {
        lock (items)
            return [.. items.Take(count)];
    }

    /// <summary>Removes delivered items, of which some may have given way meanwhile.</summary>
    internal void Remove(T[] delivered)
    {
        lock (items)
            foreach (var item in delivered)
                if (items.TryPeek(out var first) && ReferenceEquals(first, item))
                    items.Dequeue();
    }
}
