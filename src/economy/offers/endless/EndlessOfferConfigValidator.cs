/// <summary>
/// Decides whether the configs of the endless offer can be used. Each IsValid overload builds a
/// list of checks, each with the error text for its failure, and hands it to Passes from the base
/// class, which gives the verdict. HasId and Has ask whether an id is there, the lambdas test
/// ranges, and HasReward looks a reward id up in rewardCfgDB. ClearCache, too, comes from the base.
/// </summary>
public interface IEndlessOfferConfigValidator
{
    bool IsValid(EndlessOfferMainConfig config);

    bool IsValid(EndlessOfferNodeConfig config);

    bool IsValid(EndlessOfferGoldenNodeBasicConfig config);

    bool IsValid(EndlessOfferGoldenNodeRandomizedConfig config);

    /// <summary>
    /// A null or empty sequence fails, and so does one with a step of zero or less: [3, 2] passes,
    /// [3, 0] does not.
    /// </summary>
    bool IsValid(EndlessOfferGoldenNodeSequenceConfig config);

    void ClearCache();
}

public sealed class EndlessOfferConfigValidator(IRewardCfgDB rewardCfgDB) : OfferConfigValidator(HOKU.Topic.ENDLESS_OFFER), IEndlessOfferConfigValidator
{
    /// <summary>
    /// The theme and golden node ids are only asked for here, not looked up, so an id that leads
    /// nowhere still passes these checks.
    /// </summary>
    public bool IsValid(EndlessOfferMainConfig config) => Passes(config,
        HasId(config.id, "EndlessOfferConfig"),
        Has(config.goldenNodesConfigId, "EndlessOfferConfig Id = [info1] : Missing GoldenNodesConfigId", config.id),
        Has(config.nodeThemeId, "EndlessOfferConfig Id = [info1] : Missing NodeThemeId", config.id),
        Has(config.characterThemeId, "EndlessOfferConfig Id = [info1] : Missing CharacterThemeId", config.id));

    /// <summary>
    /// Both rewards are required of a node, as which node is golden follows from the golden node
    /// config and not from the node itself. Each reward id must be given and must also lead to at
    /// least one reward.
    /// </summary>
    public bool IsValid(EndlessOfferNodeConfig config) => Passes(config,
        HasId(config.id, "EndlessOfferNodeConfig"),
        Has(config.parentId, "EndlessOfferNodeConfig Id = [info1] : Missing ParentId", config.id),
        Has(config.rewardId, "EndlessOfferNodeConfig Id = [info1] : Missing RewardId", config.id),
        Has(config.goldenRewardId, "EndlessOfferNodeConfig Id = [info1] : Missing GoldenRewardId", config.id),
        Has(config.specialOfferGroupId, "EndlessOfferNodeConfig Id = [info1] : Missing specialOfferGroupId", config.id),
        new(() => HasReward(config.rewardId), "EndlessOfferNodeConfig Id = [info1] : Invalid RewardId [info2]", config.id, config.rewardId),
        new(() => HasReward(config.goldenRewardId), "EndlessOfferNodeConfig Id = [info1] : Invalid GoldenRewardId [info2]", config.id, config.goldenRewardId));

    /// <summary>
    /// The first index may be 0, since nodes are counted from 0. The step after it must be at least
    /// 1: a golden index that stayed where it is would be passed by the purchased count and not met
    /// again.
    /// </summary>
    public bool IsValid(EndlessOfferGoldenNodeBasicConfig config) => Passes(config,
        HasId(config.id, "EndlessOfferGoldenNodeBasicConfig"),
        new(() => config.firstGoldenNodeIndex >= 0, "EndlessOfferGoldenNodeBasicConfig Id = [info1] : Invalid FirstGoldenNodeIndex [info2]", config.id,
            $"{config.firstGoldenNodeIndex}"),
        new(() => config.nextGoldenNodeCount > 0, "EndlessOfferGoldenNodeBasicConfig Id = [info1] : Invalid NextGoldenNodeCount [info2]", config.id,
            $"{config.nextGoldenNodeCount}"));

    /// <summary>
    /// The lower bound must be at least 1 and strictly below the upper one, so 2 and 5 pass while 3
    /// and 3 fail. The smallest upper bound that passes is therefore 2.
    /// </summary>
    public bool IsValid(EndlessOfferGoldenNodeRandomizedConfig config) => Passes(config,
        HasId(config.id, "EndlessOfferGoldenNodeRandomizedConfig"),
        new(() => config.firstGoldenNodeIndex >= 0, "EndlessOfferGoldenNodeRandomizedConfig Id = [info1] : Invalid FirstGoldenNodeIndex [info2]", config.id,
            $"{config.firstGoldenNodeIndex}"),
        new(() => config.nextGoldenNodeCountLowerBound > 0,
            "EndlessOfferGoldenNodeRandomizedConfig Id = [info1] : Invalid NextGoldenNodeCountLowerBound [info2]", config.id,
            $"{config.nextGoldenNodeCountLowerBound}"),
        new(() => config.nextGoldenNodeCountLowerBound < config.nextGoldenNodeCountUpperBound,
            "EndlessOfferGoldenNodeRandomizedConfig Id = [info1] : Invalid NextGoldenNodeCountUpperBound [info2], NextGoldenNodeCountLowerBound [info3]",
            config.id, $"{config.nextGoldenNodeCountUpperBound}", $"{config.nextGoldenNodeCountLowerBound}"));

    /// <summary>A list that doesn't lead on would never find the next golden parcel.</summary>
    public bool IsValid(EndlessOfferGoldenNodeSequenceConfig config) => Passes(config,
        HasId(config.id, "EndlessOfferGoldenNodeSequenceConfig"),
        new(() => config.nextGoldenNodeCountSequence is { Length: > 0 } steps && Array.TrueForAll(steps, static step => step > 0),
            "EndlessOfferGoldenNodeSequenceConfig Id = [info1] : Invalid NextGoldenNodeCountSequence", config.id));

    private static Check HasId(string? id, string kind) => Has(id, $"{kind} Missing Id");

    /// <summary>
    /// A reward id that yields an empty list counts as invalid.
    /// </summary>
    private bool HasReward(string rewardId) => rewardCfgDB.GetRewardsOfOffer(rewardId).Count > 0;
}
