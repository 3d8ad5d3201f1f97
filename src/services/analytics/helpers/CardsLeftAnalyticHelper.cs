/// <summary>Tells how many cards are left.</summary>
public static class CardsLeftAnalyticHelper
{
    /// <summary>
    /// Looked up at each use, and the uses are inside the newer form's lambdas, so the newer events
    /// are not touched unless that form runs.
    /// </summary>
    private static LorvaneEvents.EventDefinitions.CardsLeftEventSet V3CardsLeftEvents => Trials.Events.CardsLeft;

    public static void SendCardsLeftEvent(string source, int moreCardsUsed, int count) => RunTrial(
        () => LorvaneAnalyticsV2.SendCardsLeftEvent(source, moreCardsUsed, count, null, null, null, null),
        () => V3CardsLeftEvents.CardsLeftEvent.Send(source, moreCardsUsed, count));

    /// <summary>
    /// The older form tells its kinds of event apart by the source text, here "more_cards". The
    /// newer one has an event for each kind and needs no such text.
    /// </summary>
    public static void SendMoreCardsEvent(int moreCardsCount, int count, string? stockCardsDealt) => RunTrial(
        () => LorvaneAnalyticsV2.SendCardsLeftEvent("more_cards", moreCardsCount, count, stockCardsDealt, null, null, null),
        () => V3CardsLeftEvents.MoreCardsCardsLeftEvent.Send(moreCardsCount, count, stockCardsDealt));

    /// <summary>The older form does not tell what was dealt.</summary>
    public static void SendGameEndCardsLeftEvent(int moreCardsCount, int count, string? stockCardsDealt, string? anyItemsUsedThisLevel,
        string? anyUsefulItemsUsedThisLevel, string? hazardsSeenCounts) => RunTrial(
        () => LorvaneAnalyticsV2.SendCardsLeftEvent("game_end", moreCardsCount, count, null, anyItemsUsedThisLevel, anyUsefulItemsUsedThisLevel,
            hazardsSeenCounts),
        () => V3CardsLeftEvents.CardsLeftGameEndEvent.Send(moreCardsCount, count, stockCardsDealt, anyItemsUsedThisLevel,
            anyUsefulItemsUsedThisLevel, hazardsSeenCounts));

    /// <summary>
    /// Both sends are passed as actions, so nothing goes out before Trials.Run picks. The events
    /// share one experiment name and so migrate together.
    /// </summary>
    private static void RunTrial(Action v2Operation, Action v3Operation) =>
        Trials.Run(AnalyticsMigrationExperimentNames.CardsLeft, v2Operation, v3Operation);
}
