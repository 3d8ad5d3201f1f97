/// <summary>What the analytics hear of a chain.</summary>
public interface IChainedEventAnalytics
{
    void FireEventSpawnAnalytic(string mainEventId, int totalEventNum);

    void FireEventInProgressAnalytic(string mainEventId, string chainedEventId, int currProgressEventNum, int totalEventNum, string dayNumStr);

    void FireEventCompletedAnalytic(string mainEventId, string chainedEventId, int currCompletedEventNum, int totalEventNum, string dayNumStr);

    void FireEventFailedAnalytic(string mainEventId, string chainedEventId, int currFailedEventNum, int totalEventNum, string dayNumStr);

    void FireRewardCollectAnalytic(string mainEventId, int currCompletedEventNum, int totalEventNum, string dayNumStr, string rewardId);

    void FireEventDismissClickAnalytic(string mainEventId, int currCompletedEventNum, int totalEventNum, string dayNumStr);

    void FireEventResetAnalytic(string mainEventId);
}

/// <summary>
/// Each Fire method builds one UI event with About or Of, adds what is special to it and passes it
/// to Send. The helpers fix which slot holds what, so moving a value there moves it in each report
/// that uses them.
/// </summary>
public sealed class ChainedEventAnalytics(ILorvaneAnalyticsV2Service analytics) : IChainedEventAnalytics
{
    public static readonly string ACTION = "chained_event";

    /// <summary>
    /// At the spawn there is no progress or day to tell, so this starts from About and adds only
    /// the total; value_int and location stay unset.
    /// </summary>
    public void FireEventSpawnAnalytic(string mainEventId, int totalEventNum) => Send(About("spawn", mainEventId).value_int2(totalEventNum));

    public void FireEventInProgressAnalytic(string mainEventId, string chainedEventId, int currProgressEventNum, int totalEventNum, string dayNumStr) =>
        Send(Of("progress", mainEventId, currProgressEventNum, totalEventNum, dayNumStr).value_varchar4(chainedEventId));

    public void FireEventCompletedAnalytic(string mainEventId, string chainedEventId, int currCompletedEventNum, int totalEventNum, string dayNumStr) =>
        Send(Of("completed", mainEventId, currCompletedEventNum, totalEventNum, dayNumStr).value_varchar4(chainedEventId));

    public void FireEventFailedAnalytic(string mainEventId, string chainedEventId, int currFailedEventNum, int totalEventNum, string dayNumStr) =>
        Send(Of("failed", mainEventId, currFailedEventNum, totalEventNum, dayNumStr).value_varchar4(chainedEventId));

    /// <summary>
    /// The reward goes into value_varchar5. The slot value_varchar4 stays unset, as it holds the
    /// chained event's id in the progress, completed and failed reports.
    /// </summary>
    public void FireRewardCollectAnalytic(string mainEventId, int currCompletedEventNum, int totalEventNum, string dayNumStr, string rewardId) =>
        Send(Of("reward_collect", mainEventId, currCompletedEventNum, totalEventNum, dayNumStr).value_varchar5(rewardId));

    public void FireEventDismissClickAnalytic(string mainEventId, int currCompletedEventNum, int totalEventNum, string dayNumStr) =>
        Send(Of("dismiss_click", mainEventId, currCompletedEventNum, totalEventNum, dayNumStr));

    public void FireEventResetAnalytic(string mainEventId) => Send(About("reset", mainEventId));

    /// <summary>
    /// The part common to all reports. The spawn of a chain "A" with 5 events has the action
    /// chained_event, "spawn" in value_varchar2, "A" in value_varchar3 and, from the caller, 5 in
    /// value_int2.
    /// </summary>
    private static IUIEventBuilder About(string what, string chainId) => new UIEventBuilder().action(ACTION).value_varchar2(what).value_varchar3(chainId);

    /// <summary>
    /// Adds the place in the chain: event 2 of 5 gives 2 in value_int and 5 in value_int2. What the
    /// count counts depends on the caller: the event in progress, the completed or the failed one.
    /// </summary>
    private static IUIEventBuilder Of(string what, string chainId, int count, int total, string day) =>
        About(what, chainId).value_int(count).value_int2(total).location(day);

    /// <summary>
    /// Builds the event, so all fields have to be set on the builder before it comes here.
    /// </summary>
    private void Send(IUIEventBuilder report) => analytics.SendUIEvent(report.Build());
}
