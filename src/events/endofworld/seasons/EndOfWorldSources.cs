/*
 * Defines the building blocks that a season names by id: track runs, things along the way,
 * milestones and leaderboards. The track and object types add nothing to their base types except a
 * type of their own for this event. A milestone's settings give its distance and its reward, and
 * the placed form wraps them, adds the level index it stands behind and forwards the rest. Whether
 * a reward is a wheel, and of which tier, is not stored but read out of the text of the reward id.
 */
using System.Text.RegularExpressions;
using GenericScrollableBackground;

public interface IEndOfWorldTrackConfig : IRandomizedTrackConfig;

/// <summary>Levels that a season plays again: a run of one of the map's tracks, which is called by its name.</summary>
public class EndOfWorldTrackConfig : RandomizedTrackConfig, IEndOfWorldTrackConfig;

public interface IEndOfWorldObjectConfig : IObjectConfig;

/// <summary>Things that stand along the way, all equally far off.</summary>
public class EndOfWorldObjectConfig : ObjectConfig, IEndOfWorldObjectConfig;

public interface IEndOfWorldMilestoneConfig
{
    string Id { get; }

    int DistanceToMilestone { get; }

    string RewardId { get; }

    bool IsWheelReward { get; }

    int WheelTier { get; }

    IEndOfWorldMilestoneConfig DeepCopy();
}

/// <summary>A reward on the way, so many levels behind the one before.</summary>
public partial class EndOfWorldMilestoneConfig : IEndOfWorldMilestoneConfig
{
    /// <summary>
    /// Despite its name it is searched for anywhere in the reward id, because the id begins with
    /// "rw_": "rw_wheel_tier_2" would fail a test of its start. The comparison is ordinal, so upper
    /// and lower case differ.
    /// </summary>
    public const string WHEEL_REWARD_PREFIX = "wheel_";

    public string id = "";
    public int distanceToMilestone;

    /// <summary>With its "rw_".</summary>
    public string rewardId = "";

    public string Id => id;

    public int DistanceToMilestone => distanceToMilestone;

    public string RewardId => rewardId;

    public bool IsWheelReward => rewardId.Contains(WHEEL_REWARD_PREFIX, StringComparison.Ordinal);

    /// <summary>
    /// The pattern captures exactly one digit, so subtracting '0' from that character gives the
    /// tier: "rw_wheel_tier_3" gives '3' − '0' = 3. Tiers therefore lie between 0 and 9, and an id
    /// without "tier_" and a digit counts as tier 1. That also holds for rewards that are no wheel,
    /// so ask IsWheelReward first.
    /// </summary>
    public int WheelTier => Tier().Match(rewardId) is { Success: true } tier ? tier.Groups[1].Value[0] - '0' : 1;

    /// <summary>
    /// Lists the fields by hand, so a field added to this class must be added here as well or the
    /// copy loses it.
    /// </summary>
    public IEndOfWorldMilestoneConfig DeepCopy() =>
        new EndOfWorldMilestoneConfig { id = id, distanceToMilestone = distanceToMilestone, rewardId = rewardId };

    /// <summary>
    /// The matcher is generated at build time, which is why the class and this method are partial.
    /// The pattern uses [0-9] because \d in .NET also matches digits of other scripts, for which
    /// the subtraction in WheelTier would give a wrong number.
    /// </summary>
    [GeneratedRegex("tier_([0-9])")]
    private static partial Regex Tier();
}

public interface IEndOfWorldPlacedMilestoneConfig : IEndOfWorldMilestoneConfig
{
    /// <summary>
    /// The milestone counts as reached as soon as the season's progressing level index is equal to
    /// or above this number.
    /// </summary>
    int AfterLevelIndex { get; }
}

/// <summary>A milestone that has its place on a season's track.</summary>
public class EndOfWorldPlacedMilestoneConfig(int afterLevelIndex, IEndOfWorldMilestoneConfig config) : IEndOfWorldPlacedMilestoneConfig
{
    public int AfterLevelIndex => afterLevelIndex;

    public string Id => config.Id;

    public int DistanceToMilestone => config.DistanceToMilestone;

    public string RewardId => config.RewardId;

    public bool IsWheelReward => config.IsWheelReward;

    public int WheelTier => config.WheelTier;

    /// <summary>
    /// The copy is again a placed milestone, with the same index and a copied inner config, but it
    /// is typed as the plain interface; a caller that needs AfterLevelIndex has to cast.
    /// </summary>
    public IEndOfWorldMilestoneConfig DeepCopy() => new EndOfWorldPlacedMilestoneConfig(afterLevelIndex, config.DeepCopy());
}

public interface IEndOfWorldLeaderboardConfig
{
    string Id { get; }

    string GenericLeaderboardId { get; }

    string GenericLeaderboardGoalId { get; }

    string EventCardUrl { get; }

    string TeaserEventCardUrl { get; }

    string TeaserDipsUrl { get; }

    string LeaderboardBackgroundUrl { get; }

    string LeaderboardForegroundUrl { get; }

    string FrameBackgroundHexColor { get; }

    string SubTypeTextKey { get; }

    IEndOfWorldLeaderboardConfig DeepCopy();
}

/// <summary>The board of a season, and its pictures.</summary>
public class EndOfWorldLeaderboardConfig : IEndOfWorldLeaderboardConfig
{
    public string id = "";
    public string genericLeaderboardId = "";
    public string genericLeaderboardGoalId = "";
    public string eventCardUrl = "";
    public string teaserEventCardUrl = "";
    public string teaserDipsUrl = "";
    public string leaderboardBackgroundUrl = "";
    public string leaderboardForegroundUrl = "";
    public string subTypeTextKey = "";
    public string frameBackgroundHexColor = "";

    public string Id => id;

    public string GenericLeaderboardId => genericLeaderboardId;

    public string GenericLeaderboardGoalId => genericLeaderboardGoalId;

    public string EventCardUrl => eventCardUrl;

    public string TeaserEventCardUrl => teaserEventCardUrl;

    public string TeaserDipsUrl => teaserDipsUrl;

    public string LeaderboardBackgroundUrl => leaderboardBackgroundUrl;

    public string LeaderboardForegroundUrl => leaderboardForegroundUrl;

    public string FrameBackgroundHexColor => frameBackgroundHexColor;

    public string SubTypeTextKey => subTypeTextKey;

    /// <summary>
    /// A shallow copy is enough because the fields are all strings, which cannot change. A field of
    /// a mutable type would need its own copy here.
    /// </summary>
    public IEndOfWorldLeaderboardConfig DeepCopy() => (IEndOfWorldLeaderboardConfig)MemberwiseClone();
}
