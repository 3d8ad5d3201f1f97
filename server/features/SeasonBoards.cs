/*
 * Ranks a player against computed rivals for a season and pays the place once it is over.
 * ForSeason admits requests only for the caller and a known season, so the methods behind it work
 * with call.Caller. Add stores points, Stand turns them into a place, and Describe and List show
 * it. After the end ListUnpaid names a season to the game, and Claim pays for it and notes that in
 * season_paid. Only points and payments are stored; the place is worked out anew each time.
 */
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The board of a season behind the last island. Points come in entries that may come twice, and count once. Nothing moves after the end, so the place
/// that the player saw is the one that is paid.
/// </summary>
internal sealed class SeasonBoards : Feature
{
    private const string Board = "zudizazs_player";

    /// <summary>One game can't bring more.</summary>
    private const int MostAtOnce = 5;

    private RewardRecords rewards = null!;
    /// <summary>
    /// Both ends of a range belong to it. The order of the table is kept, because Claim falls back
    /// on the last entry.
    /// </summary>
    private Lazy<List<(int First, int Last, string Reward)>> prizes = null!;

    /// <summary>
    /// The keys do the counting once: a guid can bring points one time for an owner and season, and
    /// a row in season_paid by its mere presence means that the player was paid.
    /// </summary>
    public override IReadOnlyList<string> Schema =>
    [
        "create table season_points (guid text, owner text, season text, points integer not null, primary key (owner, season, guid)) without rowid",
        "create table season_paid (owner text, season text, primary key (owner, season)) without rowid",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        rewards = new RewardRecords(backend.Options.TablesFolder);
        prizes = new(() => [.. ConfigurationFiles.ReadTable(backend.Options.TablesFolder!, "genericLeaderboardConfigDB")["rankRewardConfigs"]!.AsArray()
            .Where(static one => (string?)one!["leaderboardId"] == Board).Select(static one => ((int)one!["minRank"]!, (int)one["maxRank"]!, (string)one["rewardId"]!))]);
        routes.Get("generic_leaderboard/player/rank", call => ForSeason(call, call["tuid"], call["eventId"], Describe));
        routes.Get("generic_leaderboard/player/ranks", call => ForSeason(call, call["tuid"], call["eventId"], List));
        routes.Get("generic_leaderboard/player/recent_unrewarded_leaderboards", ListUnpaid);
        routes.Post("generic_leaderboard/player/add_score", call => ForSeason(call, Text(call, "tuid"), Text(call, "eventId"), Add));
        routes.Post("generic_leaderboard/player/claim_reward", call => ForSeason(call, Text(call, "tuid"), Text(call, "eventId"), Claim));
    }

    private static string Text(Call call, string member) => (string?)call.Body[member] ?? "";

    /// <summary>
    /// The player is checked before the season, so a stranger gets 403 whether or not the season
    /// exists.
    /// </summary>
    private static Reply ForSeason(Call call, string owner, string eventId, Func<Call, Occasion, JsonObject> answer) =>
        call.Caller == "" || owner != call.Caller ? Reply.Refusal("auth failure", "", 403)
        : EndOfWorldSeasons.FindSeason(eventId) is not { } season ? Reply.Refusal("not found", eventId, 404)
        : answer(call, season);

    /// <summary>
    /// The sum over no rows is null in SQL, which coalesce turns into 0. The query yields exactly
    /// one row even for a player without entries.
    /// </summary>
    private static int PointsOf(Call call, Occasion season) =>
        call.Store.All($"select coalesce(sum(points), 0) from season_points where owner = {call.Caller} and season = {season.Id}", static row => row.GetInt32(0)).Single();

    private static bool IsPaid(Call call, string season) =>
        call.Store.All($"select 1 from season_paid where owner = {call.Caller} and season = {season}", static _ => true).Any();

    /// <summary>The rivals as they stand now, the best first, and the player's place among them. Ties go to the player.</summary>
    private static (List<(Person Person, int Score)> Rivals, int Points, int Rank) Stand(Call call, Occasion season)
    {
        var (now, points) = (WorldClock.Now(call), PointsOf(call, season));
        var rivals = EndOfWorldSeasons.FindRivals(call, season, out var contest).Select(one => (one, Score: one.Score(contest, now)))
            .OrderByDescending(static one => one.Score).ToList();
        // Only rivals with more points stand before the player. With rivals at 30, 20, 20 and 10,
        // a player with 20 points is second.
        return (rivals, points, 1 + rivals.Count(one => one.Score > points));
    }

    private static JsonObject Describe(Call call, Occasion season)
    {
        var (_, points, rank) = Stand(call, season);
        return new JsonObject { ["rank"] = rank, ["score"] = points, ["league"] = 0, ["bucket"] = 0 };
    }

