using System.Diagnostics.CodeAnalysis;

public static class DictionaryExtensionsForPlayerNetwork
{
    /// <summary>False also where the value is of another kind.</summary>
    public static bool TryGetValue<T>(this IReadOnlyDictionary<string, object?> values, string key, [NotNullWhen(true)] out T? value)
    {
        value = values.TryGetValue(key, out var found) && found is T typed ? typed : default;
        return found is T;
    }
}
