public partial class QuestDisplaySnapshot
{
    public IQuestDisplaySnapshot? GetSnapshotV2(string slotId) => GetSnapshot(slotId, true);

    public static QuestDisplaySnapshot? GetSnapshot(string slotId, bool logInitFailError)
    {
        if (slotId == GoalSlotKeys.CLUBS)
        {
            // Whoever has just left the club has no quest there any more.
            if (!CQV2Manager.Inst.ShouldDisplayClubQuest())
                return null;
            var ofClub = new ClubQuestDisplaySnapshot();
            if (ofClub.Init(slotId))
                return ofClub;
            HOKU.Error("QuestDisplaySnapshot => GetSnapshot => Club quest => failed to initialize snapshot ", HOKU.Topic.CLUB_QUEST);
            return null;
        }
        var snapshot = new QuestDisplaySnapshot();
        if (snapshot.Init(slotId))
            return snapshot;
        if (logInitFailError)
            HOKU.Error("QuestDisplaySnapshot => GetSnapshot => Regular quest => failed to initialize snapshot for slotId = {info1}", HOKU.Topic.DAILY_QUEST, slotId);
        return null;
    }

    public static List<IQuestDisplaySnapshot> GetAllSpecialEventSnapshots(bool activeOnly)
    {
        var snapshots = new List<IQuestDisplaySnapshot>();
        if (GoalSyncNamespace.Inst.GetSlotData(GoalSlotKeys.SPECIAL_EVENT) is { CurrentGoal: not null } && GetSnapshot(GoalSlotKeys.SPECIAL_EVENT, true) is { } original)
            snapshots.Add(original);
        foreach (var slot in GoalSyncNamespace.Inst.GetAdditionalSpecialEventSlotsInUse())
        {
            var snapshot = new QuestDisplaySnapshot();
            if (snapshot.Init(slot))
                snapshots.Add(snapshot);
            else
                HOKU.Error("QuestDisplaySnapshot => GetSnapshot => Event hub quest => failed to initialize snapshot ", HOKU.Topic.EVENT_HUB);
        }
        if (activeOnly)
            snapshots.RemoveAll(static snapshot => !snapshot.isActive);
        return snapshots;
    }

    public static IQuestDisplaySnapshot? GetSnapshotForGoalId(string goalId, bool errorIfCantFindSnapshot)
    {
        var snapshot = GetAllSpecialEventSnapshots(false).Find(snapshot => snapshot.goalId == goalId);
        if (snapshot == null && errorIfCantFindSnapshot)
            HOKU.Error("QuestDisplaySnapshot => GetSnapshotForGoalId => could not find goal for {info1}", HOKU.Topic.EVENT_HUB, goalId);
        return snapshot;
    }

    public static TimeSpan TimeRemaining(string slotId) =>
        GoalSyncNamespace.Inst.GetSlotData(slotId)?.CurrentGoal is GoalTimedSyncData goal && !goal.IsComplete() && !goal.IsExpired() ? goal.GetRemainingTime() : TimeSpan.Zero;

    public static TimeSpan TimeRemainingForRankedEvent() => TimeRemainingForSpecialEventGoal(static goal => goal.isRanked);

    public static TimeSpan TimeRemainingForScavengerHunt() => TimeRemainingForSpecialEventGoal(static goal => goal.isScavengerHunt);

    public static bool IsScavengerHuntExpired() => TimeRemainingForScavengerHunt() <= TimeSpan.Zero;

    /// <summary>The first running event of the kind.</summary>
    private static TimeSpan TimeRemainingForSpecialEventGoal(Func<GoalSpecialEventData, bool> isMeant) => GetAllSpecialEventSnapshots(false)
        .Select(static snapshot => GoalSyncNamespace.Inst.GetGoalForId(snapshot.goalId)).OfType<GoalSpecialEventSyncData>()
        .FirstOrDefault(record => !record.IsComplete() && !record.IsExpired() && record.GetGoalData() is GoalSpecialEventData goal && isMeant(goal))
        ?.GetRemainingTime() ?? TimeSpan.Zero;
}
