using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>A request in the hands of the feature that answers it, inside a transaction of the store.</summary>
public sealed class Call(Request request, Store store, DateTimeOffset now, IReadOnlyDictionary<string, string> segments)
{
    private readonly Lazy<Dictionary<string, string>> query = new(() => ReadQuery(request.Target));
    private readonly Lazy<string> caller = new(() => Sessions.PlayerOf(request, store));

    public Request Request => request;
    public Store Store => store;
    public DateTimeOffset Now => now;
    public Func<Guid> NewId { get; init; } = Guid.NewGuid;

    /// <summary>The player whose access token came with the request; empty when there is none or it is not valid.</summary>
    public string Caller => caller.Value;

    /// <summary>A named segment of the path, or else a value of the query; empty when absent.</summary>
    public string this[string name] => segments.GetValueOrDefault(name) ?? query.Value.GetValueOrDefault(name, "");

    public JsonObject Body => field ??= request.Body.Length == 0 ? [] : ReadBody(request.Body);

    /// <summary>A whole number of the path or the query.</summary>
    public int Number(string name, int otherwise) => int.TryParse(this[name], NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : otherwise;

    /// <summary>A text of the body; empty when absent.</summary>
    public string Text(string member) => (string?)Body[member] ?? "";

    /// <summary>Whether somebody speaks for himself.</summary>
    public bool IsFrom(string player) => player != "" && player == Caller;

    private static JsonObject ReadBody(byte[] body) =>
        JsonNode.Parse(body) as JsonObject ?? throw new FormatException("The body is not a JSON object.");

    private static Dictionary<string, string> ReadQuery(string target)
    {
        var values = new Dictionary<string, string>();
        var start = target.IndexOf('?');
        if (start < 0) return values;
        foreach (var pair in target[(start + 1)..].Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = pair.Split('=', 2);
            values[Uri.UnescapeDataString(parts[0])] = parts.Length > 1 ? Uri.UnescapeDataString(parts[1]) : "";
        }
        return values;
    }
}
