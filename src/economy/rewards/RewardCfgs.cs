/// <summary>What stands behind a reward id. Definitions name each other, so that one id may give many things.</summary>
public interface IRewardDefinition
{
    string Id { get; }

    /// <summary>
    /// With unwrapRandomItems false, a quantity over a random reward gives one wrapped item in
    /// place of the drawn ones. Collections hand the flag on to their children; plain and random
    /// rewards take no notice of it.
    /// </summary>
    List<RewardItem> GetRewards(RewardCfgDB rewards, bool unwrapRandomItems);

    bool IsSingle(RewardCfgDB rewards);

    /// <summary>The definition with all that it leads to, ready to be written as JSON.</summary>
    Dictionary<string, object?> GetJsonObj(RewardCfgDB rewards);

    /// <summary>
    /// Logs warnings and changes nothing, so a faulty entry stays in the table.
    /// </summary>
    void Validate(RewardCfgDB rewards);
}

/// <summary>One plain thing.</summary>
[Serializable]
public class RewardBaseCfg : IRewardDefinition
{
    public string id = "";
    public RewardType rewardType;
    public string? rewardSubtype;

    string IRewardDefinition.Id => id;

    /// <summary>
    /// The amount is 1 here; larger amounts come from a RewardQuantityCfg that names this id as its
    /// child.
    /// </summary>
    public List<RewardItem> GetRewards(RewardCfgDB rewards, bool unwrapRandomItems) =>
        [new RewardItem { rewardType = rewardType, rewardSubtype = rewardSubtype, amount = 1 }];

    public bool IsSingle(RewardCfgDB rewards) => true;

    public Dictionary<string, object?> GetJsonObj(RewardCfgDB rewards)
    {
        // The type is written by its name, so renaming an enum member changes the JSON.
        var view = new Dictionary<string, object?> { ["id"] = id, ["rewardType"] = rewardType.ToString() };
        if (!string.IsNullOrEmpty(rewardSubtype))
            view["rewardSubtype"] = rewardSubtype;
        return view;
    }

    public void Validate(RewardCfgDB rewards)
    {
        if (id.Length == 0)
            Log.Warning("RewardBase has an entry with empty id");
    }
}

/// <summary>Another reward, a drawn number of times.</summary>
[Serializable]
public class RewardQuantityCfg : IRewardDefinition
{
    public const string RANDOM_VISUAL_CFG_KEY = "random_booster";
    public const string RANDOM_BOOSTER_NAME_KEY = "random_boosters_newline";

    public string id = "";
    public string childId = "";
    public int min;
    public int max;

    /// <summary>Below 1 the amount stays as it is drawn.</summary>
    public int roundBy;

    /// <summary>One item with the whole amount instead of many.</summary>
    public bool consolidate;

    /// <summary>The other reward is drawn anew each time.</summary>
    public bool recursive;
    public bool filter;

    string IRewardDefinition.Id => id;

    /// <summary>The nearest multiple; exactly half goes down.</summary>
    public static int Round(int amount, int roundBy)
    {
        // This also keeps a zero from reaching the remainder below, which would throw. With
        // roundBy 5, 12 leaves 2 and becomes 10, while 13 leaves 3 and becomes 15. The result can
        // thus lie outside min and max, and 2 becomes 0.
        if (roundBy < 1)
            return amount;
        var rest = amount % roundBy;
        return amount - rest + (rest > roundBy / 2 ? roundBy : 0);
    }

    /// <summary>
    /// One is added so that max itself can be drawn. Each call is a new draw, so call it once where
    /// the same number is needed twice.
    /// </summary>
    public int GetAmount() => Round(Chance.Range(min, max + 1), roundBy);

    public List<RewardItem> GetRewards(RewardCfgDB rewards, bool unwrapRandomItems)
    {
        var amount = GetAmount();
        // Applies when the child is itself a random definition; one hidden deeper is unwrapped as
        // usual.
        if (!unwrapRandomItems && rewards.IsRewardRandom(childId))
            return [Wrapped()];
        // Checked before consolidate, which therefore makes no difference to a recursive quantity:
        // Drawn merges equal items anyway.
        if (recursive)
            return Drawn(rewards, amount);
        // The child is resolved once, so a random child gives the same outcome for the whole
        // amount. For an amount of 3 and a child worth 2 of something, the result is three items
        // of 2, or one item of 6 when consolidated.
        var items = rewards.GetRewards(childId);
        // Copies keep the items apart, so that changing the amount of one leaves the others as
        // they are. Zero gives an empty list, and Enumerable.Range throws on a negative amount.
        if (!consolidate)
            return [.. items.SelectMany(item => Enumerable.Range(0, amount).Select(_ => (RewardItem)item.DeepCopy()))];
        // The items can be changed in place because GetRewards makes new ones on each call. An
        // amount of zero leaves them in the list with 0.
        items.ForEach(item => item.amount *= amount);
        return items;
    }

    /// <summary>
    /// Asks about the child and ignores the amount, so five of one thing still count as single.
    /// </summary>
    public bool IsSingle(RewardCfgDB rewards) => rewards.IsSingleReward(childId);

    /// <summary>
    /// The child is stored under its own id as the key, and is null when that id is unknown.
    /// </summary>
    public Dictionary<string, object?> GetJsonObj(RewardCfgDB rewards) => new()
    {
        ["id"] = id, ["min"] = min, ["max"] = max, ["roundBy"] = roundBy, ["consolidate"] = consolidate, ["filter"] = filter,
        [childId] = rewards.GetJsonObj(childId),
    };

