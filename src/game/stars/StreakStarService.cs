using static ScoringTable;
using static ScoringTable.StreakStarConfig;
using Prize = ScoringTable.StreakStarConfig.RewardType;

/// <summary>What a scoring table's milestones ask for and give, also beyond the last one that it names.</summary>
public interface IStreakStarService
{
    bool LastCardInAMilestone(int currentStreakCardCount, StreakStarConfig? cfg);

    bool AwardStreakStarOnThisMilestone(int lastMilesoneAchieved, StreakStarConfig? cfg);

    /// <summary>Cards since the milestone that was reached last.</summary>
    int StreakWithinMilestone(int lastMilesoneAchieved, int currentStreakCardCount, StreakStarConfig? cfg);

    StreakStarReward AwardForMilestone(int milestone, StreakStarConfig? cfg);

    UserTier UserTeirForMilestone(int milestone, StreakStarConfig? cfg);

    Prize[]? AwardsForMilestones(StreakStarConfig? cfg);

    int CardStreakCountAtPriorMilestone(int currentMeterCardStreak, StreakStarConfig cfg);

    /// <summary>Behind the last milestone the last three come again and again.</summary>
    int ConfiguredMilestoneForActualMilestone(int milestone, StreakStarConfig cfg);
}

/// <summary>Where the texts of streak bonuses stand.</summary>
public interface IStreakStarConfiguration
{
    Vector3 StreakBonusOffset { get; }
}

public readonly record struct StreakStarReward(Prize rewardType, float rewardAmount);

/// <inheritdoc/>
public sealed class StreakStarService : IStreakStarService
{
    public const int MILESTONE_NEVER_ACHIEVED = -1;

    /// <summary>Behind the last milestone each fifth card ends one.</summary>
    private const int LaterStep = 5;

    private const int Repeated = 3;

    public bool LastCardInAMilestone(int currentStreakCardCount, StreakStarConfig? cfg) => Try(false, () =>
        currentStreakCardCount > HighestStreakCardConfigured(cfg!)
            ? currentStreakCardCount % LaterStep == 0
            : cfg!.milestones.Any(milestone => milestone.streakCount == currentStreakCardCount));

    public bool AwardStreakStarOnThisMilestone(int lastMilesoneAchieved, StreakStarConfig? cfg) =>
        StreakStarsCollectionIsDefined(cfg) && cfg!.milestoneToAwardStarOn == lastMilesoneAchieved + 1;

    public int StreakWithinMilestone(int lastMilesoneAchieved, int currentStreakCardCount, StreakStarConfig? cfg) => Try(0, () =>
        !StreakStarsCollectionIsDefined(cfg) ? 0
        : lastMilesoneAchieved == MILESTONE_NEVER_ACHIEVED ? currentStreakCardCount
        : currentStreakCardCount - cfg!.milestones[lastMilesoneAchieved].streakCount);

    public StreakStarReward AwardForMilestone(int milestone, StreakStarConfig? cfg) => Try(default(StreakStarReward), () =>
        StreakStarsCollectionIsDefined(cfg) && milestone < cfg!.milestones.Length
            ? new StreakStarReward(cfg.milestones[milestone].rewardType, cfg.milestones[milestone].rewardAmount)
            : default);

    public UserTier UserTeirForMilestone(int milestone, StreakStarConfig? cfg) =>
        milestone >= 0 && cfg?.milestones is { Length: > 0 } milestones ? milestones[Math.Min(milestone, milestones.Length - 1)].tier : UserTier.Wood;

    public Prize[]? AwardsForMilestones(StreakStarConfig? cfg) =>
        Try(null, () => cfg?.milestones is { } milestones ? Array.ConvertAll(milestones, static milestone => milestone.rewardType) : null);

    public int CardStreakCountAtPriorMilestone(int currentMeterCardStreak, StreakStarConfig cfg) =>
        cfg.milestones.Any(milestone => milestone.streakCount == currentMeterCardStreak) ? currentMeterCardStreak : currentMeterCardStreak / LaterStep * LaterStep;

    public int ConfiguredMilestoneForActualMilestone(int milestone, StreakStarConfig cfg)
    {
        var highest = HighestMilestoneConfigured(cfg);
        return milestone <= highest ? milestone : highest - (Repeated - (milestone - highest) % Repeated) % Repeated;
    }

    public static int HighestMilestoneConfigured(StreakStarConfig cfg) => cfg.milestones.Length - 1;

    public static int HighestStreakCardConfigured(StreakStarConfig cfg) => cfg.milestones[^1].streakCount;

    public static int StreakCountForMilestone(int milestone, StreakStarConfig? cfg) => cfg?.milestones?.ElementAtOrDefault(milestone)?.streakCount ?? 0;

    public static bool StreakStarsCollectionIsDefined(StreakStarConfig? cfg) => cfg?.milestones != null;

    private static T Try<T>(T otherwise, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception exception)
        {
            HOKU.Error(exception.Message, HOKU.Topic.NONE, exception);
            return otherwise;
        }
    }
}

/// <inheritdoc/>
public sealed class StreakStarConfiguration : IStreakStarConfiguration
{
    public Vector3 StreakBonusOffset
    {
        get
        {
            if (LorvaneGlobals.Inst is { } globals)
                return globals.streakBonusOffset;
            HOKU.Error("LorvaneGlobals.Inst is null, could not get streakBonusOffset", HOKU.Topic.NONE);
            return Vector3.zero;
        }
    }
}
