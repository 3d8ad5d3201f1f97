namespace Brontal.Analytics;

/// <summary>Events that travel together. On the way each record is a list, and its members are known by their places.</summary>
/// <param name="DeviceToken">None until the device is registered; such a batch waits.</param>
/// <param name="Sequence">The collector counts each number of a session once, however often it comes.</param>
public sealed record EventBatch(string? DeviceToken, string Session, int Sequence, BuildType BuildType, IReadOnlyList<Event> Events, string? Tenant, string? Install)
{
    private const string EVENT_SOURCE_NAME = "client";
    private const int Members = 7;

    public byte[] Serialize() => MessagePack.Write(new object?[]
    {
        DeviceToken, Session, Sequence, (int)BuildType, ReduceParamsOnDuplicateEvents(), EVENT_SOURCE_NAME,
        new Dictionary<string, object?> { ["tenant"] = Tenant, ["install"] = Install },
    });

    /// <summary>Gives a stored batch the token that it lacked.</summary>
    /// <exception cref="InvalidDataException">It is no batch.</exception>
    public static byte[] WithToken(byte[] batch, string deviceToken)
    {
        var members = Read(batch);
        members[0] = deviceToken;
        return MessagePack.Write(members);
    }

    public static bool IsReadable(byte[] batch)
    {
        try
        {
            return Read(batch).Count > 0;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    private static List<object?> Read(byte[] batch) =>
        MessagePack.Read(batch) is List<object?> { Count: >= Members } members ? members : throw new InvalidDataException("It is no batch");

    /// <summary>What repeats an earlier event, by name and keys, names its place and what is different.</summary>
    private List<object?[]> ReduceParamsOnDuplicateEvents()
    {
        var known = new Dictionary<string, int>();
        var written = new List<object?[]>();
        foreach (var one in Events)
        {
            var form = string.Join('\0', one.Parameters.Keys.Prepend(one.Name));
            written.Add(known.TryGetValue(form, out var first)
                ? Write(one, null, first, one.Parameters.Where(entry => !Equals(entry.Value, Events[first].Parameters[entry.Key])))
                : Write(one, one.Name, 0, one.Parameters));
            known.TryAdd(form, written.Count - 1);
        }
        return written;
    }

    private static object?[] Write(Event one, string? name, int dupeIndex, IEnumerable<KeyValuePair<string, object?>> parameters) =>
        [one.Time, (int)one.Priority, (int)one.EventType, name, dupeIndex, parameters];
}
