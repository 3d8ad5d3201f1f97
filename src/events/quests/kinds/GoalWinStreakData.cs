/*
 * Keeps streaks for special events and for the player's own quests. ReportProgress has to be
 * called after lost games too, since that call is what resets a streak. The two event counts
 * follow separate flags, so one can go on while the other starts anew.
 */
using static GoalSpecialEventData;

/// <summary>Win games in a row: a lost one begins it anew.</summary>
public sealed class GoalWinStreakData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalWinStreakSyncData);

    public static void ReportProgress(bool thisGameWon, bool wonForNewLevelRequirement)
    {
        if (!GoalReport.IsAvailable)
            return;
        TellEvents(ProgressType.WIN_STREAK_GAMES, thisGameWon);
        TellEvents(ProgressType.WIN_STREAK_NEW_GAMES, wonForNewLevelRequirement);
        GoalReport.ForEach<GoalWinStreakData, GoalWinStreakSyncData>((_, record) =>
        {
            if (thisGameWon)
                record.AddProgress(1, true, false);
            else
                record.ResetProgress();
        });
    }

    private static void TellEvents(ProgressType type, bool goesOn)
    {
        // The class name is needed: the plain name would find this class's own ReportProgress
        // first.
        if (goesOn)
            GoalSpecialEventData.ReportProgress(type, 1);
        else
            ResetProgress(type);
    }
}

public sealed class GoalWinStreakSyncData : GoalTimedSyncData
{
    public override Type GetStaticDataType() => typeof(GoalWinStreakData);
}
