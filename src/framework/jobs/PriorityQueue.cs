namespace Kivu.Utils;

/// <summary>A heap that gives the smallest element first; equal ones come in no particular order.</summary>
public sealed class PriorityQueue<T> where T : IComparable<T>
{
    private readonly List<T> data = [];

    public bool IsEmpty => data.Count == 0;

    public int Count => data.Count;

    public void Enqueue(T item)
    {
        data.Add(item);
        HeapifyBackward(data.Count - 1);
    }

    public T Dequeue()
    {
        var first = Peek();
        data[0] = data[^1];
        data.RemoveAt(data.Count - 1);
        HeapifyForward(0);
        return first;
    }

    public T Peek() => IsEmpty ? throw new InvalidOperationException("Priority queue is empty!") : data[0];

    public void Clear() => data.Clear();

    private void HeapifyBackward(int index)
    {
        while (index > 0)
        {
            var parent = (index - 1) / 2;
            if (data[parent].CompareTo(data[index]) <= 0)
                return;
            Swap(parent, index);
            index = parent;
        }
    }

    private void HeapifyForward(int index)
    {
        while (true)
        {
            var best = First(First(index, 2 * index + 1), 2 * index + 2);
            if (best == index)
                return;
            Swap(best, index);
            index = best;
        }
    }

    private int First(int index, int child) => child < data.Count && data[index].CompareTo(data[child]) > 0 ? child : index;

    private void Swap(int first, int second) => (data[first], data[second]) = (data[second], data[first]);
}
