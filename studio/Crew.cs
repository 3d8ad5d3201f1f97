using System.Collections.Concurrent;

namespace Studio;

/// <summary>Works on many things at once and tells all faults together, so that one build names everything that is to be mended.</summary>
internal static class Crew
{
    public static void ForEach<T>(IEnumerable<T> things, Action<T> work)
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(things, thing =>
        {
            try
            {
                work(thing);
            }
            catch (Exception e) when (e is ContentException or StudioException)
            {
                faults.Add(e.Message);
            }
        });
        if (!faults.IsEmpty)
            throw new StudioException(string.Join('\n', faults.SelectMany(fault => fault.Split('\n')).Distinct().Order(StringComparer.Ordinal)));
    }

    /// <summary>The results stand in the order of the things.</summary>
    public static TResult[] Map<T, TResult>(IReadOnlyList<T> things, Func<T, TResult> work)
    {
        var results = new TResult[things.Count];
        ForEach(Enumerable.Range(0, things.Count), i => results[i] = work(things[i]));
        return results;
    }
}
