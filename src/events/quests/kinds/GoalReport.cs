/// <summary>Tells the running quests of one kind what happened.</summary>
internal static class GoalReport
{
    public static bool IsAvailable => Services.Of<ISolitaireFeatureAvailability>().IsQuestProgressAvailable();

    /// <param name="prepare">What the quest takes over from its record before it is asked whether this counts.</param>
    public static void ForEach<TGoal, TRecord>(Action<TGoal, TRecord> tell, Action<TGoal, TRecord>? prepare = null)
        where TGoal : GoalBaseData where TRecord : GoalSyncBaseData
    {
        foreach (var record in QuestSyncController.GetActiveGoalsOfType<TRecord>())
        {
            if (record.GetGoalData() is not TGoal goal)
                continue;
            prepare?.Invoke(goal, record);
            if (goal.IncrementCriteriaMet(record))
                tell(goal, record);
        }
    }

    public static void Add<TGoal, TRecord>(int amount, Action<TGoal, TRecord>? prepare = null)
        where TGoal : GoalBaseData where TRecord : GoalSyncBaseData
    {
        if (amount > 0)
            ForEach<TGoal, TRecord>((_, record) => record.AddProgress(amount, true, false), prepare);
    }

    /// <summary>The club's quest, if it is of this kind.</summary>
    public static void AddToClub<TGoal>(int amount) where TGoal : GoalBaseData
    {
        var club = CQV2Manager.Inst;
        if (club.GetClubQuestModel() != null && GoalDataDB.Inst?.GetGoalById(club.GetClubQuestGoalId()) is TGoal goal && club.CanAddClubQuestProgress())
            club.AddClubQuestProgress(goal.id, amount, false);
    }
}

/// <summary>The record of a quest that counts amounts, which may be larger than what is left.</summary>
public abstract class GoalAmountSyncData : GoalTimedSyncData
{
    public override void AddProgress(int progressDelta, bool flush, bool debugOverride) =>
        base.AddProgress(Math.Min(progressDelta, Target - Current), flush, debugOverride);
}
