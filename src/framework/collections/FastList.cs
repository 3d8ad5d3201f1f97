using System.Collections;

/// <summary>
/// An array list for code that runs every frame: a loop over it allocates nothing, since the list is its own enumerator (a loop within
/// a loop gets a separate one), and clearing keeps the storage. Hardly anything is checked: an index is only held against the capacity.
/// </summary>
public class FastList<T>(int capacity) : IList<T>, IReadOnlyList<T>, IEnumerator<T>
{
    private const int NotRunning = -1;
    private const int PastEnd = -2;

    private T[] items = new T[Math.Max(0, capacity)];
    private int eIndex = NotRunning;

    public int Count;

    int ICollection<T>.Count => Count;

    int IReadOnlyCollection<T>.Count => Count;

    public bool IsReadOnly => false;

    public T Current => items[eIndex];

    object? IEnumerator.Current => Current;

    public T this[int index]
    {
        get => items[index];
        set => items[index] = value;
    }

    public void Add(T item)
    {
        if (Count == items.Length)
            IncreaseCapacity();
        items[Count++] = item;
    }

    public void Insert(int index, T item)
    {
        if (Count == items.Length)
            IncreaseCapacity();
        Array.Copy(items, index, items, index + 1, Count - index);
        items[index] = item;
        Count++;
    }

    public void AddRange(T[] array)
    {
        var start = Grow(array.Length);
        Array.Copy(array, 0, items, start, array.Length);
    }

    public void AddRange(IList<T>? list)
    {
        if (list is T[] array)
        {
            AddRange(array);
            return;
        }
        if (list == null)
            return;
        var added = list.Count;
        var start = Grow(added);
        for (var i = 0; i < added; i++)
            items[start + i] = list[i];
    }

    public void AddIfUnique(T item)
    {
        if (!Contains(item))
            Add(item);
    }

    /// <summary>Keeps the order.</summary>
    public void RemoveAt(int index)
    {
        Count--;
        Array.Copy(items, index + 1, items, index, Count - index);
    }

    /// <summary>Moves the last element into the gap.</summary>
    public void RemoveAtFast(int index) => items[index] = items[--Count];

    public bool Remove(T item)
    {
        var index = IndexOf(item);
        if (index < 0)
            return false;
        RemoveAt(index);
        return true;
    }

    public bool RemoveFast(T item)
    {
        var index = IndexOf(item);
        if (index < 0)
            return false;
        RemoveAtFast(index);
        return true;
    }

    /// <summary>The first of equal elements stays.</summary>
    public void RemoveDuplicates()
    {
        for (var i = Count - 1; i >= 0; i--)
            if (IndexOf(items[i]) < i)
                RemoveAt(i);
    }

    /// <summary>Keeps the storage and what is in it.</summary>
    public void Clear() => Count = 0;

    public void Release()
    {
        Clear();
        Trim();
    }

    public int IndexOf(T item) => Array.IndexOf(items, item, 0, Count);

    public bool Contains(T item) => IndexOf(item) >= 0;

    public T[] ToArray() => items[..Count];

    public void CopyTo(T[] dest, int index) => Array.Copy(items, 0, dest, index, Count);

    /// <summary>Lets go of unused storage.</summary>
    public void Trim()
    {
        if (Count < items.Length)
            items = ToArray();
    }

    public void Sort()
    {
        Trim();
        Array.Sort(items);
    }

    public void Sort(Comparison<T> comparison)
    {
        Trim();
        Array.Sort(items, comparison);
    }

    public void Sort(int index, int length, IComparer<T>? comparer)
    {
        Trim();
        Array.Sort(items, index, length, comparer);
    }

    public IEnumerator<T> GetEnumerator() => eIndex < 0 ? this : Separate();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public bool MoveNext()
    {
        var next = eIndex + 1;
        // As an unsigned number, the step from past the end lies beyond every count.
        if ((uint)next < (uint)Count)
        {
            eIndex = next;
            return true;
        }
        eIndex = PastEnd;
        return false;
    }

    public void Reset() => eIndex = NotRunning;

    public void Dispose() => Reset();

    private IEnumerator<T> Separate()
    {
        for (var i = 0; i < Count; i++)
            yield return items[i];
    }

    private int Grow(int added)
    {
        var start = Count;
        Count += added;
        while (items.Length < Count)
            IncreaseCapacity();
        return start;
    }

    private void IncreaseCapacity() => Array.Resize(ref items, Math.Max(1, items.Length * 2));
}
