/// <summary>The star for a long streak.</summary>
public sealed class GoalStreakStarData : GoalStarData
{
    /// <summary>
    /// Public because the sanctuary's streak star quest uses the same title.
    /// </summary>
    public const string OnboardingTitle = "daily_quests_streak_star_count_sin";

    protected override string OnboardingTitleId => OnboardingTitle;

    public override Type GetSyncDataType() => typeof(GoalStreakStarSyncData);

    public static void ReportProgress()
    {
        // TakeLevel sets each record's level on the goal before the goal is asked whether this
        // counts; otherwise the check could run against a level left from elsewhere.
        if (GoalReport.IsAvailable)
            GoalReport.Add<GoalStreakStarData, GoalStreakStarSyncData>(1, TakeLevel);
    }

    protected override bool HasStar(LevelStatusData status) => status.streaked;
}

public sealed class GoalStreakStarSyncData : GoalStarSyncData
{
    public override Type GetStaticDataType() => typeof(GoalStreakStarData);
}
