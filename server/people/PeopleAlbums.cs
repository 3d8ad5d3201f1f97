using System.Text.Json.Nodes;

namespace Server;

/// <summary>The portraits that other people have won: the easy ones first, more with the years, and always the one that they wear.</summary>
internal sealed class PeopleAlbums(string? tables)
{
    public const string Document = "CollectionSyncNamespace";

    private const double YearsToFill = 6;

    private static readonly DateTimeOffset Opened = new(2024, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>The lists of the game's table, and its records of what stands in them.</summary>
    private static readonly (string List, string Record)[] Kinds =
    [
        ("basicProgressGoals", "PCBasicProgressSyncData"), ("conditionalGoals", "PCConditionalGoalSyncData"), ("daysInARowGoals", "PCDaysInARowSyncData"),
        ("completeLevelsGoals", "PCCompleteLevelsSyncData"), ("allStarGoals", "GoalAllStarSyncData"),
        ("specialEventGoals", "PCSpecialEventGoalSyncData"), ("clubGoals", "PCClubSyncData"), ("chestGoals", "PCChestSyncData"),
    ];

    private readonly Lazy<Dictionary<string, Goal[]>> collections = new(() => Read(tables));

    public JsonObject Of(Person person, DateTimeOffset now)
    {
        var won = new JsonObject();
        foreach (var (id, goals) in collections.Value)
        {
            var found = Array.FindAll(goals, goal => HasWon(person, goal, now));
            foreach (var goal in found) won[goal.Id] = Complete(goal.Id, goal.Record);
            if (found.Length == goals.Length) won[id] = Complete(id, "CompositeGoalSyncData");
        }
        return new JsonObject { ["collectionGoals"] = won };
    }

    private static bool HasWon(Person person, Goal goal, DateTimeOffset now)
    {
        if (goal.Island > (person.Level - 1) / Islands.LevelsOfEach) return false;
        if (goal is { IsGold: true, Island: > 0 }) return person.HasAllStarsOf(goal.Island);
        if (!goal.IsGold && (goal.Island > 0 || goal.Portrait == person.Portrait(now))) return true;
        var zeal = (person.Level / (double)Islands.LastLevel + person.Trait("collector") + (now - Opened).TotalDays / 365 / YearsToFill) / 3;
        return zeal > goal.Effort + Dice.Between(-0.15, 0.15, goal.Id, person.Number);
    }

    private static JsonObject Complete(string id, string record) =>
        Wrap(record, new JsonObject { ["id"] = id, ["isComplete"] = Wrap("SyncBoolData", true) });

    private static JsonObject Wrap(string kind, JsonNode data) => new() { ["_t_"] = kind, ["_v_"] = new JsonObject { ["data"] = data } };

    private static Dictionary<string, Goal[]> Read(string? tables)
    {
        if (tables == null) return [];
        var table = ConfigurationFiles.ReadTable(tables, "collectionDb");
        var goals = Kinds.SelectMany(kind => table[kind.List]!.AsArray().Select(row => (kind.Record, Row: row!))).ToDictionary(static one => (string)one.Row["id"]!);
        return table["compositeGoals"]!.AsArray().ToDictionary(static one => (string)one!["id"]!, one =>
        {
            var members = one!["goalIds"]!.AsArray();
            return members.Select((id, place) => Describe(goals[(string)id!], (place + 1.0) / members.Count)).ToArray();
        });
    }

    /// <summary>Gold is for the keenest.</summary>
    private static Goal Describe((string Record, JsonNode Row) goal, double effort)
    {
        var isGold = (bool?)goal.Row["goldVersion"] == true;
        var island = (int?)goal.Row["islandId"] ?? 0;
        if (island > 0) island += Islands.Worlds.Single(world => world.Track == ((int?)goal.Row["trackId"] ?? 0)).Before / Islands.LevelsOfEach;
        return new Goal((string)goal.Row["id"]!, goal.Record, (string)goal.Row["imageId"]!, island, isGold, isGold ? (1 + effort) / 2 : effort);
    }

    /// <param name="Island">0 for those that are won anywhere.</param>
    /// <param name="Effort">From 0 to 1.</param>
    private sealed record Goal(string Id, string Record, string Portrait, int Island, bool IsGold, double Effort);
}
