/// <summary>
/// Runs the timer that refills free plays. Update first starts the wait when no plays are left,
/// then gives the plays once the saved time has come and clears that time. The time lives in the
/// sync namespace, where 0 stands for no wait, and the label is made from the same value.
/// </summary>
public interface IClubSeasonalEventGameEntryRefreshManager
{
    /// <summary>Gives the free plays that are due.</summary>
    void Update();

    string GetTimeLabelUntilNextRefresh();
}

/// <summary>Brings free plays back some hours after the last one was used.</summary>
public sealed class ClubSeasonalEventGameEntryRefreshManager(IClubSeasonalEventSyncNamespace syncNamespace, IClubSeasonalEventManager eventManager,
    IStoreInventory inventory, ICurrentTimeService currentTime, ITimeUtils timeUtils, IClubSeasonalEventAnalytics analytics)
    : IClubSeasonalEventGameEntryRefreshManager
{
    private const string INVENTORY_SOURCE = "refresh";

    private int FreePlays => inventory.GetInventoryCountForRewardType(RewardType.CSE_FREEPLAYS);

    public void Update()
    {
        if (eventManager.TryGetCurrentSeason() is not { } season)
            return;
        // Also shortens a saved wait that is longer than a full one. With 4 hours per refresh at
        // 10:00, a saved 15:00 becomes 14:00, while 13:00 stays.
        if (FreePlays == 0 && (syncNamespace.GetNextGameEntryRefreshTime() is not { } next || next > currentTime.Now.AddHours(season.HoursPerRefresh)))
            SetNext(currentTime.Now.AddHours(season.HoursPerRefresh).Ticks);
        // Read anew, as the step above may just have set it. A time equal to now is already due.
        if (syncNamespace.GetNextGameEntryRefreshTime() is not { } due || due > currentTime.Now)
            return;
        inventory.ApplyDeltaForRewardType(RewardType.CSE_FREEPLAYS, season.PlaysPerRefresh, INVENTORY_SOURCE, true, "", "", "", false);
        // Without this the same due time would give plays again at the next Update.
        SetNext(0);
        analytics.SendPlaysEarnedFromTimerEvent(season.PlaysPerRefresh, FreePlays);
    }

    public string GetTimeLabelUntilNextRefresh()
    {
        // Call this while a wait is running; with no saved time it logs an error and gives empty
        // text.
        if (syncNamespace.GetNextGameEntryRefreshTime() is { } due)
            return timeUtils.GetTimeString(due - currentTime.Now);
        HOKU.Error("Don't call GetTimeLabelUntilNextRefresh() when there is no next refresh time.", HOKU.Topic.CLUB_SEASONAL_EVENT);
        return "";
    }

    private void SetNext(long ticks)
    {
        syncNamespace.SetNextGameEntryRefreshTime(ticks);
        syncNamespace.Flush();
    }
}
