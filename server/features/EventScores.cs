using System.Text.Json.Nodes;

namespace Server;

/// <summary>For a player's profile: what he has brought to his clubs in the last event of each kind, in the best one, and in all together.</summary>
internal sealed class EventScores : Feature
{
    /// <summary>How many of the invented people take part.</summary>
    private const double Taking = 0.7;

    /// <summary>In the order of their numbers in the answer, with what invented people's games bring: shovels, points, points and tributes.</summary>
    private static readonly (Happening Events, int MostGames, double PerGame)[] Kinds =
        [(new GoldDigging(), 8, 2), (new BoatRace(), RaceTrack.Days * RaceTrack.PlaysADay, 7), (new ClubSeason(), 300, 2), (new PerkWeek(), 300, 0.16)];

    /// <summary>All clubs begin with it.</summary>
    private static readonly Week First = new(new DateTime(2025, 1, 6));

    public override IReadOnlyList<string> Schema =>
        ["create table event_score (who text, event text, score integer not null, primary key (who, event)) without rowid"];

    public override void Map(Routes routes, Backend backend) => routes.Get("player_profile/event_stats", call => new JsonObject { ["stats"] = Tell(call, call["tuid"]) });

    /// <param name="score">All that he has brought to this event by now.</param>
    public static void Keep(Store store, string who, string id, long score) => store.Run($"""
        insert into event_score values ({who}, {id}, {score}) on conflict do update set score = max(score, excluded.score)
        """);

    private static JsonArray Tell(Call call, string who)
    {
        var counted = call.Store.All($"select event, score from event_score where who = {who}", static row => (Id: row.GetString(0), Score: row.GetInt32(1)))
            .ToDictionary(static one => one.Id, static one => one.Score);
        var person = People.Get(who);
        var stats = new JsonArray();
        for (var type = 0; type < Kinds.Length; type++)
        {
            var scores = new List<int>();
            var last = 0;
            for (var week = First; week.At(DayOfWeek.Monday) <= call.Now; week = week.After(1))
                foreach (var one in Kinds[type].Events.In(week))
                {
                    var score = person != null ? ScoreOf(person, type, one, call.Now) : counted.GetValueOrDefault(one.Id);
                    if (score <= 0) continue;
                    scores.Add(score);
                    if (one.End <= call.Now) last = score;
                }
            if (scores.Count > 0)
                stats.Add((JsonNode)new JsonObject
                {
                    ["type"] = type, ["mostRecentlyCompleted"] = last, ["lifeTime"] = scores.Sum(), ["singleEventHighScore"] = scores.Max(),
                });
        }
        return stats;
    }

    /// <summary>Nearly all play as often as they may in the short events, but not equally well.</summary>
    private static double Luck(Person person, Occasion one) =>
        0.3 + 0.4 * person.Trait("luck") + 0.3 * Dice.Roll(one.Kind + " luck", person.Number, one.Start.ToUnixTimeSeconds());

    private static int ScoreOf(Person person, int type, Occasion one, DateTimeOffset now)
    {
        var (_, most, perGame) = Kinds[type];
        return one.Start >= now || Dice.Roll(one.Kind, person.Number, one.Start.ToUnixTimeSeconds()) >= Taking ? 0
            : (int)(Math.Min(most, person.Games(one.Start, one.End < now ? one.End : now)) * perGame * Luck(person, one));
    }
}
