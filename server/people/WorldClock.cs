namespace Server;

/// <summary>
/// The time by which other people live. It doesn't run back: while a clock tells an earlier time than before, they stand still. One of the two was wrong.
/// If the earlier time lies where the clock has leapt over, it was the later one, and the hours lived by it never were. If not, the clock is behind now,
/// unless it stays so for longer than a clock would.
/// </summary>
internal sealed class WorldClock : Feature
{
    /// <summary>A clock that is ahead by no more does no harm: people stand still for so long.</summary>
    public static readonly TimeSpan Leap = TimeSpan.FromHours(1);

    /// <summary>So long people wait for a clock that is behind, and so long a leap may prove wrong although smaller ones have followed.</summary>
    private static readonly TimeSpan LongestWrong = TimeSpan.FromDays(1);

    private IReadOnlyList<Feature> features = [];

    public override IReadOnlyList<string> Schema =>
    [
        "create table world_clock (time integer not null)",
        """
        alter table world_clock add column leapt_from integer not null default 0;
        alter table world_clock add column leapt_to integer not null default 0;
        alter table world_clock add column behind_since integer not null default 0;
        """,
    ];

    public override void Map(Routes routes, Backend backend) => features = backend.Features;

    public static DateTimeOffset Now(Call call)
    {
        var (latest, now) = (Read(call.Store).Time, call.Now.ToUnixTimeSeconds());
        if (now > latest) call.Store.Run($"update world_clock set time = {now}");
        // Later in the same second nobody hears of an earlier time.
        return DateTimeOffset.FromUnixTimeSeconds(Math.Max(now, latest));
    }

    /// <summary>Before anything else is done at a moment.</summary>
    public void Follow(Call call)
    {
        var (last, now) = (Read(call.Store), call.Now.ToUnixTimeSeconds());
        if (last.BehindSince > 0 && now >= last.Time - Leap.TotalSeconds)
            foreach (var feature in features) feature.CatchUp(call);
        if (now > last.Time + Leap.TotalSeconds) GoAhead(call.Store, last, now);
        else if (last.Time > now + Leap.TotalSeconds) Doubt(call, last, now);
        else if (last.BehindSince > 0) call.Store.Run($"update world_clock set behind_since = 0");
    }

    /// <summary>The greatest leap of a day is the likeliest to be wrong.</summary>
    private void GoAhead(Store store, Reading last, long now)
    {
        if (last.Time > 0 && (now - last.Time >= last.To - last.From || last.Time > last.To + LongestWrong.TotalSeconds))
        {
            foreach (var feature in features) feature.Remember(store);
            store.Run($"update world_clock set leapt_from = {last.Time}, leapt_to = {now}");
        }
        store.Run($"update world_clock set time = {now}, behind_since = 0");
    }

    private void Doubt(Call call, Reading last, long now)
    {
        var wasAhead = now >= last.From;
        if (!wasAhead && (last.BehindSince == 0 || now < last.BehindSince)) call.Store.Run($"update world_clock set behind_since = {now}");
        if (!wasAhead && (last.BehindSince == 0 || now < last.BehindSince + LongestWrong.TotalSeconds)) return;
        foreach (var feature in features) feature.SetBack(call, TimeSpan.FromSeconds(last.Time - now));
        call.Store.Run($"update world_clock set time = {now}, leapt_from = {now}, leapt_to = {now}, behind_since = 0");
    }

    private static Reading Read(Store store)
    {
        var known = store.All($"select time, leapt_from, leapt_to, behind_since from world_clock", static row =>
            new Reading(row.GetInt64(0), row.GetInt64(1), row.GetInt64(2), row.GetInt64(3)));
        if (known is [var reading]) return reading;
        store.Run($"insert into world_clock (time) values (0)");
        return new Reading(0, 0, 0, 0);
    }

    private sealed record Reading(long Time, long From, long To, long BehindSince);
}
