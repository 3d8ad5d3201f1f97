/// <summary>What each reward id stands for. Of equal ids the last one holds, and a plain reward goes before all others.</summary>
public class RewardCfgDB : ValidatedScriptableObject
{
    /// <summary>Definitions that lead back to themselves end here.</summary>
    private const int MostLevels = 16;

    public List<RewardBaseCfg> rewardBases = [];
    public List<RewardQuantityCfg> rewardQuantities = [];
    public List<RewardCollectionCfg> rewardCollections = [];
    public List<RewardRandomCfg> rewardRandoms = [];
    public List<RewardTimelockCfg> rewardTimelocks = [];
    public bool singleItemRewardDescriptionEnabled;

    /// <summary>Stands in until the game's own table is there.</summary>
    private static readonly RewardCfgDB Nothing = new();

    /// <summary>
    /// How many definitions are being followed right now. Descend raises it before a step and
    /// lowers it after, so it is back at zero once the outermost call ends.
    /// </summary>
    private int level;

    /// <summary>
    /// Falls back to the empty table when the globals or their table are null, so lookups then find
    /// nothing instead of failing.
    /// </summary>
    public static RewardCfgDB Inst => LorvaneGlobals.Inst.OrNull()?.rewardCfg ?? Nothing;

    /// <summary>
    /// The order in which ids are searched: the kinds as listed, each from its last entry to its
    /// first. Seen as IReadOnlyList the call is LINQ's Reverse, which leaves the stored lists
    /// alone; List's own Reverse would turn them around in place.
    /// </summary>
    private IEnumerable<IRewardDefinition> All =>
        new IReadOnlyList<IRewardDefinition>[] { rewardBases, rewardQuantities, rewardCollections, rewardRandoms, rewardTimelocks }
            .SelectMany(static list => list.Reverse());

    public static string GetListString(List<RewardItem>? rewards) =>
        rewards == null ? "null" : string.Join(',', rewards.Select(static item => item?.ToString() ?? "null"));

    public static bool IsPrizeMatchReward(string? id) =>
        !string.IsNullOrEmpty(id) && id.StartsWith("prize-match", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Null and empty ids count as normal, because the prefix check answers false for them.
    /// </summary>
    public static bool IsNormalReward(string? id) => !IsPrizeMatchReward(id);

    /// <summary>New items on each call. Asking for a time-lock starts it, and gives nothing yet.</summary>
    public List<RewardItem> GetRewards(string rewardId, bool unwrapRandomItems = true) =>
        Descend(rewardId, definition => definition.GetRewards(this, unwrapRandomItems)) ?? [];

    public List<IRewardItem> GetIRewards(string rewardId, bool unwrapRandomItems = true) => [.. GetRewards(rewardId, unwrapRandomItems)];

    public IRewardItem? GetSingleReward(string rewardId)
    {
        // This is a real draw: random rewards are rolled and time-locks start. Null comes back
        // when the id is unknown or gives nothing; of several items the first is returned after
        // the error is logged.
        var items = GetIRewards(rewardId);
        if (items.Count > 1)
            HOKU.Error("Reward {info1} has more than one reward in it, but code assumes there should be just 1", HOKU.Topic.REWARDS, rewardId);
        return items.FirstOrDefault();
    }

    /// <summary>
    /// Looks at the random definitions alone, so a quantity or collection that leads to a random
    /// reward is not random itself.
    /// </summary>
    public bool IsRewardRandom(string rewardId) => rewardRandoms.Exists(one => Same(one.id, rewardId));

    public bool IsSingleReward(string rewardId)
    {
        if (RewardIdExists(rewardId))
            return Descend(rewardId, definition => definition.IsSingle(this));
        HOKU.Error("Called IsSingleReward on an invalid rewardId. rewardId = [info1]", HOKU.Topic.REWARDS, rewardId);
        return false;
    }

    public bool RewardIdExists(string rewardId) => Find(rewardId) != null;

    /// <summary>
    /// FindLast keeps to the rule that the last of equal ids holds.
    /// </summary>
    public string[] GetCollectionChildIds(string rewardId) => rewardCollections.FindLast(one => Same(one.id, rewardId))?.childIds ?? [];

    /// <summary>Shows what a time-lock will pay without starting it.</summary>
    public string? GetTimelockChildId(string rewardId) => rewardTimelocks.FindLast(one => Same(one.id, rewardId))?.childId;

    public Dictionary<string, object?>? GetJsonObj(string rewardId) => Descend(rewardId, definition => definition.GetJsonObj(this));

    public bool SingleItemRewardDescriptionIsEnabled() => singleItemRewardDescriptionEnabled;

    protected override void OnValidate()
    {
        foreach (var definition in All)
            definition.Validate(this);
    }

    private static bool Same(string one, string? other) => one.Equals(other, StringComparison.OrdinalIgnoreCase);

    private IRewardDefinition? Find(string rewardId) => All.FirstOrDefault(one => Same(one.Id, rewardId));

    /// <summary>
    /// Finds the definition and lets it run, counting how deep the calls are nested. Sixteen may be
    /// open at once; a seventeenth is logged and gives the default, which is null for lists and
    /// JSON and false for IsSingle. An unknown id gives the same default without a log.
    /// </summary>
    private T? Descend<T>(string rewardId, Func<IRewardDefinition, T> next)
    {
        if (Find(rewardId) is not { } definition)
            return default;
        if (level == MostLevels)
        {
            HOKU.Error("Reward {info1} leads back to itself", HOKU.Topic.REWARDS, rewardId);
            return default;
        }
        // The count must go down even when a definition throws, or later lookups would reach the
        // limit too early.
        level++;
        try
        {
            return next(definition);
        }
        finally
        {
            level--;
        }
    }
}
