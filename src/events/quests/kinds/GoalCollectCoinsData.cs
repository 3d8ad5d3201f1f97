/// <summary>Earn coins at the table.</summary>
public sealed class GoalCollectCoinsData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalCollectCoinsSyncData);

    public static void ReportProgress(long coinsCollected)
    {
        // Progress is an int. Without the cap a sum of 3,000,000,000 would wrap to a negative
        // number, and Add would drop it.
        if (GoalReport.IsAvailable)
            GoalReport.Add<GoalCollectCoinsData, GoalCollectCoinsSyncData>((int)Math.Min(coinsCollected, int.MaxValue));
    }
}

public sealed class GoalCollectCoinsSyncData : GoalAmountSyncData
{
    public override Type GetStaticDataType() => typeof(GoalCollectCoinsData);
}