    public void Validate(RewardCfgDB rewards)
    {
        if (id.Length == 0)
            Log.Warning("RewardQuantity has an entry with empty id");
        if (!rewards.RewardIdExists(childId))
            Log.Warning($"RewardQuantity id: {id} has an invalid childId: {childId}");
        if (min < 0 || max < 0 || max < min)
            Log.Warning($"RewardQuantity id: {id} has an invalid min: {min} max: {max}");
        // Warns when the step is wider than the range: 1 to 3 with a step of 5 has a width of 2. A
        // fixed amount passes with roundBy 0, but not with 1.
        if (max - min < roundBy)
            Log.Warning($"RewardQuantity id: {id} has an invalid roundby: {roundBy}");
    }

    private RewardItem Wrapped() => new()
    {
        rewardType = RewardType.BOOSTER, amount = GetAmount(), isWrappedRandom = true, visualKeyOverride = RANDOM_VISUAL_CFG_KEY,
        localizedNameKeyOverride = RANDOM_BOOSTER_NAME_KEY,
    };

    /// <summary>
    /// Resolves the child anew for each round and adds up the items that RewardItem.Equals holds to
    /// be the same. Items stay in the order in which they first came up.
    /// </summary>
    private List<RewardItem> Drawn(RewardCfgDB rewards, int times)
    {
        List<RewardItem> sum = [];
        for (var i = 0; i < times; i++)
            foreach (var item in rewards.GetRewards(childId))
                if (sum.Find(item.Equals) is { } same)
                    same.amount += item.amount;
                else
                    sum.Add(item);
        return sum;
    }
}

/// <summary>Several rewards together.</summary>
[Serializable]
public class RewardCollectionCfg : IRewardDefinition
{
    public string id = "";
    public string[] childIds = [];

    string IRewardDefinition.Id => id;

    /// <summary>
    /// Children keep their order, and one with an unknown id adds nothing. The same item from two
    /// children stays two items.
    /// </summary>
    public List<RewardItem> GetRewards(RewardCfgDB rewards, bool unwrapRandomItems) =>
        [.. childIds.SelectMany(child => rewards.GetRewards(child, unwrapRandomItems))];

    /// <summary>
    /// Needs exactly one child, which must be single in turn; an empty collection is not single.
    /// </summary>
    public bool IsSingle(RewardCfgDB rewards) => childIds is [var only] && rewards.IsSingleReward(only);

    public Dictionary<string, object?> GetJsonObj(RewardCfgDB rewards) =>
        new() { ["id"] = id, ["children"] = childIds.Select(rewards.GetJsonObj).ToList() };

    public void Validate(RewardCfgDB rewards)
    {
        if (id.Length == 0)
            Log.Warning("RewardCollection has an entry with empty id");
        foreach (var child in childIds.Where(child => !rewards.RewardIdExists(child)))
            Log.Warning($"RewardCollection id: {id} has an invalid rewardId: {child}");
    }
}

/// <summary>One of several rewards, by weight.</summary>
[Serializable]
public class RewardRandomCfg : IRewardDefinition
{
    public string id = "";
    public RewardRandomItemCfg[] randomItems = [];

    string IRewardDefinition.Id => id;

    public List<RewardItem> GetRewards(RewardCfgDB rewards, bool unwrapRandomItems)
    {
        // For weights 1, 3 and 6 the draw is from 0 to 9: 0 takes the first, 1 to 3 the second, 4
        // to 9 the third. Math.Max keeps the upper bound from going below zero.
        var drawn = Chance.Range(0, Math.Max(0, randomItems.Sum(static item => item.weight)));
        var sum = 0;
        // The running sum relies on Array.Find going through the items in order and stopping at
        // the first match. When the weights add up to nothing there is no match, and the reward is
        // empty.
        var chosen = Array.Find(randomItems, item => (sum += item.weight) > drawn);
        // An item without a childId is a blank: it can be drawn by its weight and gives nothing.
        return string.IsNullOrEmpty(chosen?.childId) ? [] : rewards.GetRewards(chosen.childId);
    }

    /// <summary>
    /// Holds when each possible outcome is single, since the draw is not known yet. It is also true
    /// for an empty list.
    /// </summary>
    public bool IsSingle(RewardCfgDB rewards) => Array.TrueForAll(randomItems, item => rewards.IsSingleReward(item.childId));

    public Dictionary<string, object?> GetJsonObj(RewardCfgDB rewards) => new()
    {
        ["id"] = id,
        ["children"] = randomItems
            .Select(item => new Dictionary<string, object?> { ["weight"] = item.weight, [item.childId] = rewards.GetJsonObj(item.childId) }).ToList(),
    };

    public void Validate(RewardCfgDB rewards)
    {
        if (id.Length == 0)
            Log.Warning("RewardRandomCfg has an entry with an empty id");
        foreach (var item in randomItems.Where(item => !rewards.RewardIdExists(item.childId)))
            Log.Warning($"RewardRandomCfg id: {id} has an invalid childId: {item.childId}");
    }
}

/// <summary>
/// One outcome of a random reward. Its chance is its weight over the sum of weights, so 3 among 10
/// is 30 percent, and a weight of 0 is not drawn.
/// </summary>
[Serializable]
public class RewardRandomItemCfg
{
    public int weight;
    public string childId = "";
}
