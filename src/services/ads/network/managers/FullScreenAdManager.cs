using System.Collections;

namespace Brontal.Ads;

/// <summary>
/// Loads ads that cover the screen and shows them. An ad of the mediator comes first; then the bidding network is asked for one that pays more.
/// When one is shown, the better of the two wins.
/// </summary>
internal sealed partial class FullScreenAdManager : AdTypeManager
{
    private readonly FullScreenAds ads;
    private readonly RewardsManager rewards = new();
    private bool shouldTellLoaded;
    private bool hasToldAvailable;
    private bool hasReportedShield;

    public FullScreenAdManager(AdType type, AdServices services, MediatorAdapter main, MediatorAdapter? bidder, FullScreenAds ads)
        : base(type, services, main, bidder)
    {
        (this.ads, shownFrom) = (ads, Main);
        ListenTo(Main);
        if (Bidder != null)
            ListenTo(Bidder);
    }

    private bool IsMainAdAvailable => IsMainEnabled && Main.Adapter.IsAvailable(Type);

    private bool IsRtbAdAvailable => IsBiddingEnabled && Bidder!.Adapter.IsAvailable(Type);

    public bool IsAvailable(Placement? placement) => MayShow(placement) && IsAdAvailable();

    /// <param name="tellsLoaded">Whether the game hears of it when there is an ad.</param>
    public void Load(bool tellsLoaded)
    {
        shouldTellLoaded = tellsLoaded;
        if (Services.Shield.IsStaticShieldEnabled())
            SkipLoad(AdSkipReason.AD_DISABLED, Services.Shield.GetSkipReasonDetail()!);
        else if (Services.Eligibility.FindRefusal(Type, null) is { } refusal)
            SkipLoad(refusal, Supply);
        else if (ShowFunnel.IsInShowingProcess)
            SkipLoad(AdSkipReason.ALREADY_SHOWING);
        else if (IsAdAvailable())
        {
            SkipLoad(AdSkipReason.ALREADY_LOADED);
            ExecuteOnAdLoaded();
        }
        else if (IsInLoadProcess)
            SkipLoad(AdSkipReason.ALREADY_LOADING);
        else
            LoadMainAd(false);
    }

    private void SkipLoad(AdSkipReason reason, string detail = "") => SkipLoadOpportunity(reason.ToString(), detail);

    private bool IsAdAvailable() => IsMainAdAvailable || IsRtbAdAvailable;

    private void ListenTo(AdSource source)
    {
        var events = source.Adapter.EventsOf(Type);
        events.Loaded += json => HandleLoaded(source, json);
        events.LoadFailed += json => HandleLoadFailed(source, json);
        events.Shown += json => HandleAdShown(source, json);
        events.ShowFailed += HandleAdShowFailed;
        events.Impression += json => ShowFunnel.SetImpressionData(shownFrom.Adapter.GetImpressionData(json));
        events.UserRewarded += message => HandleRewardedReward(source, message);
        events.Dismissed += () => HandleAdDismissed(source, GetShowFunnelToHandleEvent(source), AdDismissedReason.NONE);
        events.Clicked += () => ShowFunnel.Tapped();
    }

    private void Reload(AdSource source, bool force)
    {
        if (source == Main)
            LoadMainAd(force);
        else
            LoadRtbAd();
    }

    /// <param name="force">Doesn't wait for a retry that is planned already.</param>
    private void LoadMainAd(bool force)
    {
        if (!IsMainEnabled)
        {
            SkipLoad(AdSkipReason.AD_DISABLED, Demand);
            LoadRtbAd();
        }
        else if ((force || !IsBusy(Main)) && MayRequest(Main))
        {
            Main.BeginLoad(AdUnit);
            Main.Requests++;
            Main.Adapter.Load(Type);
        }
    }

    /// <summary>Asks for an ad that is worth more than the mediator's. Without a price to beat there is nothing to ask for.</summary>
    private void LoadRtbAd()
    {
        if (!IsBiddingEnabled)
        {
            if (Bidder != null && Services.Bidding.ShouldTrackDisabled)
                SkipLoad(AdSkipReason.AD_DISABLED, $"{Demand} - RTB");
        }
        else if (!IsBusy(Bidder!) && MayRequest(Bidder!) && Services.Bidding.CalculateFloorPrice(Main.Load) is { } floorPrice)
        {
            Bidder!.BeginLoad(AdUnit, floorPrice, Main.Load);
            Bidder.Requests++;
            Bidder.Adapter.Load(Type, floorPrice);
        }
    }

    private static bool IsBusy(AdSource source) => source.IsRetrying || source.IsLoading;

    /// <summary>Later, if the player may see none now, or the last one hasn't been used yet.</summary>
    private bool MayRequest(AdSource source)
    {
        if (Services.Shield.GetSkipReasonDetail() is { } shielded)
        {
            if (!hasReportedShield)
                SkipLoad(AdSkipReason.AD_DISABLED, shielded);
            hasReportedShield = true;
        }
        else if (!source.Adapter.IsAvailable(Type))
        {
            hasReportedShield = false;
            return true;
        }
        RetryLoadAd(source);
        return false;
    }

    /// <summary>Waits twice as long each time, up to about a minute.</summary>
    private void RetryLoadAd(AdSource source)
    {
        if (IsBusy(source))
            return;
        source.IsRetrying = true;
        Services.Engine.StartRoutine(Later());

        IEnumerator Later()
        {
            yield return new WaitForSeconds(source.RetrySeconds);
            source.IsRetrying = false;
            Reload(source, false);
        }
    }

    private void HandleLoaded(AdSource source, string json)
    {
        if (source.Load.Status == LoadStatus.NONE || source.Load.HasFinishedLoadProcess)
        {
            source.Load.SendLoadedEvent();
            return;
        }
        source.Load.SetIsLoaded(source.Adapter.GetImpressionData(json));
        LoadRtbAdAfter(source);
        source.Requests = 0;
        if (source == Bidder)
            competitionsLost = 0;
        ExecuteOnAdLoaded();
        ExecuteOnAdAvailable();
    }

    private void HandleLoadFailed(AdSource source, string json)
    {
        var failure = FailureInfo.Parse(json);
        if (source.Load.Status == LoadStatus.NONE || source.Load.HasFinishedLoadProcess)
        {
            source.Load.SendLoadFailedEvent(failure);
            return;
        }
        source.Load.SetIsFailed(failure);
        LoadRtbAdAfter(source);
        RetryLoadAd(source);
    }

    /// <summary>Whatever became of the main ad, now its price is known.</summary>
    private void LoadRtbAdAfter(AdSource source)
    {
        if (source == Main && IsBiddingEnabled && !IsRtbAdAvailable)
            LoadRtbAd();
    }

    /// <summary>Once for each request of the game.</summary>
    private void ExecuteOnAdLoaded()
    {
        if (!shouldTellLoaded)
            return;
        shouldTellLoaded = false;
        ads.OnLoaded?.Invoke();
    }

    /// <summary>Once between two shows.</summary>
    private void ExecuteOnAdAvailable()
    {
        if (hasToldAvailable || ShowFunnel.IsInShowingProcess || !IsAdAvailable())
            return;
        hasToldAvailable = true;
        ads.TellAvailable();
    }
}
