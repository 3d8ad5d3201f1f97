using System.Text.Json;
using System.Text.Json.Nodes;
using Server;

namespace Studio.Levels;

/// <summary>Whom an event of the calendar is for and what it pays, as its rows tell the game.</summary>
internal sealed class EventPrizes
{
    /// <summary>Where a player of each kind ends up among a hundred.</summary>
    private static readonly int[] Places = [12, 30, 60];

    private readonly Happening happening;
    private readonly int lowest;
    private readonly int highest;
    private readonly string[] rewards;

    public EventPrizes(Happening happening, Occasion occasion, int day)
    {
        (this.happening, Day) = (happening, day);
        var changes = new JsonArray();
        var sheet = new Sheet(changes);
        happening.Tell(occasion, sheet);
        var told = Values(sheet.Rows).Concat(Values(changes)).ToArray();
        lowest = happening is ClubSeason ? LorvaneGlobals.Inst!.clubseasonalEventConfigDB!.generalConfigs[0].minLevel : Number("minLevel", "minLevelReq");
        highest = Number("maxLevel") is > 0 and var level ? level : int.MaxValue;
        Entry = Number("entryCostPerLevel");
        var tables = RewardsByName();
        rewards = [.. told.Where(static one => one.Value.GetValueKind() == JsonValueKind.String).Select(static one => (string)one.Value!)
            .SelectMany(text => tables.Contains(text) ? tables[text] : RewardCfgDB.Inst.RewardIdExists(text) || RewardCfgDB.Inst.RewardIdExists("rw_" + text) || RewardCfgDB.IsPrizeMatchReward(text) ? [text] : [])];

        int Number(params string[] names) => told.Where(one => names.Contains(one.Name)).Select(static one => (int)one.Value!).DefaultIfEmpty().Max();
    }

    /// <summary>On which it ends, counted from 0.</summary>
    public int Day { get; }

    /// <summary>What a game at its own table costs, if it has one.</summary>
    public int Entry { get; }

    public IReadOnlyList<string> Rewards => rewards;

    public bool IsFor(int level) => rewards.Length > 0 && level >= Math.Max(lowest, GoalDataDB.Inst!.featureLevelRequirement) && level <= highest;

    /// <summary>All of its prizes, unless only one can be had.</summary>
    public string[] For(PlayerKind kind) => happening switch
    {
        Choice => [rewards[Chance.Range(0, rewards.Length)]],
        Ranked => [Ranked.RewardFor(Places[(int)kind])],
        _ => rewards,
    };

    public override string ToString() => $"{happening.Kind}, levels {lowest} to {highest}: {string.Join(", ", rewards)}";

    /// <summary>Some events name guests, tiers, tracks or milestones, whose rewards stand in the game's own tables.</summary>
    private static ILookup<string, string> RewardsByName()
    {
        var tables = LorvaneGlobals.Inst!;
        return tables.mokuBarConfig!.customerConfig.Select(static guest => (guest.customerId, guest.rewardId))
            .Concat(tables.dadideZevuzCfg!.dadideZevuzRewardsConfig.Select(static tier => (tier.rewardConfigId, tier.rewardId_1)))
            .Concat(tables.vidoruvurevConfigDb!.levelConfigs.Select(static level => (level.levelGroupId, level.rewardId)))
            .Concat(tables.EndOfWorldCfg!.milestoneConfigs.Select(static milestone => (milestone.id, milestone.rewardId)))
            .Where(static one => !string.IsNullOrEmpty(one.Item2)).ToLookup(static one => one.Item1, static one => one.Item2!);
    }

    private static IEnumerable<(string Name, JsonValue Value)> Values(JsonNode? node, string name = "") => node switch
    {
        JsonObject record => record.SelectMany(static member => Values(member.Value, member.Key)),
        JsonArray list => list.SelectMany(one => Values(one, name)),
        JsonValue value => [(name, value)],
        _ => [],
    };
}
