/// <summary>The advice to change the club: from its first word to some days of looking around, then some days in which old mates can follow.</summary>
public interface IClubRecommendationFlow
{
    void EndAnyExistingFlows();

    void NewPerkCelebrationWillShowInInbox(string perkEventId);

    void ClubChangeWasRecommended();

    void ClubChangeNoLongerRecommended();

    void PlaceIntoDiscoveryMode(string currentClubId);

    bool InDiscoveryMode();

    /// <summary>The club that the player left behind.</summary>
    string PriorClub();

    void JoinedClub();

    bool InNewClubMode();

    bool HasExistingState();

    void WipeAllState();
}

/// <inheritdoc cref="IClubRecommendationFlow"/>
public class ClubRecommendationFlow(ICurrentTimeService currentTimeService, IInboxClubRecommendationCoolDown inboxClubRecommendationCoolDown)
    : IClubRecommendationFlow
{
    private static ClubRecommendationSyncData Data => ClubRecommendationSyncData.Inst;

    private static bool IsOn => ClubsCfg.Inst?.inboxRecommendNewClubFeatureOn == true;

    private long Now => currentTimeService.Now.Ticks;

    /// <summary>
    /// Sets the stored flag even while the feature is off; AClubChangeWasRecommended then still
    /// answers false.
    /// </summary>
    public void ClubChangeWasRecommended()
    {
        Data.recommendingAClubChange.Data = true;
        Data.Flush(null);
    }

    public void ClubChangeNoLongerRecommended() => EndRecommendation(true);

    /// <summary>
    /// The switch only hides the stored flag and doesn't clear it, so a recommendation shows again
    /// once the feature is back on.
    /// </summary>
    public bool AClubChangeWasRecommended() => IsOn && Data.recommendingAClubChange.Data;

    public void PlaceIntoDiscoveryMode(string currentClubId)
    {
        // Doesn't flush yet, as the flush at the end covers the flag together with the new mode.
        EndRecommendation(false);
        (Data.inDiscoveryMode.Data, Data.discoveryModeStartedDateTimeTick.Data) = (true, Now);
        Data.discoveryModeCurrentClubId.Data = currentClubId;
        Data.Flush(null);
    }

    /// <summary>
    /// Not a pure query: it can end the mode and flush, see IsIn.
    /// </summary>
    public bool InDiscoveryMode() => IsIn(Data.inDiscoveryMode, Data.discoveryModeStartedDateTimeTick, ClubsCfg.Inst?.discoveryModeDurationInDays);

    public bool InNewClubMode() => IsIn(Data.inNewClubMode, Data.newClubModeStartedDateTimeTick, ClubsCfg.Inst?.newClubModeDurationInDays);

    /// <summary>
    /// Stays known in new-club mode and after a mode has run out; only EndModes and WipeAllState
    /// empty it.
    /// </summary>
    public string PriorClub() => Data.discoveryModeCurrentClubId.Data ?? "";

    /// <summary>
    /// In discovery mode, joining starts the new-club days and keeps the prior club's id, which is
    /// why EndModes isn't used here. Outside it, joining just settles an open recommendation. With
    /// the feature off neither happens.
    /// </summary>
    public void JoinedClub()
    {
        if (InDiscoveryMode())
        {
            (Data.inDiscoveryMode.Data, Data.discoveryModeStartedDateTimeTick.Data) = (false, 0);
            (Data.inNewClubMode.Data, Data.newClubModeStartedDateTimeTick.Data) = (true, Now);
            Data.Flush(null);
        }
        else if (AClubChangeWasRecommended())
            EndRecommendation(true);
    }

    /// <summary>
    /// Reads the stored flags directly, regardless of the feature switch and of the days. A mode
    /// that has run out therefore counts until InDiscoveryMode or InNewClubMode has cleared it.
    /// </summary>
    public bool HasExistingState() => inboxClubRecommendationCoolDown.InCoolDown() || inboxClubRecommendationCoolDown.IsRecommendationPendingInviteOrDismiss()
        || Data.recommendingAClubChange.Data || Data.inDiscoveryMode.Data || Data.inNewClubMode.Data;

    public void WipeAllState()
    {
        if (!HasExistingState())
            return;
        Data.WipeAllState();
        Data.Flush(null);
    }

    /// <summary>
    /// EndModes has to come last, because its flush also covers the recommendation flag.
    /// </summary>
    public void EndAnyExistingFlows()
    {
        EndRecommendation(false);
        EndModes();
    }

    public void NewPerkCelebrationWillShowInInbox(string perkEventId)
    {
        // For an event that isn't new, running modes go on untouched.
        if (!inboxClubRecommendationCoolDown.IsNewPerkCelebration(perkEventId))
            return;
        EndModes();
        inboxClubRecommendationCoolDown.ChangeToNewPerkEvent(perkEventId);
    }

    /// <summary>A mode whose days are over ends when somebody asks.</summary>
    private bool IsIn(SyncPrimitiveData<bool> mode, SyncPrimitiveData<long> start, int? days)
    {
        // Only full days count, as the division drops the rest: with 3 days allowed, 2 days and 23
        // hours give 2 and the mode goes on, and after 72 hours it ends. With the feature off the
        // answer is false, but the stored mode stays as it is.
        if (!IsOn || !mode.Data || (Now - start.Corrected(Now)) / TimeSpan.TicksPerDay < days)
            return IsOn && mode.Data;
        (mode.Data, start.Data) = (false, 0);
        Data.Flush(null);
        return false;
    }

    /// <summary>
    /// Pass false only if the caller flushes afterwards.
    /// </summary>
    private void EndRecommendation(bool flush)
    {
        Data.recommendingAClubChange.Data = false;
        inboxClubRecommendationCoolDown.DismissRecommendationMessage(flush);
        if (flush)
            Data.Flush(null);
    }

    /// <summary>
    /// Clears both modes with their start times and forgets the prior club, then flushes, including
    /// changes made just before by the caller.
    /// </summary>
    private static void EndModes()
    {
        Data.inDiscoveryMode.Data = Data.inNewClubMode.Data = false;
        Data.discoveryModeStartedDateTimeTick.Data = Data.newClubModeStartedDateTimeTick.Data = 0;
        Data.discoveryModeCurrentClubId.Data = "";
        Data.Flush(null);
    }
}
