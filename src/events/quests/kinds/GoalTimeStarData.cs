/// <summary>The star for speed.</summary>
public sealed class GoalTimeStarData : GoalStarData
{
    /// <summary>
    /// Public because the sanctuary's time star quest uses the same title.
    /// </summary>
    public const string OnboardingTitle = "daily_quests_time_star_count";

    protected override string OnboardingTitleId => OnboardingTitle;

    public override Type GetSyncDataType() => typeof(GoalTimeStarSyncData);

    public static void ReportProgress()
    {
        if (GoalReport.IsAvailable)
            GoalReport.Add<GoalTimeStarData, GoalTimeStarSyncData>(1, TakeLevel);
    }

    /// <summary>
    /// Decides which levels still lack the star, and so both whether the quest can start and which
    /// level it may draw.
    /// </summary>
    protected override bool HasStar(LevelStatusData status) => status.speeded;
}

public sealed class GoalTimeStarSyncData : GoalStarSyncData
{
    public override Type GetStaticDataType() => typeof(GoalTimeStarData);
}
