/// <summary>Win with cards left in the stock.</summary>
public sealed class GoalSurplusStockCardsData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalSurplusStockCardsSyncData);

    public static void ReportProgress(int surplusStockCards)
    {
        // One win can add several steps, cut to what is left: at 17 of 20, 5 cards add 3. Zero
        // cards add nothing.
        if (GoalReport.IsAvailable)
            GoalReport.Add<GoalSurplusStockCardsData, GoalSurplusStockCardsSyncData>(surplusStockCards);
    }
}

public sealed class GoalSurplusStockCardsSyncData : GoalAmountSyncData
{
    public override Type GetStaticDataType() => typeof(GoalSurplusStockCardsData);
}
