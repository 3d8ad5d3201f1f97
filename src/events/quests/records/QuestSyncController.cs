/// <summary>The short way to the player's quests.</summary>
public static class QuestSyncController
{
    /// <summary>
    /// Asking a timed quest whether it is active may update its stored flag. The result is a new
    /// list, so a quest that ends while a caller walks through it does not disturb the loop.
    /// </summary>
    public static List<GoalSyncBaseData> GetActiveGoals() => [.. GoalSyncNamespace.Inst.Goals.Where(static goal => goal.IsActive())];

    public static List<T> GetActiveGoalsOfType<T>() where T : GoalSyncBaseData => [.. GetActiveGoals().OfType<T>()];

    /// <summary>
    /// A record counts only while the catalogue still knows its quest; without a catalogue the
    /// answer is null.
    /// </summary>
    public static GoalSyncBaseData? GetGoalForId(string? goalId) =>
        GoalDataDB.Inst?.GetGoalById(goalId) == null ? null : GoalSyncNamespace.Inst.GetGoalForId(goalId);

    public static void FlushQuestNamespaces() => GoalSyncNamespace.Inst.Flush(null);

    /// <summary>The time of a quest runs from the moment when the player sees it.</summary>
    public static void ActivateTimers()
    {
        // Running timers are left alone, so this may be called each time the quests are shown
        // without giving more time. One flush after the loop covers all of them.
        foreach (var goal in GetActiveGoalsOfType<GoalTimedSyncData>())
            goal.ActivateTimer();
        FlushQuestNamespaces();
    }

    public static void CollectRewardForId(string? goalId, bool addToInventory, Action<bool>? callback)
    {
        // A quest already paid is treated like one not found: an error is logged and the callback
        // hears false.
        if (GetGoalForId(goalId) is { isRewarded.Data: false } goal)
        {
            goal.CollectReward(addToInventory, callback);
            return;
        }
        HOKU.Error("CollectRewardForId could not find goal for {info1}", HOKU.Topic.QUESTS, goalId);
        callback?.Invoke(false);
    }

    public static int GetDifficultyForType(Type type, GoalSlotSyncData slotData, int maxDifficulty) =>
        GoalSyncNamespace.Inst.GetDifficultyForType(type, slotData, maxDifficulty);

    public static GoalTypeSyncData? GetTypeData(Type type, GoalSlotSyncData? slotData) => GoalSyncNamespace.Inst.GetTypeData(type);

    public static GoalTypeSyncData? GetOrCreateTypeData(Type type, GoalSlotSyncData? slotData) => GoalSyncNamespace.Inst.GetOrCreateTypeData(type);

    public static Type? GetGoalTypeToActivate(List<GoalBaseData[]> goals, GoalSlotSyncData? slotData) =>
        GoalSyncNamespace.Inst.GetGoalTypeToActivate(goals);

    public static void SendTypeDifficultyStateAnalytics(GoalSlotSyncData slotData)
    {
        if (slotData.Id is not (GoalSlotKeys.DEFAULT or GoalSlotKeys.CLUBS))
            return;
        // The first quest of each kind gives the type for the lookup, hence the check for an empty
        // array. A kind for which the player has no record yet sends nothing.
        foreach (var kind in GoalDataDB.Inst?.GetGoalCollectionByType() ?? [])
            if (kind.Length > 0 && GetTypeData(kind[0].GetType(), slotData) is { } record)
                QuestAnalytics.SendDifficultyStateEvent(record.goalType.Data, slotData.Id, record.BaseDifficultyLevel);
    }
}
