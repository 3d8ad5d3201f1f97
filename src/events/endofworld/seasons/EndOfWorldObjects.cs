using GenericScrollableBackground;

public enum MilestoneRewardObjectType
{
    UNKNOWN = 0,
    TREASURE_CHEST = 1,
    GIFT_BOX = 2,
    WHEEL = 3,
}

public interface IEndOfWorldMilestoneRewardObjectData
{
    string Id { get; }

    MilestoneRewardObjectType RewardObjectType { get; }

    GameObject? Prefab { get; }
}

/// <summary>What stands on a milestone, by the kind of its chest or the tier of its wheel.</summary>
public class EndOfWorldMilestoneRewardObjectData : IEndOfWorldMilestoneRewardObjectData
{
    public string id = "";
    public MilestoneRewardObjectType rewardObjectType;
    public GameObject? prefab;

    public string Id => id;

    public MilestoneRewardObjectType RewardObjectType => rewardObjectType;

    public GameObject? Prefab => prefab;
}

public interface IEndOfWorldSceneryObjectData : ISceneryObjectData;

/// <summary>A thing that stands along the way. Without a template its place stays empty.</summary>
public class EndOfWorldSceneryObjectData : SceneryObjectData, IEndOfWorldSceneryObjectData;
