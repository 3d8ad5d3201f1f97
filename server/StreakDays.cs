using System.Text.Json.Nodes;

namespace Server;

/// <summary>What each day of a streak pays, by the game's own table. After the last day of the table all begins anew.</summary>
internal sealed class StreakDays(string? tables)
{
    private readonly Lazy<(string[] Usual, Dictionary<int, string> Milestones, int Length)> table = new(() => Read(tables));

    public string RewardOf(int day) => Milestone(day) ?? table.Value.Usual[(Place(day) - 1) % table.Value.Usual.Length];

    public int MilestoneAfter(int day) => Enumerable.Range(day + 1, table.Value.Length).First(later => Milestone(later) != null);

    public JsonNode Describe(int day) => new JsonObject { ["day"] = day, ["rewardId"] = RewardOf(day), ["isMilestone"] = Milestone(day) != null };

    private string? Milestone(int day) => table.Value.Milestones.GetValueOrDefault(Place(day));

    private int Place(int day) => (day - 1) % table.Value.Length + 1;

    private static (string[], Dictionary<int, string>, int) Read(string? tables)
    {
        var all = ConfigurationFiles.ReadTable(tables, "loginStreakCfg");
        return ([.. all["cyclingRewards"]!.AsArray().OrderBy(static one => (int)one!["day"]!).Select(static one => (string)one!["rewardId"]!)],
            all["milestoneRewards"]!.AsArray().ToDictionary(static one => (int)one!["day"]!, static one => (string)one!["rewardId"]!),
            (int)all["maxFixedRewardDay"]!);
    }
}
