/// <summary>
/// Reports purchases of more cards, and what becomes of their special cards, to analytics. Events
/// about a special card turn its type into a name through one shared table and go out as level
/// events, while the cards-left event takes the way through a static helper. A type that the table
/// lacks is still sent, under its enum name, with an error in the log.
/// </summary>
public sealed class MoreCardsAnalytics(ILorvaneAnalyticsV2Service analyticService) : IMoreCardsAnalytics
{
    /// <summary>
    /// Regular has no entry, so passing it logs an error and sends the name "Regular".
    /// </summary>
    private static readonly Dictionary<MoreCardTypes, string> cardTypeAnalyticMapping = new()
    {
        [MoreCardTypes.ForcedSplitCard] = "split_card",
        [MoreCardTypes.ForcedMokuRed] = "moku_red",
        [MoreCardTypes.ForcedMokuBlack] = "moku_black",
        [MoreCardTypes.ForcedPlus3] = "plus_3",
        [MoreCardTypes.ForcedWild] = "wild",
    };

    public void SendCardsLeftEvent(int fiveMoreCardsClicked, int pfCardsCount) =>
        CardsLeftAnalyticHelper.SendMoreCardsEvent(fiveMoreCardsClicked, pfCardsCount, null);

    public void SendLevelEvent(int totalMoreCardsUseCount) => analyticService.SendLevelEvent(new MoreCardsLevelEventParams(totalMoreCardsUseCount));

    public void SendHelperCardDealt(int position, MoreCardTypes cardType, int totalMoreCardsUseCount) => analyticService.SendLevelEvent(
        new HelperCardDealtLevelEventParams(position, totalMoreCardsUseCount, NameOf(cardType, "SendHelperCardDealt")));

    public void SendHelperCardFlippedFromStock(int position, MoreCardTypes cardType, int totalMoreCardsUseCount) => analyticService.SendLevelEvent(
        new HelperCardFlippedEventParams(position, totalMoreCardsUseCount, NameOf(cardType, "SendHelperCardFippedFromStock")));

    public void SendHelperCardUsed(int position, MoreCardTypes cardType, int totalMoreCardsUseCount) => analyticService.SendLevelEvent(
        new HelperCardUsedEventParams(position, totalMoreCardsUseCount, NameOf(cardType, "SendHelperCardUsed")));

    /// <summary>
    /// The sender is the caller's name for the log and does not go into the event.
    /// </summary>
    private static string NameOf(MoreCardTypes cardType, string sender)
    {
        if (cardTypeAnalyticMapping.TryGetValue(cardType, out var name))
            return name;
        HOKU.Error($"MoreCardsAnalytics.{sender} does not have an analytic mapping for:{cardType}, logging as:{cardType}", HOKU.Topic.NONE);
        return cardType.ToString();
    }
}
