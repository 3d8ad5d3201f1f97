/// <summary>Edits of arrays held in a variable; each change puts a new array there.</summary>
public static class ArrayHelper
{
    public static void Add<T>(ref T[]? array, T newElement) => Insert(ref array, array?.Length ?? 0, newElement);

    public static void AddRange<T>(ref T[]? array, T[]? newElements)
    {
        if (newElements is { Length: > 0 })
            array = [.. array ?? [], .. newElements];
    }

    public static void Insert<T>(ref T[]? array, int index, T newElement)
    {
        var old = array ?? [];
        array = [.. old.AsSpan(0, index), newElement, .. old.AsSpan(index)];
    }

    public static void RemoveAt<T>(ref T[]? array, int index)
    {
        if (array != null)
            array = [.. array.AsSpan(0, index), .. array.AsSpan(index + 1)];
    }

    /// <summary>Removes every equal element and says whether there was one.</summary>
    public static bool Remove<T>(ref T[]? array, T element)
    {
        if (array == null)
            return false;
        var kept = Array.FindAll(array, other => !EqualityComparer<T>.Default.Equals(other, element));
        if (kept.Length == array.Length)
            return false;
        array = kept;
        return true;
    }

    /// <summary>Keeps what fits, unless it is to be cleared.</summary>
    public static void Resize<T>(ref T[]? array, int newLength, bool andClear)
    {
        if (array?.Length == newLength)
        {
            if (andClear)
                Array.Clear(array);
            return;
        }
        var resized = new T[newLength];
        if (!andClear && array != null)
            Array.Copy(array, resized, Math.Min(array.Length, newLength));
        array = resized;
    }

    public static T[]? Clone<T>(T[]? array) => (T[]?)array?.Clone();

    public static bool ArraysEqual<T>(T[]? a, T[]? b)
    {
        if (a == null || b == null)
            return a == b;
        if (a.Length != b.Length)
            return false;
        for (var i = 0; i < a.Length; i++)
            if (!Equals(a[i], b[i]))
                return false;
        return true;
    }

    /// <summary>The place of this very object, or -1; plain values have no identity and are never found.</summary>
    public static int ReferenceIndexOf<T>(T[]? array, T item)
    {
        for (var i = 0; i < (array?.Length ?? 0); i++)
            if (ReferenceEquals(array![i], item))
                return i;
        return -1;
    }
}
