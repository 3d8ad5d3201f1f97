/// <summary>Reports the search for deals.</summary>
public sealed class PredeterminedGameAnalytics(ILorvaneAnalyticsV2Service analyticService) : IPredeterminedGameAnalytics
{
    private const string ACTION = "predetermined_game";

    public void SendWillTryToFindDealEvent() =>
        Send("SendWillTryToFindLevelEvent", static () => Event("will_find_deal"));

    public void SendFailedToFindDealEvent(bool forFirstTimePlay, float targetWinRate, int numTries, int seed) =>
        Send("SendFailedToFindLevelEvent", () => Event("find_deal_failed").value_int(numTries).value_varchar5(forFirstTimePlay.ToString())
            .value_varchar3(targetWinRate.ToString()).value_varchar6(seed.ToString()));

    /// <summary>
    /// The approximate win rate isn't a parameter: it is read from static state of
    /// PredeterminedGameSimulation while the event is built, so send the event before that state
    /// changes. The original first-session rate goes out as a number only if it is above 0.
    /// </summary>
    public void SendFoundDealEvent(bool forFirstTimePlay, float targetWinRate, int seed, string guid, bool isFirstSessionWinRate,
        float originalFirstSessionWinRate) =>
        Send("SendFoundLevelEvent", () => Event("find_deal_success").value_varchar5(forFirstTimePlay.ToString())
            .value_varchar3(targetWinRate.ToString()).value_varchar4(PredeterminedGameSimulation.ApproxWinRateOfLastOkLevel.ToString())
            .value_varchar6(seed.ToString()).attr36(guid).attr37(isFirstSessionWinRate.ToString())
            .attr38(originalFirstSessionWinRate > 0 ? originalFirstSessionWinRate.ToString() : ""));

    private static IUIEventBuilder Event(string what) => new UIEventBuilder().action(ACTION).value_varchar2(what);

    /// <summary>
    /// The event comes as a delegate so that it is built inside the try: a failure in building or
    /// in sending is logged and doesn't reach the game. The name serves the log only, and says
    /// Level where the methods say Deal.
    /// </summary>
    private void Send(string name, Func<IUIEventBuilder> build)
    {
        try
        {
            analyticService.SendUIEvent(build().Build());
        }
        catch (Exception e)
        {
            HOKU.Error($"PredeterminedGameAnalytics.{name} exception", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }
}
