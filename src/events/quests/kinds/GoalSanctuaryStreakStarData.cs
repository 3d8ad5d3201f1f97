/// <summary>The star for a long streak, for the animals: any level will do.</summary>
public sealed class GoalSanctuaryStreakStarData : GoalSanctuaryStarData
{
    protected override string OnboardingTitleId => GoalStreakStarData.OnboardingTitle;

    public override Type GetSyncDataType() => typeof(GoalSanctuaryStreakStarSyncData);

    public static void ReportProgress()
    {
        if (CanReport)
            GoalReport.Add<GoalSanctuaryStreakStarData, GoalSanctuaryStreakStarSyncData>(1, TakeTarget);
    }
}

public sealed class GoalSanctuaryStreakStarSyncData : GoalSanctuaryStarSyncData
{
    public override Type GetStaticDataType() => typeof(GoalSanctuaryStreakStarData);
}
