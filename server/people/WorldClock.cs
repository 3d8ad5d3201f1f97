namespace Server;

/// <summary>
/// The time by which other people live. It doesn't run back: when a clock is set back, they stand still. Only one that was more than a week ahead was
/// wrong, and nobody waits for it.
/// </summary>
internal sealed class WorldClock : Feature
{
    private static readonly TimeSpan MostAhead = TimeSpan.FromDays(7);

    public override IReadOnlyList<string> Schema => ["create table world_clock (time integer not null)"];

    public override void Map(Routes routes, Backend backend)
    {
    }

    public static DateTimeOffset Now(Call call)
    {
        var latest = call.Store.One<long>($"select time from world_clock");
        var now = call.Now.ToUnixTimeSeconds();
        if (now <= latest && latest <= now + MostAhead.TotalSeconds) return DateTimeOffset.FromUnixTimeSeconds(latest);
        if (call.Store.Run($"update world_clock set time = {now}") == 0) call.Store.Run($"insert into world_clock values ({now})");
        // Later in the same second nobody hears of an earlier time.
        return DateTimeOffset.FromUnixTimeSeconds(now);
    }
}