    private static JsonObject List(Call call, Occasion season)
    {
        var (rivals, points, rank) = Stand(call, season);
        var record = Players.Find(call.Store, call.Caller)?.Record;
        // Rivals before the player keep their place, and the others move down by one to leave
        // room. In the example with 30, 20, 20 and 10 and the player second, they get 1, 3, 4 and
        // 5.
        var places = rivals.Select((one, place) =>
            Entry(season, one.Person.Id, one.Person.Name, one.Person.Portrait(WorldClock.Now(call)), one.Score, place + (place + 1 < rank ? 1 : 2))).ToList();
        // The rank counts from one and the list from zero. The rank is at most one more than the
        // number of rivals, so the last place is still a valid spot to insert at.
        places.Insert(rank - 1, Entry(season, call.Caller, (string?)record?["playerName"] ?? "", (string?)record?["picId"] ?? "", points, rank));
        return new JsonObject { ["error"] = "", ["rankings"] = new JsonArray([.. places]) };
    }

    private static JsonObject Entry(Occasion season, string id, string name, string portrait, int score, int rank) => new()
    {
        ["tuid"] = id, ["leaderboardId"] = Board, ["eventId"] = season.Id, ["fbId"] = "", ["picId"] = portrait, ["displayName"] = name, ["leagueNum"] = 0,
        ["bucketNum"] = 0, ["score"] = score, ["rank"] = rank,
    };

    /// <summary>What comes too late is taken as well, so that the game stops sending it, but doesn't count.</summary>
    private static JsonObject Add(Call call, Occasion season)
    {
        var taken = new JsonArray();
        var isOn = season.IsOn(WorldClock.Now(call));
        foreach (var entry in call.Body["scoreEntries"]?.AsArray().OfType<JsonObject>() ?? [])
        {
            var id = (string?)entry["guid"] ?? "";
            // A guid seen before is ignored, even with another score. Points are held between 0
            // and MostAtOnce: 9 counts as 5, and -2 or a missing score as 0.
            if (isOn)
                call.Store.Run($"insert or ignore into season_points values ({id}, {call.Caller}, {season.Id}, {Math.Clamp((int?)entry["score"] ?? 0, 0, MostAtOnce)})");
            // Reported also for repeated entries, since the game needs to hear that these are
            // settled too.
            taken.Add(id);
        }
        // Worked out after the loop, so the rank includes the points just added.
        return new JsonObject { ["rank"] = Stand(call, season).Rank, ["processedGuids"] = taken };
    }

    /// <summary>The latest season that is over and has still to pay the player.</summary>
    private static Reply ListUnpaid(Call call)
    {
        // Seasons without points are left out, as Claim would answer "no_score" for them. Those
        // that FindSeason no longer knows fall away through OfType. The test of the end agrees
        // with the one in Claim, so a season listed here has ended for it too.
        var seasons = call.Store.All($"select distinct season from season_points where owner = {call.Caller} and points > 0", static row => row.GetString(0))
            .Select(EndOfWorldSeasons.FindSeason).OfType<Occasion>().Where(season => season.End <= WorldClock.Now(call) && !IsPaid(call, season.Id));
        // Only one is named at a time. Once it is paid, the next older one takes its place in the
        // following answer.
        return new JsonObject
        {
            ["unrewardedLeaderboards"] = new JsonArray([.. seasons.OrderByDescending(static season => season.End).Take(1).Select(static season =>
                new JsonObject { ["leaderboardId"] = Board, ["eventId"] = season.Id, ["themeId"] = WorldSeason.BoardId })]),
        };
    }

    /// <summary>The place alone says what is paid; what the game names as its reward is not asked.</summary>
    private JsonObject Claim(Call call, Occasion season)
    {
        // Until the end the place can still change, so nothing is paid before it.
        if (season.End > WorldClock.Now(call)) return Error("not_ended");
        // The answer was lost, and the game asks once more.
        if (IsPaid(call, season.Id)) return Error("");
        var (_, points, rank) = Stand(call, season);
        if (points == 0) return Error("no_score");
        // If no range holds the rank, Find returns an empty tuple whose Reward is null, and the
        // last prize is paid: with ranges 1 to 1 and 2 to 10, rank 14 gets that of 2 to 10.
        rewards.Pay(call, call.Caller, new JsonObject { [prizes.Value.Find(one => one.First <= rank && rank <= one.Last).Reward ?? prizes.Value[^1].Reward] = 1 });
        // This row is what makes IsPaid stop a second payment, so it must be written whenever
        // rewards were paid.
        call.Store.Run($"insert into season_paid values ({call.Caller}, {season.Id})");
        return Error("");
    }

    /// <summary>
    /// An empty text is the answer for success, used both for a payment and for a claim that was
    /// already paid.
    /// </summary>
    private static JsonObject Error(string error) => new() { ["error"] = error };
}
