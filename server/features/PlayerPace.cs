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

    /// <summary>Among all that the game reports, each game tells once what cards it left.</summary>
    public static void Hear(Call call, JsonObject told)
    {
        if (call.Caller == "" || (string?)told["event_name"] != "cards_left" || (string?)told["action"] != "game_end") return;
        call.Store.Run($"insert into player_pace values ({call.Caller}, {Day(call.Now)}, 1) on conflict do update set games = games + 1");
        call.Store.Run($"delete from player_pace where owner = {call.Caller} and day < {Day(call.Now) - Days}");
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
