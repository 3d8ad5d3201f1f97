/*
 * Records the state and data of one ad load and sends an event for most changes. The usual path is
 * SetIsLoading, then SetIsLoaded or SetIsFailed, and SetIsFinished once a loaded ad is used or
 * given up. The order isn't enforced, so callers must keep it. ShowFunnel takes its mediator and
 * ad data from here when the ad is about to be shown.
 */
namespace Brontal.Ads;

internal enum LoadStatus
{
    NONE = 0,
    OPP_SKIPPED = 1,
    LOADING = 2,
    LOADED = 3,
    FINISHED = 4,
    FAILED = 5,
}

/// <summary>Follows one attempt to load an ad.</summary>
internal sealed class LoadFunnel(AdType type, AdMediator mediator) : Funnel(type, mediator, Placement.LoadPlacement)
{
    /// <summary>
    /// Gives the duration a start even if loading never begins; SetIsLoading sets it again, so
    /// waiting before the request isn't counted.
    /// </summary>
    private double startTime = Clock.RealTime;

    public LoadStatus Status { get; private set; }

    /// <summary>What a bid must reach, for a thousand impressions.</summary>
    public double? FloorPrice { get; set; }

    /// <summary>
    /// True for success and failure alike, but not for a skipped opportunity, where no load was
    /// started.
    /// </summary>
    public bool HasFinishedLoadProcess => Status is LoadStatus.LOADED or LoadStatus.FAILED or LoadStatus.FINISHED;

    public void SetIsOppSkipped(string reason, string reasonDetail)
    {
        Status = LoadStatus.OPP_SKIPPED;
        Report("ad_load_opp_skipped", ("reason", reason), ("reason_detail", reasonDetail));
    }

    /// <param name="main">For a bid, the main ad that it competes with.</param>
    public void SetIsLoading(string adUnitId, double? floorPrice = null, LoadFunnel? main = null)
    {
        (Status, AdUnitId, FloorPrice, startTime) = (LoadStatus.LOADING, adUnitId, floorPrice, Clock.RealTime);
        // A bid starts with the line item and network type of the main ad, so that its own request
        // event already carries them. A main ad that hasn't loaded has nothing to lend.
        if (main is { Status: LoadStatus.LOADED })
            Data = new ImpressionData { NetworkLineItemId = main.Data.NetworkLineItemId, NetworkType = main.Data.NetworkType };
        Report("ad_load_requested");
    }

    public void SetIsLoaded(ImpressionData data)
    {
        (Status, Data) = (LoadStatus.LOADED, Data.MergedWith(data));
        SendLoadedEvent();
    }

    /// <summary>Its ad has been chosen or given up.</summary>
    public void SetIsFinished() => Status = LoadStatus.FINISHED;

    public void SetIsFailed(FailureInfo failure)
    {
        Status = LoadStatus.FAILED;
        SendLoadFailedEvent(failure);
    }

    /// <summary>Also for an answer that comes too late.</summary>
    public void SendLoadedEvent() => Report("ad_loaded");

    /// <summary>
    /// Sends the event without touching Status, so a late failure can be reported while the funnel
    /// keeps the state it has.
    /// </summary>
    public void SendLoadFailedEvent(FailureInfo failure) =>
        Report("ad_load_failed", ("reason", failure.Reason.ToString()), ("reason_detail", failure.ReasonDetail));

    protected override object? ValueOf(string key) => key switch
    {
        "load_placement" => Placement.Primary,
        "load_placement_extras" => Placement.SerializeExtras(),
        "load_funnel_id" => FunnelId,
        "duration" => (long)((Clock.RealTime - startTime) * 1000),
        "floor_price_nimbus" => (float)(FloorPrice ?? 0),
        "ad_network_extras" => """{"unified_id_status":false}""",
        _ when key.StartsWith("ad_enabled_config") => ValueOf(key, AdsSupplyConfig.FindAdsEnabled(AdType), "Ads Enabled"),
        _ => base.ValueOf(key),
    };
}
