// Where the event stands, and which levels count for it.
public abstract partial class BaseBingoEventManager
{
    private bool HasEvent => syncData.HasCurrentActiveEvent();

    private bool IsInProgress => IsEnabled && syncData.IsCurrentEventEligibleForProgression() && !Progression.AreAllRewardsClaimed();

    private bool IsRewardPendingClaim => !Progression.AreAllRewardsClaimed() && Progression.IsRewardReadyToCollect();

    public bool IsBingoEventActiveAndEligible(bool isEndOfWorld) =>
        IsInProgress && (isEndOfWorld || PlayfieldDataDB.IsMapTrack(lorvaneApp.TrackId)) && gameModes.IsGameTypeEligibleForEventProgress();

    public bool IsBingoEventActiveAndEligibleForLevelNodeIndicator() => IsInProgress
        && (PlayfieldDataDB.IsMapTrack(lorvaneApp.TrackId) || IslandController.Inst.OrNull() is { } map && PlayfieldDataDB.IsMapTrack(map.trackID))
        && gameModes.IsGameTypeEligibleForEventProgress();

    /// <summary>Both kinds wait while a prize of the first is to be fetched.</summary>
    public bool IsEligibleToReportBingoProgress(ILevelStatusData? levelStatusData) => IsBingoEventActiveAndEligible(false)
        && (lorvaneApp.IsCurrentLevelFromEndOfWorld() ? endOfWorldManager.IsOnProgressingLevel() : levelStatusData?.Completed != true)
        && !Services.Of<IBingoProgressionController>().IsRewardReadyToCollect();

    public bool IsEligibleToShowBingoIconOnPregame(ILevelStatusData? levelStatusData) => IsEligibleToReportBingoProgress(levelStatusData);

    public bool IsEligibleToShowInGameBingoProgress(ILevelStatusData? levelStatusData) => IsEligibleToReportBingoProgress(levelStatusData);

    public bool IsEligibleToUpdateStatusOnEventHud() => IsInProgress;

    /// <summary>Whether it has expired or not.</summary>
    public bool IsEligibleToUpdateRewardStatusOnEventHud() => IsEnabled && HasEvent && IsRewardPendingClaim;

    public bool ShouldResetEventOnSyncAfterRewardClaim() =>
        Progression.AreAllRewardsClaimed() || syncData.HasCurrentEventExpired() && !Progression.IsRewardReadyToCollect();

    private bool HasBegun(string eventId) => syncData.IsEventAlreadyTriggered(eventId);
}
