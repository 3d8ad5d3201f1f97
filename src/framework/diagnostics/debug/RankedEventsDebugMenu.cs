#if DEBUG
/// <summary>Lets the rewards of ranked events be claimed again.</summary>
public sealed class RankedEventsDebugMenu : AbstractChildDebugMenu
{
    public static long LastSentTime;

    public override void DrawGUI()
    {
        DebugGui.Label($"Last Sent Score   : {LastSentTime}");
        if (DebugGui.Button("Reset rewarded sync data"))
            ResetRewarded();
    }

    private static void ResetRewarded()
    {
        foreach (var goal in GoalDataDB.Inst?.specialEventGoals ?? [])
            if (goal.isRanked && GoalSyncNamespace.Inst.GetGoalForId(goal.id) is GoalSpecialEventSyncData state)
                state.isRewarded.Data = false;
        GoalSyncNamespace.Inst.Flush(null);
    }
}
#endif
