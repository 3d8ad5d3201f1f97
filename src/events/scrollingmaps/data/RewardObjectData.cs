/*
 * Links a reward id to the prefab that shows it on a map.
 */
namespace GenericScrollableBackground;

/// <summary>
/// Unity stores enum fields as numbers, so changing these values would alter the meaning of saved
/// reward data.
/// </summary>
public enum RewardObjectType
{
    UNKNOWN = 0,
    TREASURE_CHEST = 1,
    GIFT_BOX = 2,
    ITEM = 3,
}

public interface IRewardObjectData
{
    string Id { get; }

    RewardObjectType RewardObjectType { get; }

    GameObject? Prefab { get; }

    bool ShouldAnimate { get; }
}

/// <summary>How a reward looks on a map.</summary>
[Serializable]
public class RewardObjectData : IRewardObjectData
{
    public string id = "";
    public RewardObjectType rewardObjectType;
    public GameObject? prefab;
    public bool shouldAnimate;

    public string Id => id;

    public RewardObjectType RewardObjectType => rewardObjectType;

    /// <summary>
    /// Passes the reference through OrNull, so callers should read this and not the field.
    /// </summary>
    public GameObject? Prefab => prefab.OrNull();

    public bool ShouldAnimate => shouldAnimate;
}
