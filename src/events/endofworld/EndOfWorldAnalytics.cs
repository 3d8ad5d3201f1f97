public interface IEndOfWorldAnalytics
{
    void SendShowScoreboardAnalytic();

    void SendFtueAnalytic();

    void SendMainUiOpenedAnalytic(EndOfWorldShowViewSource source);

    void SendMainUiClosedAnalytic();

    void SendMilestoneUnlockedAnalytic();

    void SendBeatPersonalBestAnalytic(int newBest, int previousBest);

    void SendMilestoneClaimedAnalytic(string rewardId, string giftboxGuid);

    void SendGetSeasonWinnerStartedEvent(PreviousNetworkCallStatus previousNetworkCallStatus, string eventId);

    void SendGetSeasonWinnerSuccessEvent(string eventId);

    void SendGetSeasonWinnerFailedEvent(string eventId, string error);

    void SendUpdateSeasonWinnerProgressStartedEvent(PreviousNetworkCallStatus previousNetworkCallStatus, string eventId, int newProgress);

    void SendUpdateSeasonWinnerProgressSuccessEvent(string eventId, int newProgress);

    void SendUpdateSeasonWinnerProgressFailedEvent(string eventId, int newProgress, string error);
}

/// <summary>What happens at the end of the world, as the game reports it.</summary>
public sealed class EndOfWorldAnalytics(ILorvaneAnalyticsV2Service analytics, IEndOfWorldManager endOfWorldManager, IEndOfWorldSyncNamespace syncNamespace)
    : IEndOfWorldAnalytics
{
    private string SeasonId => endOfWorldManager.GetCurrentSeason(false)?.Id ?? "null";

    public void SendShowScoreboardAnalytic() => Send(OfSeason("reveruv_clicked")
        .value_int(syncNamespace.CurrentSeasonProgressingLevelIndex).value_int2(syncNamespace.AllTimeMaxCompletedLevelNum));

    public void SendFtueAnalytic() => Send(OfSeason("ftue"));

    public void SendMainUiOpenedAnalytic(EndOfWorldShowViewSource source) =>
        Send(OfSeason("main_ui_opened").value_varchar3(source == EndOfWorldShowViewSource.NotDefined ? "" : $"{source}"));

    public void SendMainUiClosedAnalytic() => Send(OfSeason("main_ui_closed"));

    public void SendMilestoneUnlockedAnalytic() => Send(OfSeason("milestone_unlocked")
        .value_int(syncNamespace.CurrentSeasonLastMilestoneRewardCollected + 1).value_int2(syncNamespace.CurrentSeasonProgressingLevelIndex));

    public void SendBeatPersonalBestAnalytic(int newBest, int previousBest) => Send(OfSeason("beat_best_score").value_int(newBest).value_int2(previousBest));

    public void SendMilestoneClaimedAnalytic(string rewardId, string giftboxGuid) => Send(OfSeason("milestone_claimed")
        .value_varchar3(rewardId).value_varchar5(giftboxGuid)
        .value_int(syncNamespace.CurrentSeasonLastMilestoneRewardCollected).value_int2(syncNamespace.CurrentSeasonProgressingLevelIndex));

    public void SendGetSeasonWinnerStartedEvent(PreviousNetworkCallStatus previousNetworkCallStatus, string eventId) => Send(Of("get_winner_start", eventId));

    public void SendGetSeasonWinnerSuccessEvent(string eventId) => Send(Of("get_winner_success", eventId));

    public void SendGetSeasonWinnerFailedEvent(string eventId, string error) => Send(Of("get_winner_fail", eventId).attr36(error));

    public void SendUpdateSeasonWinnerProgressStartedEvent(PreviousNetworkCallStatus previousNetworkCallStatus, string eventId, int newProgress) =>
        Send(Of("update_progress_start", eventId).value_int(newProgress));

    public void SendUpdateSeasonWinnerProgressSuccessEvent(string eventId, int newProgress) =>
        Send(Of("update_progress_success", eventId).value_int(newProgress));

    public void SendUpdateSeasonWinnerProgressFailedEvent(string eventId, int newProgress, string error) =>
        Send(Of("update_progress_fail", eventId).value_int(newProgress).attr36(error));

    private static IUIEventBuilder Of(string what, string season) => new UIEventBuilder().action("end_of_world").value_varchar2(what).value_varchar6(season);

    private IUIEventBuilder OfSeason(string what) => Of(what, SeasonId);

    private void Send(IUIEventBuilder builder) => analytics.SendUIEvent(builder.Build());
}
