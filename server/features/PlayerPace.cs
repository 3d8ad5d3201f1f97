using System.Text.Json.Nodes;

namespace Server;

/// <summary>How much a player plays, so that others who play alike can be found.</summary>
internal sealed class PlayerPace : Feature
{
    private const int Days = 14;
    private const int LeastGames = 6;

    public override IReadOnlyList<string> Schema =>
    [
        "create table player_pace (owner text, day integer, games integer not null, primary key (owner, day)) without rowid",
    ];

    public override void Map(Routes routes, Backend backend)
    {
    }

    /// <summary>Each save of a player tells the games since the last one.</summary>
    public static void Count(Call call, string owner, int games)
    {
        if (games <= 0) return;
        call.Store.Run($"insert into player_pace values ({owner}, {Day(call.Now)}, {games}) on conflict do update set games = games + {games}");
        call.Store.Run($"delete from player_pace where owner = {owner} and day < {Day(call.Now) - Days}");
    }

    /// <summary>Games on a usual day of the last two weeks, or since the first game.</summary>
    public static int Of(Call call, string owner)
    {
        var days = call.Store.All($"select day, games from player_pace where owner = {owner} and day < {Day(call.Now)} order by day",
            static row => (Day: row.GetInt64(0), Games: row.GetInt32(1)));
        if (days.Count == 0) return LeastGames;
        var known = (int)Math.Clamp(Day(call.Now) - days[0].Day, days.Count, Math.Max(days.Count, Days));
        var sorted = days.Select(static one => one.Games).Concat(Enumerable.Repeat(0, known - days.Count)).Order().ToList();
        return Math.Max(LeastGames, sorted[known / 2]);
    }

    private static long Day(DateTimeOffset time) => time.ToUnixTimeSeconds() / 86400;
}
