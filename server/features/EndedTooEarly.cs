using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Many documents tell how far a player is with something that runs for a while. Where a wrong clock has ended that, or begun another, the document
/// comes back as it was.
/// </summary>
internal sealed class EndedTooEarly : Feature
{
    /// <summary>Under one of these names a document says what runs.</summary>
    private static readonly string[] Running =
    [
        "currentEventId", "optInEventId", "eventGroupId", "currentSeasonId", "lastKnownEventId", "currentEndlessOfferId", Parcels, Bank,
    ];

    /// <summary>What is bought once and comes for days.</summary>
    private const string Parcels = "currentActiveBaseDripId";

    private const string Bank = "currentActivePiggyBankId";

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table ended_document (owner text not null, name text not null, time integer not null, latest integer not null, data text not null);
        create table returned_document (owner text, name text, times integer not null, primary key (owner, name)) without rowid;
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
    }

    /// <summary>A game has changed a document.</summary>
    public static void Note(Call call, string name, JsonObject before, JsonObject after)
    {
        if (RunningIn(before) != RunningIn(after)) call.Store.Run($"""
            insert into ended_document values ({call.Caller}, {name}, {call.Now.ToUnixTimeSeconds()}, {WorldClock.Now(call).ToUnixTimeSeconds()}, {Reply.Write(before)})
            """);
    }

    /// <summary>How often the document came back. The game then forgets its own copy.</summary>
    public static long TimesReturned(Store store, string owner, string name) =>
        store.One<long>($"select times from returned_document where owner = {owner} and name = {name}");

    /// <summary>What has ended before is settled.</summary>
    public override void Remember(Store store) => store.Run($"delete from ended_document");

    public override void SetBack(Call call, TimeSpan by) => BringBack(call, call.Now.ToUnixTimeSeconds(), long.MaxValue);

    public override void CatchUp(Call call) => BringBack(call, long.MaxValue, (long)WorldClock.Leap.TotalSeconds);

    /// <summary>Of several ends of one document the first counts.</summary>
    /// <param name="now">What ended later did so by a clock that was ahead.</param>
    /// <param name="behind">And what ended by one that was so far behind.</param>
    private static void BringBack(Call call, long now, long behind)
    {
        var store = call.Store;
        var ended = store.All($"select owner, name, data, time from ended_document where time > {now} or latest - time > {behind} order by rowid",
            static row => (Owner: row.GetString(0), Name: row.GetString(1), Data: JsonNode.Parse(row.GetString(2))!.AsObject(), Time: row.GetInt64(3)));
        foreach (var (owner, name, data, time) in ended.DistinctBy(static one => (one.Owner, one.Name)))
        {
            if (IsRightNow(data, Documents.Load(store, owner, name)!, call.Now) || IsBought(store, owner, data, time)) continue;
            Documents.Save(store, owner, name, data);
            store.Run($"insert into returned_document values ({owner}, {name}, 1) on conflict do update set times = times + 1");
        }
        store.Run($"delete from ended_document");
    }

    /// <summary>An event of today stays, and so does what was bought or first begun meanwhile.</summary>
    private static bool IsRightNow(JsonObject before, JsonObject after, DateTimeOffset now) =>
        RunningIn(after) is not "" and var running && (EventCalendar.Find(running)?.IsOn(now) ?? (after.ContainsKey(Parcels) || RunningIn(before) == ""));

    private static bool IsBought(Store store, string owner, JsonObject document, long time) => document.ContainsKey(Bank)
        && store.One<long>($"select count(*) from piggy_bank where owner = {owner} and status = {"purchased"} and time >= {time - 3600}") > 0;

    private static string RunningIn(JsonObject document) => Running.Select(name => (string?)document[name]).FirstOrDefault(static id => id != null) ?? "";
}
