using System.Globalization;

/// <summary>What a request asks for, in order. Values turn into text the way the backend reads them; times into ticks.</summary>
public sealed class QueryParams : OrderedDictionary<string, string?>
{
    public void Add(string key, bool value) => Add(key, value.ToString());

    public void Add(string key, DateTime value) => Add(key, value.Ticks);

    public void Add(string key, IFormattable value) => Add(key, value.ToString(null, CultureInfo.InvariantCulture));

    public void AddUnlessEmpty(string key, string? value)
    {
        if (!string.IsNullOrEmpty(value))
            Add(key, value);
    }
}
