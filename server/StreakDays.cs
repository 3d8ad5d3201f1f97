using System.Text.Json.Nodes;

namespace Server;

/// <summary>What each day of a streak pays, by the game's own table. After the last day of the table all begins anew.</summary>
internal sealed class StreakDays(string? tables)
{
    private readonly Lazy<Table> table = new(() => Read(tables));

    public string RewardOf(int day) =>
        Milestone(day) ?? table.Value.Fixed.GetValueOrDefault(Place(day)) ?? table.Value.Usual[(Place(day) - 1) % table.Value.Usual.Length];

    public int MilestoneAfter(int day) => Enumerable.Range(day + 1, table.Value.Length).First(later => Milestone(later) != null);

    public JsonNode Describe(int day) => new JsonObject { ["day"] = day, ["rewardId"] = RewardOf(day), ["isMilestone"] = Milestone(day) != null };

    private string? Milestone(int day) => table.Value.Milestones.GetValueOrDefault(Place(day));

    private int Place(int day) => (day - 1) % table.Value.Length + 1;

    private static Table Read(string? tables)
    {
        var all = ConfigurationFiles.ReadTable(tables, "loginStreakCfg");
        return new([.. ByDay("cyclingRewards").OrderBy(static one => one.Key).Select(static one => one.Value)], ByDay("fixedRewards"), ByDay("milestoneRewards"),
            (int)all["maxFixedRewardDay"]!);

        Dictionary<int, string> ByDay(string list) =>
            all[list]!.AsArray().ToDictionary(static one => (int)one!["day"]!, static one => (string)one!["rewardId"]!);
    }

    private sealed record Table(string[] Usual, Dictionary<int, string> Fixed, Dictionary<int, string> Milestones, int Length);
}
