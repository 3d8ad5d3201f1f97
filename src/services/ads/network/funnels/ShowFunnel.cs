/*
 * Records the state of one ad display and sends an event for each step. A normal run goes from
 * SetIsRequested through SetIsReady, which attaches the load funnel and competition, to
 * SetIsShowing, perhaps SetIsRewarded, and SetIsDismissed. Reports draw on the attached objects
 * and fall back to defaults while they are missing. Two routines run beside this: one dismisses a
 * full-screen ad whose end isn't reported, the other collects frame times until the funnel is
 * finished.
 */
using System.Collections;
using Brontal.Analytics;

namespace Brontal.Ads;

internal enum ShowStatus
{
    NONE = 0,
    OPP_SKIPPED = 1,
    REQUESTED = 2,
    READY = 3,
    SHOWING = 4,
    DISMISSED = 5,
    REWARDED = 6,
    FAILED = 7,
}

/// <summary>Follows one ad from the wish to show it to its end.</summary>
internal sealed class ShowFunnel(AdType type, AdMediator mediator, Placement? placement)
    : Funnel(type, mediator, placement ?? Placement.NonePlacement)
{
    private FrameStatistics frames;
    private LoadFunnel? loadFunnel;
    private AdCompetition? competition;

    public ShowStatus Status { get; private set; }

    public bool HasBeenDisplayed { get; private set; }

    public bool HasBeenDismissed { get; private set; }

    /// <summary>The network has reported the impression, if not the display.</summary>
    public bool ImpressionTracked { get; private set; }

    /// <summary>
    /// The pattern binds before the &amp;&amp;, so the dismissal check applies to all four states,
    /// not just REWARDED.
    /// </summary>
    public bool IsInShowingProcess =>
        Status is ShowStatus.SHOWING or ShowStatus.REQUESTED or ShowStatus.READY or ShowStatus.REWARDED && !HasBeenDismissed;

    /// <summary>
    /// Status alone isn't enough: a reward that arrives after the dismissal sets it back to
    /// REWARDED, and HasBeenDismissed still marks the ad as over.
    /// </summary>
    public bool IsFinished => Status is ShowStatus.FAILED or ShowStatus.DISMISSED || HasBeenDismissed;

    public void SetIsOppSkipped(string reason, string reasonDetail, bool expired = false)
    {
        Status = ShowStatus.OPP_SKIPPED;
        Report("ad_display_opp_skipped", ("reason", reason), ("reason_detail", reasonDetail), ("from_expiration", expired));
    }

    public void SetIsRequested(string adUnitId)
    {
        (Status, AdUnitId) = (ShowStatus.REQUESTED, adUnitId);
        Report("ad_display_requested");
    }

    /// <summary>This is the ad that will be shown.</summary>
    public void SetIsReady(LoadFunnel load, AdCompetition? competition)
    {
        (Status, loadFunnel, this.competition, Mediator, Data) = (ShowStatus.READY, load, competition, load.Mediator, load.Data);
        Report("ad_will_display");
    }

    public void SetIsShowing(ImpressionData? data, string tag = "")
    {
        // The data goes in before the report, so that the displayed event carries the revenue and
        // network of this impression.
        SetImpressionData(data);
        Status = ShowStatus.SHOWING;
        SendDisplayedEvent(true, tag);
    }

    public void SetImpressionData(ImpressionData? data)
    {
        if (data == null)
            return;
        // Set only when there is data, so a display reported without any leaves the impression
        // open. The new data is merged into what the load funnel knew, and that result into the
        // data held here.
        ImpressionTracked = true;
        Data = Data.MergedWith((loadFunnel?.Data ?? new ImpressionData()).MergedWith(data));
    }

    /// <param name="fromDisplayedCallback">False where only the impression was reported.</param>
    public void SendDisplayedEvent(bool fromDisplayedCallback, string tag = "")
    {
        // Leaves Status alone, so an impression reported without a display callback marks the ad
        // as displayed but doesn't move it to SHOWING.
        HasBeenDisplayed = true;
        var callback = fromDisplayedCallback ? "onAdShown" : "onAdRevenuePaid";
        Report("ad_displayed", ("tapjoy_tag", tag), ("ad_network_extras", $$"""{"from_callback":"{{callback}}"}"""));
    }

    public void SetIsRewarded(Reward? reward)
    {
        // A rewarded ad still counts as being shown until its dismissal arrives, since the reward
        // can come while it is on screen.
        Status = ShowStatus.REWARDED;
        Report("ad_rewarded", ("reward_item", reward?.Currency ?? ""), ("reward_quantity", reward?.Quantity ?? 0));
    }

    public void Tapped() => Report("ad_clicked");

    public void SetIsFailed(FailureInfo failure)
    {
        Status = ShowStatus.FAILED;
        Report("ad_display_failed", ("reason", failure.Reason.ToString()), ("reason_detail", failure.ReasonDetail));
    }

    public void SetIsDismissed(AdDismissedReason reason)
    {
        // An artificial dismissal gives way to one already recorded. A dismissal with another
        // reason is reported even if it comes second.
        if (HasBeenDismissed && reason == AdDismissedReason.ARTIFICIAL_DISMISS)
            return;
        HasBeenDismissed = true;
        Report("ad_dismissed", ("reason", reason.ToString()));
        Status = ShowStatus.DISMISSED;
    }

    /// <summary>Ends a full-screen ad whose end no network reports, once it has gone from the screen.</summary>
    public IEnumerator ArtificialDismissDelayedProcess(Action dismiss)
    {
        var delay = AdsInternalConfig.GetFullscreenAdArtificialDismissDelaySeconds(AdType, Mediator);
        var look = AdsInternalConfig.GetCheckFullscreenAdVisibleInNativeSeconds(AdType, Mediator);
        var extra = AdsInternalConfig.GetFullscreenAdArtificialDismissExtraDelaySeconds(AdType, Mediator);
        // A negative delay turns the artificial dismissal off. A negative look interval only skips
        // the polling. With a delay of 5, a look of 1 and an extra of 2, an ad that leaves the
        // screen at 7.5 seconds is found gone at about 8 and dismissed at about 10.
        if (delay < 0)
            yield break;
        yield return new WaitForSeconds((float)delay);
        while (look >= 0 && PlatformHelper.IsFullscreenAdVisible && !IsFinished)
            yield return new WaitForSeconds((float)look);
        yield return new WaitForSeconds((float)extra);
        // Checked again because the network's own dismissal may have come during the waits.
        if (!HasBeenDismissed)
            dismiss();
    }

    /// <summary>For as long as a banner is up, how smoothly the game runs beside it.</summary>
    public IEnumerator CountFrames()
    {
        while (!IsFinished)
        {
            // A frame in which game time stands still has no length to measure and is left out.
            if (Clock.Delta > 0)
                frames.Add(Clock.Delta);
            yield return null;
        }
    }

    /// <summary>
    /// The first case must stay ahead of the other fps cases: without frames it yields null, which
    /// drops keys marked optional in the event table and avoids dividing by zero seconds. The
    /// variance is the squared deviation, so 2 gives 4, and is 0 below three frames. Keys not known
    /// here go to the base class, which throws on those it doesn't know either.
    /// </summary>
    protected override object? ValueOf(string key) => key switch
    {
        _ when key.StartsWith("fps_") && frames.Count == 0 => null,
        "fps_avg" => frames.Count / frames.Seconds,
        "fps_min" => frames.Low,
        "fps_max" => frames.High,
        "fps_welford_mean" => frames.Average,
        "fps_welford_variance" => frames.Count < 3 ? 0 : frames.Deviation * frames.Deviation,
        "display_placement" => Placement.Primary,
        "display_placement_extras" => Placement.SerializeExtras(),
        "display_funnel_id" => FunnelId,
        "load_funnel_id" => loadFunnel?.FunnelId ?? "unknown",
        "load_placement" => (loadFunnel?.Placement ?? Placement.NonePlacement).Primary,
        "load_placement_extras" => loadFunnel?.Placement.SerializeExtras(),
        "competition_id" => competition?.CompetitionId ?? "",
        "ad_mediator_competitor" => competition?.Loser?.Mediator ?? AdMediator.NONE,
        "impression_revenue_competitor" => competition?.Loser?.Data.Revenue ?? 0,
        "impression_precision_competitor" => competition?.Loser?.Data.Precision ?? "",
        "floor_price_nimbus" => competition?.FloorPrice ?? 0f,
        _ when key.StartsWith("supply_config") => ValueOf(key, AdsSupplyConfig.FindProperties(AdType, Placement), "Supply Config"),
        _ => base.ValueOf(key),
    };
}
