using System.Collections;

/// <summary>
/// What was won in an event and not fetched before the next one began. The server pays it as on the event's own screen, so meanwhile the player's points
/// are those of the past event again. What nobody answers is given on another map.
/// </summary>
public class SeasonalEventLeftPrizes(ISeasonalEventConfig config, ISeasonalEventProgress progress, ISeasonalEventSyncNamespace syncData,
    ISeasonalEventStatusModel status, ISeasonalEventRewardClaimer claimer, IGenericDialogManager dialogs, IIntegratedNetwork network)
{
    /// <summary>In seconds.</summary>
    private const float Patience = 5;

    public IEnumerator DoStep()
    {
        if (network.NetworkStatusDetector.CurrentStatus != NetworkStatus.Online)
            yield break;
        foreach (var id in syncData.UnsettledEvents.ToArray())
            if (config.GetEvent(id) is { } past && past.GetTimeRemaining() < TimeSpan.Zero)
                yield return DoGive(past);
    }

    private IEnumerator DoGive(ISeasonalEventCalendaryEntryConfig past)
    {
        while (AnnouncementController.Inst.OrNull()?.IsShowing() == true)
            yield return null;
        var (current, isSettled) = (syncData.CurrentEventId ?? "", false);
        yield return new RunAfterCurrentCoroutine(failure =>
        {
            if (failure is not UpdateManagerShutdownException)
                Return();
        });
        syncData.ChangeEvent(past.Id);
        progress.EventCurrentlyPlaying = past;
        yield return DoAskWhatWasFetched(past.Id);
        if (status.IsUpdating || status.FinishedInFailure)
            yield break;
        if (progress.CanClaimNextReward())
            yield return dialogs.Alert(config.GetGeneralConfig(past).EventNameKey, "event_left_prize");
        while (progress.CanClaimNextReward())
        {
            var tier = progress.LastTierClaimed;
            yield return DoClaim(past);
            if (progress.LastTierClaimed == tier)
                yield break;
        }
        isSettled = true;

        void Return()
        {
            progress.EventCurrentlyPlaying = null;
            syncData.ChangeEvent(current);
            if (isSettled)
                syncData.Settle(past.Id);
            progress.SyncStatusModelFromServer();
        }
    }

    /// <summary>Nobody opens the event that runs now with the answer for the past one.</summary>
    private IEnumerator DoAskWhatWasFetched(string eventId)
    {
        yield return InputBlocker.Hold();
        for (var end = Clock.RealTime + Patience; status.IsUpdating && Clock.RealTime < end;)
            yield return null;
        if (status.IsUpdating)
            yield break;
        status.SetEventRequestParam(eventId);
        status.Update([Patience]);
        while (status.IsUpdating)
            yield return null;
    }

    private IEnumerator DoClaim(ISeasonalEventCalendaryEntryConfig past)
    {
        var (tier, isSeen) = (progress.LastTierClaimed, false);
        claimer.RewardSequenceFinished += See;
        yield return new RunAfterCurrentCoroutine(_ => claimer.RewardSequenceFinished -= See);
        claimer.ClaimNextReward(past);
        while (claimer.IsClaiming || progress.LastTierClaimed > tier && !isSeen)
            yield return null;

        void See() => isSeen = true;
    }
}
