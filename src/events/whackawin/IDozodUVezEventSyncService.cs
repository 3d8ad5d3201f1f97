/// <summary>The running whack-a-win of the player.</summary>
public interface IDozodUVezEventSyncService : IStreakEventSyncService
{
    void InitializeNewHammerEvent(string eventId, string endTime, int target, int nodeCount, int expDuration);

    void IncrementLastCollectedRewardIndex();

    bool HasUnclaimedRewards();

    void CheckAndAddCurrentEventToCompletedList();

    void SetSeenInfoBubble(bool value);

    /// <summary>
    /// Has no setter here; the index moves on through IncrementLastCollectedRewardIndex.
    /// </summary>
    int GetLastCollectRewardNodeIdx { get; }

    /// <summary>
    /// Reads what SetSeenInfoBubble takes; the property itself can't be set.
    /// </summary>
    bool GetSeenInfoBubble { get; }
}
