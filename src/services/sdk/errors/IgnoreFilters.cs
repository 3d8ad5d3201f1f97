using System.Collections.Concurrent;

namespace Brontal.Errors;

/// <summary>Conditions by key, one of which is enough to drop a thing. One that fails counts as not met, as do the others of its key.</summary>
internal sealed class IgnoreFilters<T> where T : notnull
{
    private readonly ConcurrentDictionary<string, Predicate<T>[]> filters = new();

    public void Add(string key, Predicate<T> condition) => filters.AddOrUpdate(key, [condition], (_, known) => [.. known, condition]);

    public void Remove(string key) => filters.TryRemove(key, out _);

    public bool Ignores(T thing) => filters.Any(entry => Ignores(entry.Key, entry.Value, thing));

    private static bool Ignores(string key, Predicate<T>[] conditions, T thing)
    {
        try
        {
            return Array.Exists(conditions, condition => condition(thing));
        }
        catch (Exception exception)
        {
            ZBLogger.LogWarning($"[ERROR-REPORTER] Failed filtering for {thing}.{key}. No filter will be applied.\n{exception}");
            return false;
        }
    }
}
