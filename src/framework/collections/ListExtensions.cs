namespace ExtensionMethods;

public static class ListExtensions
{
    public static bool Contains<T>(this IReadOnlyList<T> list, T item) => list.IndexOf(item) >= 0;

    public static int IndexOf<T>(this IReadOnlyList<T> list, T item)
    {
        for (var i = 0; i < list.Count; i++)
            if (Equals(list[i], item))
                return i;
        return -1;
    }

    /// <summary>Keeps a sorted list sorted.</summary>
    public static void InsertSorted<T>(this List<T> list, T item, IComparer<T> comparer)
    {
        var index = list.BinarySearch(item, comparer);
        list.Insert(index < 0 ? ~index : index, item);
    }
}

public static class DictionaryExtensions
{
    /// <summary>The value as the type that is asked for, or the type's default for a missing key.</summary>
    /// <exception cref="InvalidCastException">The value is of another type.</exception>
    public static T? GetValueAs<T>(this IDictionary<string, object?> dict, string key) => dict.TryGetValue(key, out var value) ? (T?)value : default;

    public static TValue? GetValueOrDefault<TKey, TValue>(this IDictionary<TKey, TValue> dict, TKey key) =>
        dict.TryGetValue(key, out var value) ? value : default;
}
