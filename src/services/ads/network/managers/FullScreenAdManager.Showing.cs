/*
 * Shows a full-screen ad and follows it to its end. Show either refuses or calls DisplayAd, which
 * lets the main ad and the bid compete, opens a ShowFunnel for the winner, starts a watchdog and
 * calls the adapter. The handlers then match each network event to the current show or to the last
 * one dismissed from that source. A failure or dismissal reloads the source and tells the game.
 * ShowFunnel and shownFrom change together, as events are matched by both.
 */
namespace Brontal.Ads;

internal sealed partial class FullScreenAdManager
{
    private AdSource shownFrom;
    /// <summary>
    /// Ends the current show if the network does not report its end; none is started for an
    /// offerwall.
    /// </summary>
    private Routine? watchdog;

    /// <summary>By the bidding network, in a row.</summary>
    private int competitionsLost;

    public void Show(Placement? placement)
    {
        if (FindShowRefusal(placement) is var (reason, detail))
            Refuse(placement, reason, detail);
        else if (ShowFunnel.IsInShowingProcess)
            Refuse(placement, AdSkipReason.ALREADY_SHOWING);
        else if (!IsAdAvailable())
            Refuse(placement, AdSkipReason.NO_AD_READY);
        else
            DisplayAd(placement);
    }

    private void Refuse(Placement? placement, AdSkipReason reason, string detail = "")
    {
        SkipShowOpportunity(placement, reason.ToString(), detail);
        ads.OnShowFailed?.Invoke(reason.ToString());
    }

    private void DisplayAd(Placement? placement)
    {
        hasToldAvailable = false;
        (shownFrom, var competition) = SelectWinner();
        var funnel = ShowFunnel = new ShowFunnel(Type, shownFrom.Adapter.Mediator, placement);
        funnel.SetIsRequested(AdUnit);
        // Comes after SelectWinner, which still needs the load's state to compare the ads.
        shownFrom.Load.SetIsFinished();
        funnel.SetIsReady(shownFrom.Load, competition);
        ads.OnWillShow?.Invoke(funnel.Data.Network, funnel.Data.CreativeId);
        if (Type != AdType.OFFERWALL)
        {
            // Source and funnel are held in locals, so the watchdog ends this show even if a later
            // one has replaced the fields.
            var source = shownFrom;
            watchdog = Services.Engine.StartRoutine(
                funnel.ArtificialDismissDelayedProcess(() => HandleAdDismissed(source, funnel, AdDismissedReason.ARTIFICIAL_DISMISS)));
        }
        var name = AdsInternalConfig.ShouldForwardPlacementToMediator ? placement?.Primary ?? "" : "";
        shownFrom.Adapter.Show(Type, name, Type == AdType.REWARDED ? rewards.GetNextReward(funnel.Placement) : null);
        // Counted as soon as the adapter has been asked, without waiting for the shown event.
        Services.Eligibility.HandleImpression(Type, funnel.Placement);
    }

    /// <summary>A bid wins if it reaches the price that the main ad sets. One that loses too often is given up.</summary>
    private (AdSource Winner, AdCompetition? Competition) SelectWinner()
    {
        if (Bidder == null)
            return (Main, null);
        var (winner, status) = (Main, RtbEngineStatus.RTB_DISABLED);
        if (IsBiddingEnabled)
        {
            // Set before the choice, which reads it. With both ads ready and a floor of 2.0, a bid
            // of 2.0 wins and one of 1.9 loses; with no floor the comparison is false and the main
            // ad wins.
            Bidder.Load.FloorPrice = Services.Bidding.CalculateFloorPrice(Main.Load);
            (winner, status) = (IsMainAdAvailable, IsRtbAdAvailable) switch
            {
                (false, true) => (Bidder, RtbEngineStatus.RTB_ENABLED),
                (true, false) => (Main, Bidder.Load.FloorPrice == null ? RtbEngineStatus.RTB_SKIPPED : RtbEngineStatus.RTB_ENABLED),
                _ when Main.Load.Status != LoadStatus.LOADED => (Main, RtbEngineStatus.RTB_SKIPPED),
                _ => (Bidder.Load.Data.Cpm >= Bidder.Load.FloorPrice ? Bidder : Main, RtbEngineStatus.RTB_ENABLED),
            };
            if (winner == Bidder)
                competitionsLost = 0;
            else if (IsRtbAdAvailable && status == RtbEngineStatus.RTB_ENABLED)
                competitionsLost++;
            // The mediator has let its ad go.
            if (!IsMainAdAvailable && Main.Load.Status == LoadStatus.LOADED)
                RetryLoadAd(Main);
        }
        var competition = new AdCompetition(Type, AdUnit, Finished(Main), Finished(Bidder));
        competition.SetCompetitionFinished(winner.Load, status);
        // With a limit of 3, the fourth loss in a row drops the bidder's ad. No limit, or one
        // below 1, turns this off. A winning bid has just set the count to 0, so it is not
        // dropped.
        if (competitionsLost > 0 && Services.Bidding.GetCompetitionsLimit(Type) is >= 1 and var limit && competitionsLost > limit)
        {
            Bidder.Load.SetIsFinished();
            Bidder.Adapter.Dismiss(Type);
        }
        return (winner, competition);

        static LoadFunnel? Finished(AdSource source) => source.Load.HasFinishedLoadProcess ? source.Load : null;
    }

