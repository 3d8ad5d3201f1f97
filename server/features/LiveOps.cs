using System.Globalization;

namespace Server;

/// <summary>
/// The signed sheets that change the game by the calendar. The payload gets a new number whenever the authored files have changed.
/// </summary>
internal sealed class LiveOps : Feature
{
    public override IReadOnlyList<string> Schema =>
    [
        "create table live_ops (version integer primary key, sheets text not null)",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        var sheets = Reply.Write(LiveOpsSheets.Load(backend.Options.ConfigurationFolder));
        var version = backend.Transact(store => Number(store, sheets));
        var payload = $$"""{"version":{{version}},"_embedded":{{sheets}}}""";
        var signature = backend.Keys.Sign(payload);
        routes.Get("liveops/compressed", call => call["version"] == version.ToString(CultureInfo.InvariantCulture)
            ? new Reply(304, [])
            : Reply.Text(payload).With("X-VEXO-REQUESTSIGNATURE", signature));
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
