public interface IQuestDisplaySnapshot
{
    string goalId { get; }

    string rewardId { get; }

    string questTitle { get; }

    string infoBubbleTitle { get; }

    string infoBubbleDesc { get; }

    string descStrTranslated { get; }

    int current { get; }

    int target { get; }

    bool isComplete { get; }

    bool isExpired { get; }

    bool isPastMaxExpiration { get; }

    bool isRewarded { get; }

    bool isActive { get; }

    bool isAnimalSanctuary { get; }

    string GetCollectDescWithIcon(string text);

    IGoalSlotSyncData? slotData { get; }

    IGoalDataExclusive? GetExclusiveGoalData();

    IGoalTimedSyncData? GetTimedGoalData();

    IGoalSpecialEventData? GetSpecialEventGoalData();

    void CollectReward(bool addToInventory, Action<bool>? callback);

    GoalSpecialEventData.QuestCategory GetQuestCategory();

    bool IsScavengerHunt();

    bool CanBeCollected();

    IQuestDisplaySnapshot? GetSnapshotV2(string slotId);
}

/// <summary>Shows screens the player's quests as they are now.</summary>
public interface IQuestDisplaySnapshotManager
{
    IQuestDisplaySnapshot? GetSnapshot(string slot, bool logInitFailError);

    IQuestDisplaySnapshot? GetSnapshotForGoalId(string goalId, bool errorIfCantFindSnapshot);

    List<IQuestDisplaySnapshot> GetAllSpecialEventSnapshots(bool activeOnly);

    bool IsScavengerHuntExpired();
}

public sealed class QuestDisplaySnapshotManager : IQuestDisplaySnapshotManager
{
    public IQuestDisplaySnapshot? GetSnapshot(string slot, bool logInitFailError) => QuestDisplaySnapshot.GetSnapshot(slot, logInitFailError);

    public IQuestDisplaySnapshot? GetSnapshotForGoalId(string goalId, bool errorIfCantFindSnapshot) =>
        QuestDisplaySnapshot.GetSnapshotForGoalId(goalId, errorIfCantFindSnapshot);

    public List<IQuestDisplaySnapshot> GetAllSpecialEventSnapshots(bool activeOnly) => QuestDisplaySnapshot.GetAllSpecialEventSnapshots(activeOnly);

    public bool IsScavengerHuntExpired() => QuestDisplaySnapshot.IsScavengerHuntExpired();
}
