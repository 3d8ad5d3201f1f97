/// <summary>The star for speed, for the animals: any level will do.</summary>
public sealed class GoalSanctuaryTimeStarData : GoalSanctuaryStarData
{
    /// <summary>
    /// Shares its onboarding title with the ordinary time star quest.
    /// </summary>
    protected override string OnboardingTitleId => GoalTimeStarData.OnboardingTitle;

    public override Type GetSyncDataType() => typeof(GoalSanctuaryTimeStarSyncData);

    public static void ReportProgress()
    {
        // TakeTarget runs before the goal is asked whether this counts, so that check sees the
        // target stored when the quest began.
        if (CanReport)
            GoalReport.Add<GoalSanctuaryTimeStarData, GoalSanctuaryTimeStarSyncData>(1, TakeTarget);
    }
}

public sealed class GoalSanctuaryTimeStarSyncData : GoalSanctuaryStarSyncData
{
    public override Type GetStaticDataType() => typeof(GoalSanctuaryTimeStarData);
}
