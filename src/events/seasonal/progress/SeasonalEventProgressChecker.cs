public interface ISeasonalEventProgressingMilestone
{
    ISeasonalEventMilestoneConfig Config { get; }

    int Index { get; }

    int PrecedingFreeMilestonesCount { get; }
}

/// <summary>The milestone that the player is on the way to, or the last one; and how many he has reached, free ones among them.</summary>
public sealed record SeasonalEventProgressingMilestone(ISeasonalEventMilestoneConfig Config, int Index, int PrecedingFreeMilestonesCount)
    : ISeasonalEventProgressingMilestone;

public interface ISeasonalEventProgressChecker
{
    bool CanClaimNextReward(ISeasonalEventMilestoneConfig? nextMilestone, int lastTierClaimed, ISeasonalEventProgressingMilestone progressingMilestone);

    bool CanEnterGameplay(bool canClaimNextReward, bool isEventActive, bool isEventComplete, ISeasonalEventProgressingMilestone progressingMilestone);

    bool IsEventComplete(int milestonesCount, float percentToNextLevel, ISeasonalEventProgressingMilestone progressingMilestone);

    ISeasonalEventProgressingMilestone GetProgressingMilestone(List<ISeasonalEventMilestoneConfig> milestones, int progress);
}

/// <summary>The rules over an event's milestones.</summary>
public sealed class SeasonalEventProgressChecker : ISeasonalEventProgressChecker
{
    public bool CanClaimNextReward(ISeasonalEventMilestoneConfig? nextMilestone, int lastTierClaimed, ISeasonalEventProgressingMilestone progressingMilestone) =>
        nextMilestone?.IsUnlocked() == true && lastTierClaimed < progressingMilestone.Index - 1;

    /// <summary>What is earned has to be collected first.</summary>
    public bool CanEnterGameplay(bool canClaimNextReward, bool isEventActive, bool isEventComplete, ISeasonalEventProgressingMilestone progressingMilestone) =>
        isEventActive && !canClaimNextReward && !isEventComplete && progressingMilestone.Config.IsUnlocked();

    public bool IsEventComplete(int milestonesCount, float percentToNextLevel, ISeasonalEventProgressingMilestone progressingMilestone) =>
        progressingMilestone.Index == milestonesCount && percentToNextLevel == SeasonalEventProgress.PROGRESS_COMPLETE;

    public ISeasonalEventProgressingMilestone GetProgressingMilestone(List<ISeasonalEventMilestoneConfig> milestones, int progress)
    {
        var (total, reached) = (0, 0);
        foreach (var milestone in milestones)
        {
            total += milestone.PointsRequired;
            if (progress < total || !milestone.IsUnlocked())
                break;
            reached++;
        }
        var next = milestones.Count == 0 ? new SeasonalEventMilestoneConfig() : milestones[Math.Min(reached, milestones.Count - 1)];
        return new SeasonalEventProgressingMilestone(next, reached,
            milestones.Take(reached).Count(static one => one.Difficulty == SeasonalEventMilestoneDifficulty.FREE));
    }
}
