using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The signed sheets that change the game by the calendar. The payload gets a new number whenever the authored files have changed, and
/// with each new week.
/// </summary>
internal sealed class LiveOps : Feature
{
    public override IReadOnlyList<string> Schema =>
    [
        "create table live_ops (version integer primary key, sheets text not null)",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        // Mistakes in the files show at the start.
        var authored = LiveOpsSheets.Load(backend.Options.ConfigurationFolder);
        (Week Week, string Version, Reply Reply)? latest = null;
        routes.Get("liveops/compressed", call =>
        {
            var week = Week.Of(call.Now);
            if (latest?.Week != week) latest = Write(call.Store);
            return call["version"] == latest.Value.Version ? new Reply(304, []) : latest.Value.Reply;

            (Week, string, Reply) Write(Store store)
            {
                var sheets = Reply.Write(Sheets(authored, week));
                var version = Number(store, sheets).ToString(CultureInfo.InvariantCulture);
                var payload = $$"""{"version":{{version}},"_embedded":{{sheets}}}""";
                return (week, version, Reply.Text(payload).With("X-VEXO-REQUESTSIGNATURE", backend.Keys.Sign(payload)));
            }
        });
    }

    /// <summary>What is written by hand, and what the calendar adds.</summary>
    internal static JsonObject Sheets(JsonObject authored, Week week)
    {
        var all = authored.DeepClone().AsObject();
        foreach (var (name, rows) in EventCalendar.Sheets(week)) all.Add(name, rows!.DeepClone());
        return all;
    }

    private static long Number(Store store, string sheets)
    {
        var latest = store.One<long>($"select max(version) from live_ops");
        if (store.One<string>($"select sheets from live_ops where version = {latest}") == sheets) return latest;
        store.Run($"delete from live_ops");
        store.Run($"insert into live_ops values ({latest + 1}, {sheets})");
        return latest + 1;
    }
}
