internal static class EventNames
{
    /// <summary>Leaves out a name that equals the one before it.</summary>
    public static IEnumerable<string> WithoutRepeats(IEnumerable<string> names)
    {
        string? last = null;
        foreach (var name in names)
        {
            if (name != last)
                yield return name;
            last = name;
        }
    }

    /// <summary>Of entries with one name the last counts.</summary>
    public static Dictionary<string, T> ByName<T>(IEnumerable<T>? entries, Func<T, string> nameOf)
    {
        var found = new Dictionary<string, T>();
        foreach (var entry in entries ?? [])
            found[nameOf(entry)] = entry;
        return found;
    }
}
