/// <summary>The running whack-a-win of the player: wins in a row, and how far they have led.</summary>
public interface IDozodUVezEventSyncService : IHubEventSyncService
{
    void InitializeNewHammerEvent(string eventId, string endTime, int target, int nodeCount, int expDuration);

    void IncrementEventStreak();

    void IncrementCurrProgressNodeIndex();

    /// <summary>Streak and node come from several devices apart, so the node may have run ahead.</summary>
    void ValidateProgressionNodeIndexForSyncFailures(int[] streakNodes);

    string GetCurrentStreakEvent();

    bool HasReachedFinalStreakTarget();

    void ResetStreaks();

    void IncrementLastCollectedRewardIndex();

    bool HasUnclaimedRewards();

    bool CanUpdateStreakProgression();

    string GetGuidForAnalytics(bool forceClear);

    void CheckAndAddCurrentEventToCompletedList();

    void SetSeenInfoBubble(bool value);

    string GetCurrentEventEndTime { get; }

    int GetCurrentStreakCount { get; }

    int GetCurrProgressNodeIndex { get; }

    int GetFinalStreakTarget { get; }

    int GetLastCollectRewardNodeIdx { get; }

    int GetBestStreakNodeIdx { get; }

    int GetDynamicExpirationDuration { get; }

    bool GetSeenInfoBubble { get; }
}
