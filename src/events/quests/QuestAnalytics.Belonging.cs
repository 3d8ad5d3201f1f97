/// <summary>To which event and to which club a quest belongs.</summary>
public static partial class QuestAnalytics
{
    public static string GetChainIdForGoal(string? goalId) => Guarded("GetChainIdForGoal error", "", () => GoalDataDB.Inst?.TryGetSpecialEventGoal(goalId)?.questChain ?? "");

    public static string GetSequentialIdForGoal(string? goalId) => "";

    public static string GetAttr46ClubString()
    {
        const string Label = "clubMinReqMembers: ";
        return Guarded("GetAttr46ClubString error", Label, static () => $"{Label}{CQV2Manager.Inst.GetClubQuestModel()?.minReqMembers}");
    }

    private static string ClubTextForSlot(string? slotId) => slotId == GoalSlotKeys.CLUBS ? GetAttr46ClubString() : "";

    private static string ClubTextForGoal(string? goalId) => Guarded("IsClubQuestGoal error", "", () =>
        !string.IsNullOrEmpty(goalId) && goalId == CQV2Manager.Inst.GetClubQuestGoalId() ? GetAttr46ClubString() : "");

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
