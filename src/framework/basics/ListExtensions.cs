using System.Diagnostics.CodeAnalysis;

/// <summary>For arrays, and for maps that count.</summary>
public static class ListExtensions
{
    /// <summary>Pairs what stands at the same place; the longer list's rest and empty keys are left out.</summary>
    public static Dictionary<string, T> CreateDictionary<T>(this string[] keys, T[] values)
    {
        var map = new Dictionary<string, T>();
        foreach (var (key, value) in keys.Zip(values))
            if (key != "")
                map.Add(key, value);
        return map;
    }

    public static T GetRandom<T>(this T[] list) => list[Chance.Range(0, list.Length)];

    /// <summary>The place at which the given part of all weight is reached.</summary>
    /// <param name="index">From 0 to 1; what lies above picks the last.</param>
    public static int GetWeightedIndex(float index, float[] weights)
    {
        var rest = weights.Sum() * index;
        var found = Array.FindIndex(weights, weight => (rest -= weight) <= 0);
        return found < 0 ? weights.Length - 1 : found;
    }

    public static T GetWeighted<T>(this T[] list, float index, float[] weights) => list[GetWeightedIndex(index, weights)];

    public static int IndexOf<T>(this T[] list, T elem) where T : IComparable<T> => Array.FindIndex(list, one => one.CompareTo(elem) == 0);

    /// <param name="count">−1 for all that follows.</param>
    public static T[] Sublist<T>(this T[] list, int start, int count) => list[start..(count == -1 ? list.Length : start + count)];

    [return: MaybeNull]
    public static T Last<T>(this T[]? list) => list is [.., var last] ? last : default;

    public static int Increment<TKey>(this Dictionary<TKey, int> dict, TKey key, int amount) where TKey : notnull =>
        dict[key] = dict.GetValueOrDefault(key) + amount;
}
