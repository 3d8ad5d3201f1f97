/// <summary>How far the player is with the advice to change the club.</summary>
public partial class ClubRecommendationSyncData : SyncDataPlayerNamespace
{
    private static ClubRecommendationSyncData? inst;

    public SyncPrimitiveData<bool> recommendingAClubChange = new();
    public SyncPrimitiveData<bool> inboxMsgPendingOptInOrDismiss = new();
    public SyncPrimitiveData<bool> inDiscoveryMode = new();
    /// <summary>
    /// In ticks, and 0 while the mode isn't running. It is set and cleared together with
    /// inDiscoveryMode, since the days are counted from it.
    /// </summary>
    public SyncPrimitiveData<long> discoveryModeStartedDateTimeTick = new();
    /// <summary>
    /// Outlives discovery mode, because the prior club is still asked for once the player has
    /// joined a new one.
    /// </summary>
    public SyncPrimitiveData<string> discoveryModeCurrentClubId = new("");
    public SyncPrimitiveData<string> currentPerkEventId = new("");
    public SyncPrimitiveData<string> priorPerkEventId = new("");
    public SyncPrimitiveData<int> dismissCount = new();
    public SyncPrimitiveData<string> lastDismissedPerkEventId = new("");
    public SyncPrimitiveData<long> coolDownStartTicks = new();
    public SyncPrimitiveData<bool> inNewClubMode = new();
    public SyncPrimitiveData<long> newClubModeStartedDateTimeTick = new();

    public static ClubRecommendationSyncData Inst => Loaded(ref inst);

    /// <summary>
    /// Resets each synced value declared here; a new one has to be added, or it survives the wipe.
    /// It doesn't flush, so the caller must.
    /// </summary>
    public void WipeAllState()
    {
        recommendingAClubChange.Data = inboxMsgPendingOptInOrDismiss.Data = inDiscoveryMode.Data = inNewClubMode.Data = false;
        // The int has to stand last in the chain: its value widens to long on the way left, while
        // a long couldn't be assigned to it.
        discoveryModeStartedDateTimeTick.Data = coolDownStartTicks.Data = newClubModeStartedDateTimeTick.Data = dismissCount.Data = 0;
        discoveryModeCurrentClubId.Data = currentPerkEventId.Data = priorPerkEventId.Data = lastDismissedPerkEventId.Data = "";
    }
}
