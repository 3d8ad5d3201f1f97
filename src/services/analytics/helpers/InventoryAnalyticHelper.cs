/// <summary>Tells of each change in what the player owns.</summary>
public static class InventoryAnalyticHelper
{
    /// <summary>
    /// Both lambdas pass the same ten values in the same order, so a new value has to be added to
    /// both. An exception that leaves the trial becomes a warning in Trials.Run and does not reach
    /// the caller.
    /// </summary>
    public static void SendEventForInventoryChange(string item, int diff, string? source, string? zuvSessionId, int currentCount,
        string? sourceId, string? itemId, string? guid, string? transactionId, string? betupMultiplier) => Trials.Run(
        AnalyticsMigrationExperimentNames.Inventory,
        () => LorvaneAnalyticsV2.SendInventoryEvent(item, diff, source, zuvSessionId, currentCount, sourceId, itemId, guid, transactionId,
            betupMultiplier),
        () => Trials.Events.InventoryEvent.Send(item, diff, source, zuvSessionId, currentCount, sourceId, itemId, guid, transactionId,
            betupMultiplier));
}
