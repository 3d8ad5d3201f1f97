/// <summary>To which event and to which club a quest belongs.</summary>
public static partial class QuestAnalytics
{
    private static IEventHubFeatureConfig Hub => Services.Of<IEventHubFeatureConfig>();

    /// <summary>
    /// A running chained event that contains the goal comes first. Failing that, the special event
    /// goal's own questChain is used, and an empty string if there is none.
    /// </summary>
    public static string GetChainIdForGoal(string? goalId) => Guarded("GetChainIdForGoal error", "", () =>
        ChainedEventsSyncService.Inst.GetCurrentEventId is { Length: > 0 } current
        && Hub.GetChainedEventConfigForId(current)?.GetChainedEventIdIfFoundQuestAsTuple(goalId ?? "") is { Found: true } chain
            ? chain.ChainId
            : GoalDataDB.Inst?.TryGetSpecialEventGoal(goalId)?.questChain ?? "");

    public static string GetSequentialIdForGoal(string? goalId) => Guarded("GetSequentialIdForGoal error", "", () =>
        Hub.FindSequentialEventConfigContainingGoalId(goalId ?? "")?.Id ?? "");

    public static string GetAttr46ClubString()
    {
        const string Label = "clubMinReqMembers: ";
        // Without a quest model the label stands alone with nothing after it, just as it does
        // after an error.
        return Guarded("GetAttr46ClubString error", Label, static () => $"{Label}{CQV2Manager.Inst.GetClubQuestModel()?.minReqMembers}");
    }

    /// <summary>
    /// For events that know their slot; those that know only the goal use ClubTextForGoal, which
    /// compares ids instead.
    /// </summary>
    private static string ClubTextForSlot(string? slotId) => slotId == GoalSlotKeys.CLUBS ? GetAttr46ClubString() : "";

    private static string ClubTextForGoal(string? goalId) => Guarded("IsClubQuestGoal error", "", () =>
        !string.IsNullOrEmpty(goalId) && goalId == CQV2Manager.Inst.GetClubQuestGoalId() ? GetAttr46ClubString() : "");

    /// <summary>
    /// Runs a lookup and turns any exception into the given default. The lookups go through
    /// singletons and configs that may not be ready, and a failure there should cost one field, not
    /// the whole quest event.
    /// </summary>
    private static string Guarded(string error, string otherwise, Func<string> look)
    {
        try
        {
            return look();
        }
        catch (Exception exception)
        {
            HOKU.Error(error, HOKU.Topic.QUESTS, exception);
            return otherwise;
        }
    }
}
