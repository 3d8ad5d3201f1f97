using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Races of a hundred over a weekend. Who the rivals are is settled with the player's first question, and where they stand follows from the time. Nothing
/// moves after the end, so the places that players saw are those that are paid.
/// </summary>
internal sealed class RankedEvents : Feature
{
    private const int Rivals = 99;

    /// <summary>Who plays as well as most wins so many of the games.</summary>
    private const double UsualSkill = 0.62;

    /// <summary>The part of the race that everybody is measured by at least.</summary>
    private const double LeastShare = 0.5;

    private RewardRecords rewards = null!;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table ranked_event (owner text, event text, total real not null, score integer not null, paid_rank integer not null,
            primary key (owner, event)) without rowid
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        rewards = new RewardRecords(backend.Options.TablesFolder);
        routes.Get("ranked_events/rank", call => ForOwner(call, call["tuid"], call["eventId"], Describe));
        routes.Get("ranked_events/rankings", call => ForOwner(call, call["tuid"], call["eventId"], List));
        routes.Post("ranked_events/log_score", call => ForOwner(call, Text(call, "tuid"), Text(call, "eventId"), Keep));
        routes.Post("ranked_events/claim_reward", call => ForOwner(call, Text(call, "tuid"), Text(call, "eventId"), Claim));
    }

    private static string Text(Call call, string member) => (string?)call.Body[member] ?? "";

    private static Reply ForOwner(Call call, string owner, string eventId, Func<Call, Race, JsonObject> answer)
    {
        if (call.Caller == "" || owner != call.Caller) return Error("auth failure");
        if (EventCalendar.Find(eventId) is not { Kind: Ranked.KindName } occasion) return Error("no_event");
        var race = Race.Load(call, owner, occasion);
        return race == null ? Error("no_record") : answer(call, race);
    }

    private static JsonObject Error(string error) => new() { ["error"] = error };

    private static JsonObject Describe(Call call, Race race) => DescribePlayer(call, race, race.Rank);

    private static JsonObject DescribePlayer(Call call, Race race, int rank)
    {
        var record = Players.Find(call.Store, race.Owner)?.Record;
        return Entry(race.Owner, (string?)record?["playerName"] ?? "", (string?)record?["picId"] ?? "", (string?)record?["facebookId"] ?? "", race.Score, rank);
    }

    private static JsonObject List(Call call, Race race)
    {
        var places = race.Standings.Select((one, place) => Entry(one.Person.Id, one.Person.Name, one.Person.Portrait(race.Now), "", one.Score, place + (place + 1 < race.Rank ? 1 : 2)))
            .ToList();
        places.Insert(race.Rank - 1, DescribePlayer(call, race, race.Rank));
        return new JsonObject { ["rankings"] = new JsonArray([.. places]) };
    }

    private static JsonObject Entry(string id, string name, string portrait, string facebookId, int score, int rank) => new()
    {
        ["playerId"] = id, ["fbId"] = facebookId, ["picId"] = portrait, ["displayName"] = name, ["error"] = "", ["score"] = score, ["rank"] = rank,
    };

    /// <summary>Posts may overtake each other on their way, so the highest counts.</summary>
    private static JsonObject Keep(Call call, Race race)
    {
        if (!race.Occasion.IsOn(race.Now)) return Error("ended");
        race.Score = Math.Max(race.Score, (int?)call.Body["score"] ?? 0);
        call.Store.Run($"update ranked_event set score = {race.Score} where owner = {race.Owner} and event = {race.Occasion.Id}");
        return Describe(call, race);
    }

    /// <summary>The place alone says what is paid; what the game names as its reward is not asked.</summary>
    private JsonObject Claim(Call call, Race race)
    {
        if (race.Now < race.Occasion.End) return Error("not_ended");
        if (race.Score == 0) return Error("no_record");
        // The game asks again when the answer was lost, and may show what was paid.
        var rank = race.PaidRank > 0 ? race.PaidRank : race.Rank;
        if (race.PaidRank == 0 && (bool?)call.Body["checkingNotClaiming"] != true)
        {
            rewards.Pay(call, race.Owner, new JsonObject { [Ranked.RewardFor(rank)] = 1 });
            call.Store.Run($"update ranked_event set paid_rank = {rank} where owner = {race.Owner} and event = {race.Occasion.Id}");
        }
        return new JsonObject { ["canClaim"] = true, ["finalRank"] = rank, ["error"] = "", ["eventId"] = race.Occasion.Id };
    }

    /// <summary>One player's race as it stands now.</summary>
    private sealed record Race(string Owner, Occasion Occasion, DateTimeOffset Now, double Total, int PaidRank)
    {
        private readonly Contest contest = Ranked.ContestOf(Occasion, Owner);

        private List<(Person Person, int Score)>? standings;

        public int Score { get; set; }

        /// <summary>The rivals, the best first.</summary>
        public List<(Person Person, int Score)> Standings =>
            standings ??= [.. People.Field(contest, Rivals, Total, Ranked.FromLevel).Select(one => (one, one.Score(contest, Now))).OrderByDescending(static one => one.Item2)];

        /// <summary>Ties go to the player.</summary>
        public int Rank => 1 + Standings.Count(one => one.Score > Score);

        /// <summary>The first question while it runs settles the field; afterwards there is none for who never asked.</summary>
        public static Race? Load(Call call, string owner, Occasion occasion)
        {
            var now = WorldClock.Now(call);
            if (Read() is { } known) return known;
            if (!occasion.IsOn(now)) return null;
            // Who comes late finds those who have run for a while.
            var days = Math.Max((occasion.End - now).TotalDays, (occasion.End - occasion.Start).TotalDays * LeastShare);
            var total = PlayerPace.Of(call, owner) * days * UsualSkill * Ranked.ContestOf(occasion, owner).PerWin;
            call.Store.Run($"insert into ranked_event values ({owner}, {occasion.Id}, {total}, 0, 0)");
            return Read();

            Race? Read() => call.Store.All($"select total, score, paid_rank from ranked_event where owner = {owner} and event = {occasion.Id}",
                row => new Race(owner, occasion, now, row.GetDouble(0), row.GetInt32(2)) { Score = row.GetInt32(1) }).FirstOrDefault();
        }
    }
}
