namespace Jorn.V1_1;

/// <summary>A dictionary that can be stored: as two parallel arrays, with the way in which its texts are compared.</summary>
public class SerializableDictionary<TKey, TValue> : IStoreNotices where TKey : notnull
{
    private const StringComparison None = (StringComparison)(-1);

    private static readonly StringComparison[] Comparisons =
    [
        StringComparison.Ordinal, StringComparison.OrdinalIgnoreCase,
        StringComparison.InvariantCulture, StringComparison.InvariantCultureIgnoreCase,
        StringComparison.CurrentCulture, StringComparison.CurrentCultureIgnoreCase,
    ];

    [Stored]
    private TKey[]? keys = [];

    [Stored]
    private TValue[]? values = [];

    [Stored]
    private StringComparison stringComparison = None;

    [NotStored]
    public Dictionary<TKey, TValue> dictionary = [];

    /// <summary>The standard comparer of a kind; null for any other number.</summary>
    public static StringComparer? ComparisonToComparer(StringComparison comparison) =>
        Comparisons.Contains(comparison) ? StringComparer.FromComparison(comparison) : null;

    /// <summary>The kind of a standard comparer; -1 for any other.</summary>
    public static StringComparison ComparerToComparison(StringComparer? comparer)
    {
        foreach (var comparison in Comparisons)
            if (StringComparer.FromComparison(comparison).Equals(comparer))
                return comparison;
        return None;
    }

    public void BeforeStore()
    {
        ArrayHelper.Resize(ref keys, dictionary.Count, false);
        ArrayHelper.Resize(ref values, dictionary.Count, false);
        dictionary.Keys.CopyTo(keys!, 0);
        dictionary.Values.CopyTo(values!, 0);
        stringComparison = ComparerToComparison(dictionary.Comparer as StringComparer);
    }

    public void AfterLoad()
    {
        var comparer = ComparisonToComparer(stringComparison) as IEqualityComparer<TKey>;
        dictionary = new Dictionary<TKey, TValue>(comparer);
        for (var i = 0; i < Math.Min(keys!.Length, values!.Length); i++)
            dictionary.Add(keys[i], values[i]);
    }
}
