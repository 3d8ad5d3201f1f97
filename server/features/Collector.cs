using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Takes the events that the game's packages report in batches. A batch may come twice, when its answer was lost, and counts once.
/// </summary>
internal sealed class Collector : Feature
{
    public const int MostBatches = 200;

    private const string MediaType = "application/x-msgpack";

    public override IReadOnlyList<string> Schema =>
    [
        "create table collected_batches (id integer primary key autoincrement, session text not null, sequence integer not null, unique (session, sequence))",
        "create table collected_events (batch integer not null, place integer not null, name text not null, time integer not null, tenant text, parameters text not null)",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        routes.Post("/register", call => Answer([true, null, TokenOf(call), null]));
        routes.Post("/event", call =>
        {
            Keep(call, MessagePack.Read(call.Request.Body) as List<object?> ?? throw new FormatException("The body is no batch."));
            return Answer([true, null]);
        });
    }

    /// <summary>Oldest first.</summary>
    public static List<(string Name, JsonObject Parameters, string Tenant)> Find(Store store, string name = "") => store.All(
        $"select name, parameters, tenant from collected_events where {name} in ('', name) order by batch, place",
        row => (row.GetString(0), (JsonObject)JsonNode.Parse(row.GetString(1))!, row.IsDBNull(2) ? "" : row.GetString(2)));

    private static Reply Answer(object?[] members) => new(200, MessagePack.Write(members)) { Headers = new() { ["Content-Type"] = MediaType } };

    /// <summary>The same for every registration of one installation.</summary>
    private static string TokenOf(Call call)
    {
        var installation = (MessagePack.Read(call.Request.Body) as Dictionary<string, object?>)?.GetValueOrDefault("sys.client_generated_id");
        return new Guid(SHA256.HashData(Encoding.UTF8.GetBytes($"device {installation}")).AsSpan(0, 16)).ToString("N");
    }

    private static void Keep(Call call, List<object?> batch)
    {
        if (batch is not [_, string session, long sequence, _, List<object?> events, _, Dictionary<string, object?> context, ..])
            throw new FormatException("The body is no batch.");
        if (call.Store.Run($"insert or ignore into collected_batches (session, sequence) values ({session}, {sequence})") == 0) return;
        var id = call.Store.One<long>($"select id from collected_batches where session = {session} and sequence = {sequence}");
        var known = new List<(string Name, Dictionary<string, object?> Parameters)>();
        foreach (var one in events)
        {
            known.Add(Restore(one as List<object?> ?? [], known));
            var (name, parameters) = known[^1];
            call.Store.Run(
                $"""
                insert into collected_events (batch, place, name, time, tenant, parameters)
                values ({id}, {known.Count}, {name}, {((List<object?>)one!)[0]}, {context.GetValueOrDefault("tenant")}, {JsonSerializer.Serialize(parameters)})
                """);
        }
        call.Store.Run($"delete from collected_events where batch <= {id - MostBatches}");
        call.Store.Run($"delete from collected_batches where id <= {id - MostBatches}");
    }

    /// <summary>An event without a name repeats an earlier one, and tells only what is different.</summary>
    private static (string Name, Dictionary<string, object?> Parameters) Restore(
        List<object?> one, List<(string Name, Dictionary<string, object?> Parameters)> known)
    {
        if (one is not [long, long, long, var name, long first, Dictionary<string, object?> parameters, ..])
            throw new FormatException("The body holds something that is no event.");
        if (name is string told) return (told, parameters);
        if (first < 0 || first >= known.Count) throw new FormatException("An event repeats one that isn't there.");
        var restored = new Dictionary<string, object?>(known[(int)first].Parameters);
        foreach (var (key, value) in parameters) restored[key] = value;
        return (known[(int)first].Name, restored);
    }
}
