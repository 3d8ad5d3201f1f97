/// <summary>What happened goes to every event that counts it: first to those that the player has alone, then to the ranked ones.</summary>
public sealed partial class GoalSpecialEventData
{
    public static List<GoalSpecialEventData> GetRankedEvents() => [.. All.Where(static goal => goal.isRanked)];

    public static void ReportProgress(ProgressType pType, int progressDelta, string? questChainID = null)
    {
        var isFromLevel = IsProgressTypeEarnedFromLevel(pType);
        if (!isFromLevel || CanReportProgressOnCurrentLevel())
            SendProgressToGenericLeaderboard(pType, progressDelta);
        foreach (var goal in isFromLevel ? Counting : Running)
            if (goal.progressType == pType && (pType != ProgressType.QUEST_CHAIN || goal.questChain == questChainID))
                AddToProgressForGoal(goal, progressDelta);
    }

    public static void GameEnded()
    {
        var cleared = Services.Of<ICardsCleared>();
        foreach (var goal in Counting)
            if (cleared.GetNumClearedForProgressType(goal.progressType) is > 0 and var amount)
                AddToProgressForGoal(goal, amount);
    }

    /// <summary>A run is over.</summary>
    public static void ResetProgress(ProgressType pType)
    {
        foreach (var goal in Counting)
            if (goal.progressType == pType && goal.RecordOf<GoalSpecialEventSyncData>() is { } record && !record.IsComplete())
                record.ResetProgress();
    }

    public static void AddToProgressForGoal(GoalSpecialEventData goalBD, int progressDelta)
    {
        if (goalBD.RecordOf<GoalSpecialEventSyncData>() is not { } record)
            return;
        var wasComplete = record.IsComplete();
        if (!wasComplete)
            record.AddProgress(progressDelta, false, false);
        // A game reports its hearts before its win, which may open the race that they count for.
        var race = goalBD.isRanked ? goalBD : wasComplete ? null : GetRankedEvents().Find(race => race.id + RankedEventLocalPlayerData.QUALIFIER_SUFFIX == goalBD.id);
        race?.SendScore();
    }

    /// <summary>Points that an earlier run couldn't send: a race may end before the player wins again.</summary>
    public static void SendScoresOfRaces() => GetRankedEvents().FindAll(static race => race.IsInTimeWindow()).ForEach(static race => race.SendScore());

    public static void MarkRankedEventRewarded(string eventId)
    {
        foreach (var goal in GetRankedEvents())
            if (goal.id == eventId && goal.RecordOf<GoalSpecialEventSyncData>() is { } record && !record.IsComplete())
            {
                record.isRewarded.Data = true;
                record.Deactivate();
            }
        QuestSyncController.FlushQuestNamespaces();
    }

    public static void SendProgressToGenericLeaderboard(ProgressType pType, int progressDelta)
    {
        try
        {
            Services.Of<IGenericLeaderboardProgressManager>().SpecialEventProgressReported(pType, progressDelta);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in SendProgressToGenericLeaderboard", HOKU.Topic.LEADERBOARD_V2, exception);
        }
    }

    private static GoalSpecialEventData[] All => GoalDataDB.Inst?.specialEventGoals ?? [];

    private static List<GoalSpecialEventData> Running =>
        [.. All.Where(static goal => goal.IsInTimeWindow()).OrderBy(static goal => goal.isRanked)];

    /// <summary>Those for which the current level counts. A hunt leaves only marked levels to events, but the album's portraits are none.</summary>
    private static List<GoalSpecialEventData> Counting => CanReportProgressOnCurrentLevel() ? Running
        : GoalReport.IsAvailable ? Running.FindAll(static goal => goal.slotId == GoalSlotKeys.ALBUM) : [];

    private void SendScore()
    {
        if (RecordOf<GoalSpecialEventSyncData>() is { Current: > 0 } score)
            Locator.Inst.GetRequiredService<RankedEventPostScore>().CondtionallySendUpdateForQualifiedEvent(id, score.Current);
    }
}
