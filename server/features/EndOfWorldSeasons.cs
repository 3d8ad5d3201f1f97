using System.Text.Json.Nodes;

namespace Server;

/// <summary>How far the players come behind the last island, and who came furthest. Each player has the same rivals through a whole season.</summary>
internal sealed class EndOfWorldSeasons : Feature
{
    private const int Rivals = 49;

    /// <summary>Who plays as well as most wins so many of the games.</summary>
    private const double UsualSkill = 0.62;

    public override IReadOnlyList<string> Schema =>
    [
        "create table end_of_world (owner text, season text, total real not null, progress integer not null, primary key (owner, season)) without rowid",
        "create table end_of_world_rival (id text primary key) without rowid",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        routes.Get("end_of_world/season_winner/get_winner", GetWinner);
        routes.Post("end_of_world/season_winner/update_progress", UpdateProgress);
    }

    private static Reply GetWinner(Call call)
    {
        if (FindSeason(call["eventId"]) is not { } season || WorldClock.Now(call) < season.End) return Error("no_winner");
        // Who wasn't there then keeps the winner of whom he heard first.
        call.Store.Run($"insert or ignore into end_of_world values ({call.Caller}, {season.Id}, {UsualTotal(call, season, season.Start)}, 0)");
        var (total, progress) = call.Store.All($"select total, progress from end_of_world where owner = {call.Caller} and season = {season.Id}",
            static row => (row.GetDouble(0), row.GetInt32(1))).Single();
        var contest = new Contest(season.Id, season.Start, season.End);
        var best = People.Field(contest, Rivals, total)[0];
        var bestScore = best.Score(contest, season.End);
        var isPlayerBest = progress >= bestScore;
        return new JsonObject
        {
            ["error"] = "", ["winnerTuid"] = isPlayerBest ? call.Caller : best.Id, ["winnerProgress"] = isPlayerBest ? progress : bestScore,
        };
    }

    /// <summary>Posts may overtake each other on their way, so the highest counts.</summary>
    private static Reply UpdateProgress(Call call)
    {
        if (call.Caller == "" || (string?)call.Body["tuid"] != call.Caller) return Error("auth failure");
        var now = WorldClock.Now(call);
        if (FindSeason((string?)call.Body["eventId"] ?? "") is not { } season || !season.IsOn(now)) return Error("no_season");
        call.Store.Run($"""
            insert into end_of_world values ({call.Caller}, {season.Id}, {UsualTotal(call, season, now)}, {(int?)call.Body["progress"] ?? 0})
            on conflict do update set progress = max(progress, excluded.progress)
            """);
        return Error("");
    }

    /// <summary>Who competes with the player through a season, the best first. Its winner and its board know the same people.</summary>
    internal static IReadOnlyList<Person> FindRivals(Call call, Occasion season, out Contest contest)
    {
        contest = new Contest(season.Id, season.Start, season.End);
        call.Store.Run($"insert or ignore into end_of_world values ({call.Caller}, {season.Id}, {UsualTotal(call, season, WorldClock.Now(call))}, 0)");
        var total = call.Store.All($"select total from end_of_world where owner = {call.Caller} and season = {season.Id}", static row => row.GetDouble(0)).Single();
        var rivals = People.Field(contest, Rivals, total);
        foreach (var one in rivals) call.Store.Run($"insert or ignore into end_of_world_rival values ({one.Id})");
        return rivals;
    }

    /// <summary>Whoever has been met behind the last island has won them all, and stays there.</summary>
    internal static bool HasMet(Store store, Person person) => store.One<long>($"select 1 from end_of_world_rival where id = {person.Id}") == 1;

    internal static Occasion? FindSeason(string id) => EventCalendar.Find(id) is { Kind: WorldSeason.KindName } season ? season : null;

    /// <summary>What the player usually wins in the time that is left.</summary>
    private static double UsualTotal(Call call, Occasion season, DateTimeOffset from) =>
        PlayerPace.Of(call, call.Caller) * UsualSkill * (season.End - from).TotalDays;

    private static JsonObject Error(string error) => new() { ["error"] = error };
}
