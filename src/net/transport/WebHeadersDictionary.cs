using System.Collections.ObjectModel;
using System.Diagnostics.CodeAnalysis;

namespace Halcyra.Networking;

/// <summary>Headers by name, in any case. One that is missing reads as an empty text.</summary>
public sealed class WebHeadersDictionary(IEnumerable<KeyValuePair<string, string>>? headers = null)
    : ReadOnlyDictionary<string, string>(new Dictionary<string, string>(headers ?? [], StringComparer.OrdinalIgnoreCase))
{
    public new string this[string name] => TryGetValue(name, out var value) ? value : "";

    /// <summary>The parts of a list in a header, trimmed.</summary>
    public bool TryGetHeaderValues(string name, [NotNullWhen(true)] out string[]? values)
    {
        values = this[name].Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (values.Length == 0)
            values = null;
        return values != null;
    }
}