    /// <summary>A late event of an earlier show belongs to that one.</summary>
    private ShowFunnel? GetShowFunnelToHandleEvent(AdSource source) => source == shownFrom ? ShowFunnel : source.LastDismissed;

    private void HandleAdShown(AdSource source, string json)
    {
        if (GetShowFunnelToHandleEvent(source) is not { Status: not ShowStatus.NONE } funnel)
            return;
        var data = source.Adapter.GetImpressionData(json);
        // The end came before the report of the show. The impression is still recorded, but the
        // game is not called.
        if (funnel.HasBeenDismissed)
        {
            funnel.SetImpressionData(data);
            funnel.SendDisplayedEvent(true);
            return;
        }
        funnel.SetIsShowing(data, source.Adapter.Tag);
        if (funnel == ShowFunnel)
            TellShown();
    }

    private void HandleRewardedReward(AdSource source, string message)
    {
        if (GetShowFunnelToHandleEvent(source) is not { Status: not ShowStatus.NONE } funnel)
            return;
        var (reward, ofNetwork) = (rewards.GetLastReward(funnel.Placement), RewardsManager.GetMediatorReward(message));
        funnel.SetIsRewarded(reward);
        // A reward that comes after the dismissal still reaches the game while no other show has
        // begun; for an earlier show it goes into the funnel alone.
        if (funnel != ShowFunnel)
            return;
        ads.OnReward?.Invoke(ofNetwork.Currency, ofNetwork.Quantity);
        ads.OnRewardGiven?.Invoke(reward);
    }

    private void HandleAdShowFailed(string json)
    {
        if (ShowFunnel.Status == ShowStatus.NONE)
            return;
        var failure = FailureInfo.Parse(json);
        ShowFunnel.SetIsFailed(failure);
        // Stopped so that the watchdog does not later dismiss a show that has already failed.
        StopWatchdog();
        Reload(shownFrom, false);
        ads.OnShowFailed?.Invoke(failure.Reason.ToString());
        ExecuteOnAdAvailable();
    }

    /// <summary>The end of a show, told by the network, or by the watchdog where the network doesn't. The game hears of it once.</summary>
    private void HandleAdDismissed(AdSource source, ShowFunnel? funnel, AdDismissedReason reason)
    {
        var isArtificial = reason == AdDismissedReason.ARTIFICIAL_DISMISS;
        // The watchdog has no say once the show is dismissed. A network's own report after the
        // watchdog passes, but isNews is then false and OnFinished is not raised twice.
        if (funnel is not { Status: not ShowStatus.NONE } || isArtificial && funnel.HasBeenDismissed)
            return;
        var isCurrent = funnel == ShowFunnel;
        // Read before SetIsDismissed below, which would change the answer.
        var isNews = isCurrent && !funnel.HasBeenDismissed;
        if (isCurrent && !isArtificial)
            StopWatchdog();
        if (isCurrent && isArtificial && source == Bidder)
            source.Adapter.Dismiss(Type);
        // An impression was tracked but no shown event came, so the game hears of the show before
        // it hears of its end.
        if (!funnel.HasBeenDisplayed && funnel.ImpressionTracked)
        {
            funnel.SendDisplayedEvent(false);
            if (isCurrent)
                TellShown();
        }
        funnel.SetIsDismissed(reason);
        Reload(source, !isArtificial);
        if (isNews)
        {
            ads.OnFinished?.Invoke();
            ExecuteOnAdAvailable();
        }
        // Lets late events find this show once the other source is showing. Relies on isCurrent as
        // taken above, because the callbacks may have begun a new show.
        if (isCurrent)
            source.LastDismissed = funnel;
    }

    /// <summary>
    /// Reads ShowFunnel, so callers make sure first that the event belongs to the current show.
    /// </summary>
    private void TellShown()
    {
        ads.OnShown?.Invoke();
        ads.OnShownWithInfo?.Invoke(ShowFunnel.Data);
    }

    private void StopWatchdog()
    {
        Services.Engine.StopRoutine(watchdog);
        watchdog = null;
    }
}
