using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// How the changes that a game posts enter a document. Values whose kind matters come in an envelope,
/// <c>{"_t_": kind, "_v_": {"data": value}}</c>: counters as the change since the last post, flags that only turn on.
/// Everything else replaces what was there; objects do so member by member, to any depth.
/// </summary>
internal static class DocumentMerge
{
    private const string Counter = "SyncIntData";
    private const string Flag = "SyncBoolData";

    /// <summary>What adds to a counter.</summary>
    public static JsonObject Change(long amount) => new() { ["_t_"] = Counter, ["_v_"] = new JsonObject { ["data"] = amount } };

    public static JsonObject Merge(JsonObject stored, JsonObject posted)
    {
        var merged = stored.DeepClone().AsObject();
        foreach (var (name, value) in posted) merged[name] = MergeValue(stored[name], value);
        return merged;
    }

    private static JsonNode? MergeValue(JsonNode? stored, JsonNode? posted)
    {
        // A record without changes arrives as nothing, which must not erase it.
        if (posted == null && stored is JsonObject) return stored.DeepClone();
        if (posted is not JsonObject value) return posted?.DeepClone();
        if (Content(value) is not { } content) return Merge(stored as JsonObject ?? [], value);

        var kind = (string?)value["_t_"];
        var earlier = stored is JsonObject old && (string?)old["_t_"] == kind ? Content(old)?["data"] : null;
        var data = kind switch
        {
            Counter => Count((long?)earlier ?? 0, content),
            Flag => (bool?)earlier == true || (bool?)content["data"] == true,
            _ => MergeValue(earlier, content["data"]),
        };
        return new JsonObject { ["_t_"] = kind, ["_v_"] = new JsonObject { ["data"] = data } };
    }

    /// <summary>The game reads only counters that fit 32 bits, so the bounds that it leaves out are those.</summary>
    private static long Count(long earlier, JsonObject content)
    {
        return Math.Clamp(checked(earlier + ((long?)content["data"] ?? 0)), (int?)content["min"] ?? 0, (int?)content["max"] ?? int.MaxValue);
    }

    private static JsonObject? Content(JsonObject value) =>
        value.ContainsKey("_t_") && value["_v_"] is JsonObject content && content.ContainsKey("data") ? content : null;
}
