using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Who has won how many red stars in a week, and the groups in which the players of a league meet. A group begins with the player's first star; who is in
/// it, and how far each one comes, follows from the date. After the end nothing moves, so the places that players saw are those that count.
/// </summary>
internal sealed class RedStarLeagues : Feature
{
    private const int Rivals = 29;

    /// <summary>So many red stars a won game brings, now that most levels have given theirs already.</summary>
    private const double StarsPerWin = 2;

    /// <summary>A booster doubles what is won.</summary>
    private const int MostForOne = 2;

    private const int BeyondTheIslands = -1;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table red_star (owner text, event text, bucket text not null, points integer not null, levels text not null, booster integer not null,
            version integer not null, primary key (owner, event)) without rowid
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        routes.Post("player/leaderboard/V2/{event}", Post);
        routes.Get("player/leaderboard/V2/{event}", GetOne);
        routes.Get("leaderboard/V2/{event}", GetGroup);
    }

    /// <summary>The stars of somebody else, whether he plays here or is one of the people of the islands.</summary>
    private static Reply GetOne(Call call)
    {
        var (id, now) = (call["playerId"], WorldClock.Now(call));
        if (FindWeek(call) is not { } week) return Nothing;
        if (Standing.Load(call, id, week) is { } player) return player.Describe(call, id == call.Caller);
        return People.Get(id) is { } person ? Describe(person, new Contest(week.Id, week.Start, week.End, StarsPerWin), now, "", 0) : Nothing;
    }

    /// <summary>The best first; empty before the first star.</summary>
    private static Reply GetGroup(Call call)
    {
        if (call.Caller == "" || call["playerId"] != call.Caller) return Reply.Refusal("auth failure", "", 403);
        if (FindWeek(call) is not { } week || Standing.Load(call, call.Caller, week) is not { } player) return new JsonArray();
        var places = player.Rivals.Select((one, place) => Describe(one, player.Contest, player.Now, player.Bucket, place + (place + 1 < player.Rank ? 1 : 2))).ToList();
        places.Insert(player.Rank - 1, player.Describe(call, false));
        return new JsonArray([.. places]);
    }

    /// <summary>The levels tell what was won: a post that comes twice pays once, and one that was lost is made good by the next.</summary>
    private static Reply Post(Call call)
    {
        if (call.Caller == "" || (string?)call.Body["playerId"] != call.Caller) return Reply.Refusal("auth failure", "", 403);
        if (FindWeek(call) is not { } week) return Reply.Refusal("not found", call["event"], 404);
        var player = Standing.Load(call, call.Caller, week);
        if (week.IsOn(WorldClock.Now(call)))
        {
            player ??= Standing.Begin(call, week, (string?)call.Body["leagueId"] ?? "");
            player.Take(call.Body);
            player.Save(call.Store);
        }
        if (player == null) return Reply.Refusal("not found", "the week is over", 404);
        var answer = player.Describe(call, true);
        answer["updated"] = (bool?)call.Body["resetEndOfWorldLevelData"] == true;
        return answer;
    }

    private static Reply Nothing => Reply.Text("null");

    private static Occasion? FindWeek(Call call) => EventCalendar.Find(call["event"]) is { Kind: RedStarWeek.KindName } week ? week : null;

    private static JsonObject Describe(Person person, Contest contest, DateTimeOffset now, string bucket, int rank) => new()
    {
        ["bucketId"] = bucket, ["playerId"] = person.Id, ["displayName"] = person.Name, ["picId"] = person.Portrait(now), ["rank"] = rank,
        ["eventPoints"] = person.Score(contest, now),
    };

    /// <summary>One player's week as it stands now.</summary>
    private sealed record Standing(string Owner, Occasion Week, DateTimeOffset Now, string Bucket)
    {
        private List<Person>? rivals;

        public long Points { get; private set; }
        public int Version { get; private set; }
        public long Booster { get; private set; }

        /// <summary>Three flags a level, by track.</summary>
        public JsonObject Levels { get; private init; } = [];

        public Contest Contest => new(Bucket, Week.Start, Week.End, StarsPerWin);

        public List<Person> Rivals => rivals ??= [.. People.Field(Contest, RedStarLeagues.Rivals, LeagueOf(Bucket[(Bucket.LastIndexOf('-') + 1)..]).UsualStars, RedStarWeek.FromLevel)
            .OrderByDescending(one => one.Score(Contest, Now))];

        /// <summary>Ties go to the player.</summary>
        public int Rank => 1 + Rivals.Count(one => one.Score(Contest, Now) > Points);

        public static Standing? Load(Call call, string owner, Occasion week) => call.Store.All(
            $"select bucket, points, levels, booster, version from red_star where owner = {owner} and event = {week.Id}",
            row => new Standing(owner, week, WorldClock.Now(call), row.GetString(0))
            {
                Points = row.GetInt64(1), Levels = JsonNode.Parse(row.GetString(2))!.AsObject(), Booster = row.GetInt64(3), Version = row.GetInt32(4),
            }).FirstOrDefault();

        public static Standing Begin(Call call, Occasion week, string leagueId) =>
            new(call.Caller, week, WorldClock.Now(call), $"{week.Id}-{Dice.Number(call.Caller + week.Id) % 10000}-{LeagueOf(leagueId).Id}");

        public void Take(JsonObject post)
        {
            if ((bool?)post["resetEndOfWorldLevelData"] == true) Levels.Remove($"{BeyondTheIslands}");
            var won = (post["levelData"] as JsonArray ?? []).Append(post["endOfWorldLevelData"]).OfType<JsonObject>().Sum(Add);
            Booster = Math.Max(Booster, (long?)post["redStarBoosterTimestamp"] ?? 0);
            // Who hasn't heard an answer tells of those stars again.
            Points += Math.Clamp((long?)post["pointsEarned"] ?? 0, won, Booster > 0 ? MostForOne * won : won);
            Version = Math.Max(Version, (int?)post["version"] ?? 0);
        }

        public void Save(Store store) => store.Run(
            $"insert or replace into red_star values ({Owner}, {Week.Id}, {Bucket}, {Points}, {Reply.Write(Levels)}, {Booster}, {Version})");

        /// <param name="withLevels">Only the player himself needs to know them.</param>
        public JsonObject Describe(Call call, bool withLevels)
        {
            var record = Players.Find(call.Store, Owner)?.Record;
            var answer = new JsonObject
            {
                ["bucketId"] = Bucket, ["playerId"] = Owner, ["displayName"] = (string?)record?["playerName"], ["picId"] = (string?)record?["picId"], ["rank"] = Rank,
                ["eventPoints"] = Points, ["redStarBoosterTimestamp"] = Booster, ["version"] = Version, ["clubMVPPlayerData"] = record?["clubMVPPlayerData"]?.DeepClone(),
            };
            if (!withLevels) return answer;
            answer["levelData"] = new JsonArray([.. Levels.Where(static one => one.Key != $"{BeyondTheIslands}").Select(static one => Track(one.Key, one.Value))]);
            if (Levels[$"{BeyondTheIslands}"] is { } beyond) answer["endOfWorldLevelData"] = Track($"{BeyondTheIslands}", beyond);
            return answer;
        }

        private static JsonObject Track(string id, JsonNode? flags) => new() { ["trackId"] = int.Parse(id), ["unlocked"] = flags?.DeepClone() };

        private static RedStarWeek.League LeagueOf(string id) => Array.Find(RedStarWeek.Leagues, one => one.Id == id) ?? RedStarWeek.Leagues[0];

        /// <summary>How many stars are new.</summary>
        private int Add(JsonObject track)
        {
            var id = $"{(int?)track["trackId"] ?? 0}";
            var known = (string?)Levels[id] ?? "";
            var all = LevelFlags.Union(known, (string?)track["unlocked"] ?? "");
            Levels[id] = all;
            return LevelFlags.Count(all) - LevelFlags.Count(known);
        }
    }
}
