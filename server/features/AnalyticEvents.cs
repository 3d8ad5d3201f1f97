/*
 * Stores each reported event as its full JSON text, beside three columns taken from it for
 * filtering. Keep inserts whatever objects a post holds and then trims the table, and Find gives
 * the stored objects back.
 */
using System.Text.Json.Nodes;

namespace Server;

/// <summary>Keeps the last events that the game reported, so that they can be searched. It refuses none.</summary>
internal sealed class AnalyticEvents : Feature
{
    public const int MostEvents = 5000;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table analytic_events (
            id integer primary key autoincrement, event_name text not null, action text not null, level_session_id text not null, record text not null)
        """,
    ];

    public override void Map(Routes routes, Backend backend) => routes.Post("analytic/events", Keep);

    /// <summary>In the order in which they were reported. An empty text stands for any.</summary>
    public static List<JsonObject> Find(Store store, string eventName = "", string action = "", string levelSessionId = "") => store.All(
        $"""
        select record from analytic_events
        where {eventName} in ('', event_name) and {action} in ('', action) and {levelSessionId} in ('', level_session_id) order by id
        """,
        row => (JsonObject)JsonNode.Parse(row.GetString(0))!);

    private static Reply Keep(Call call)
    {
        // A body without an array counts as an empty one, and entries that aren't objects are
        // skipped; the answer is OK either way.
        foreach (var told in (call.Body["data"] as JsonArray ?? []).OfType<JsonObject>())
            call.Store.Run(
                $"""
                insert into analytic_events (event_name, action, level_session_id, record)
                values ({Text(told, "event_name")}, {Text(told, "action")}, {Text(told, "level_session_id")}, {Reply.Write(told)})
                """);
        // Ids only grow, so counting back from the highest bounds the table: with 5003 as the
        // highest, ids up to 3 go. In an empty table the maximum is null and nothing is deleted.
        call.Store.Run($"delete from analytic_events where id <= (select max(id) from analytic_events) - {MostEvents}");
        return Reply.Text("OK");
    }

    /// <summary>
    /// Numbers and nested values become text too, and a missing key becomes empty, since the
    /// columns refuse null.
    /// </summary>
    private static string Text(JsonObject told, string key) => told[key]?.ToString() ?? "";
}
