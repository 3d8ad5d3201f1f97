/*
 * Loads, shows, moves and hides banners, and turns network events into load and show funnels and
 * callbacks to the game. Load only fetches a banner for a later Show, while LoadAndShow opens both
 * funnels at once and lets the network display what it gets. Events then arrive as loaded, will
 * show and shown, or as a failure, on which the bidding network may step in for the main one.
 * IsProcessRunning and hasAppeared decide which events still count, and HideAdView clears both.
 */
namespace Brontal.Ads;

/// <summary>
/// Banners stay while the game goes on, and the network changes them by itself: each change ends one show and begins another. The bidding network's
/// banner is only a substitute.
/// </summary>
internal sealed class BannerAdsManager : AdTypeManager
{
    private readonly BannerAds ads;
    private Placement placement = Placement.NonePlacement;

    /// <summary>The network shows the banner as soon as it has one.</summary>
    private bool showsAutomatically;
    /// <summary>
    /// Set when a banner is about to show and cleared by HideAdView. It stays set through a
    /// refresh, and a shown event without it is ignored.
    /// </summary>
    private bool hasAppeared;

    public BannerAdsManager(AdServices services, MediatorAdapter main, MediatorAdapter? bidder, BannerAds ads)
        : base(AdType.BANNER, services, main, bidder)
    {
        this.ads = ads;
        ListenTo(Main);
        if (Bidder != null)
            ListenTo(Bidder);
    }

    /// <summary>Something is being loaded or shown; what networks say otherwise comes too late.</summary>
    public bool IsProcessRunning { get; private set; }

    public bool IsShowing => hasAppeared;

    private bool IsMainReady => Main.Load.Status == LoadStatus.LOADED && IsMainEnabled && Main.Adapter.IsAvailable(Type);

    /// <summary>Where the banner on the screen comes from.</summary>
    private AdSource Source => Bidder is { Load.Status: LoadStatus.LOADED } ? Bidder : Main;

    public bool IsAvailable(Placement? place) => MayShow(place) && (IsMainReady || Bidder is { Load.Status: LoadStatus.LOADED });

    /// <summary>
    /// Two refusals differ for the game: while a load is under way it hears nothing now, as that
    /// load will answer, and for a banner already loaded it gets OnLoaded again with the same data.
    /// </summary>
    public void Load(Placement place)
    {
        // Asked without a placement, so only the shield and the switches can refuse here; caps and
        // excluded opportunities are left to the show.
        if (FindShowRefusal(null) is var (reason, detail))
            RefuseLoad(reason.ToString(), detail);
        else if (!IsMainEnabled)
            RefuseLoad(nameof(AdSkipReason.AD_DISABLED), Demand);
        else if (ShowFunnel.IsInShowingProcess)
            RefuseLoad(nameof(AdSkipReason.ALREADY_SHOWING));
        else if (IsInLoadProcess)
            SkipLoadOpportunity(nameof(AdSkipReason.ALREADY_LOADING));
        else if (IsMainReady)
        {
            SkipLoadOpportunity(nameof(AdSkipReason.ALREADY_LOADED));
            ads.OnLoaded?.Invoke(Main.Load.Data);
        }
        else
        {
            SetAdViewLayout(place, 0, 0);
            (IsProcessRunning, showsAutomatically) = (true, false);
            // The funnel is opened before the adapter is called, because an answer that finds it
            // at NONE is dropped.
            Main.BeginLoad(AdUnit);
            Main.Adapter.LoadBanner(false);
        }
    }

    /// <summary>
    /// A main banner that is ready goes straight to Show. Otherwise the main network loads one, or
    /// the bidder does where the main one is disabled for banners.
    /// </summary>
    public void LoadAndShow(Placement place, int x, int y)
    {
        if (FindShowRefusal(place) is var (reason, detail))
        {
            SkipBoth(place, reason, detail);
            ads.OnLoadFailed?.Invoke(reason.ToString());
        }
        else if (!IsMainEnabled)
        {
            SkipBoth(place, AdSkipReason.AD_DISABLED, Demand);
            if (IsBiddingEnabled)
            {
                SetAdViewLayout(place, x, y);
                LoadAndShow(Bidder!);
            }
        }
        else if (!IsMainReady)
        {
            // Checked before the layout is set, so that a request turned down here does not move
            // the current banner.
            if (SkipsAsBusy(place))
                return;
            SetAdViewLayout(place, x, y);
            LoadAndShow(Main);
        }
        else
        {
            Show(place, x, y);
        }
    }

    public void Show(Placement place, int x, int y)
    {
        if (FindShowRefusal(place) is var (reason, detail))
            RefuseShow(place, reason, detail);
        else if (ShowFunnel.IsInShowingProcess)
            RefuseShow(place, AdSkipReason.ALREADY_SHOWING);
        else if (!IsMainReady)
            RefuseShow(place, AdSkipReason.NO_AD_READY);
        else
        {
            SetAdViewLayout(place, x, y);
            // HandleAdViewWillShow returns early unless a process is running and the show funnel
            // has left NONE, so both are set up before it is called.
            BeginShow(Main);
            (IsProcessRunning, showsAutomatically) = (true, false);
            HandleAdViewWillShow();
            Main.Adapter.ShowBanner();
        }
    }

    public void Move(Placement place, int x, int y)
    {
        if (Services.Shield.GetSkipReasonDetail() == null)
            SetAdViewLayout(place, x, y);
    }

    /// <summary>
    /// Goes by the placement last given to SetAdViewLayout. Both enabled networks are told, as
    /// either may have the banner on the screen.
    /// </summary>
    public void Fade(bool isIn, float seconds)
    {
        if (Services.Eligibility.FindRefusal(Type, placement) != null)
            return;
        if (IsMainEnabled)
            Main.Adapter.FadeBanner(isIn, seconds);
        if (IsBiddingEnabled)
            Bidder!.Adapter.FadeBanner(isIn, seconds);
    }

    /// <summary>
    /// A banner on the screen is dismissed and the game gets OnFinished. One still on its way is
    /// canceled: its funnels fail with AD_CANCELED and no callback is raised. A load begun by Load
    /// alone is left to go on.
    /// </summary>
    public void Hide(AdDismissedReason reason)
    {
        if (ShowFunnel.Status == ShowStatus.SHOWING)
        {
            HideAdView();
            ShowFunnel.SetIsDismissed(reason);
            ads.OnFinished?.Invoke(reason.ToString());
            return;
        }
        var canceled = new FailureInfo(AdFailureReason.AD_CANCELED, "");
        if (showsAutomatically || ShowFunnel.IsInShowingProcess)
            HideAdView();
        if (ShowFunnel.IsInShowingProcess)
            ShowFunnel.SetIsFailed(canceled);
        foreach (var source in new[] { Main, Bidder }.OfType<AdSource>())
            if (showsAutomatically && source.IsLoading)
                source.Load.SetIsFailed(canceled);
    }

    /// <summary>
    /// Load events are tied to their source. The show events are not, and their handlers find the
    /// source through Source or the funnel's mediator.
    /// </summary>
    private void ListenTo(AdSource source)
    {
        var events = source.Adapter.EventsOf(Type);
        events.Loaded += json => HandleAdViewReady(source, json);
        events.LoadFailed += json => HandleAdViewLoadFailed(source, json);
        events.WillShow += HandleAdViewWillShow;
        events.Shown += _ => HandleAdViewShown();
        events.ShowFailed += HandleAdViewShowFailed;
        events.Clicked += () => ShowFunnel.Tapped();
    }

    private void RefuseLoad(string reason, string detail = "")
    {
        SkipLoadOpportunity(reason, detail);
        ads.OnLoadFailed?.Invoke(reason);
    }

    private void RefuseShow(Placement place, AdSkipReason reason, string detail = "")
    {
        SkipShowOpportunity(place, reason.ToString(), detail);
        ads.OnShowFailed?.Invoke(reason.ToString());
    }

    private void SkipBoth(Placement place, AdSkipReason reason, string detail = "")
    {
        SkipLoadOpportunity(reason.ToString(), detail);
        SkipShowOpportunity(place, reason.ToString(), detail);
    }

    /// <summary>
    /// True means the request has been recorded as skipped and the caller must stop. Loading is
    /// named before showing, so during a LoadAndShow, where both hold, the reason is
    /// ALREADY_LOADING.
    /// </summary>
    private bool SkipsAsBusy(Placement place)
    {
        var isShowing = ShowFunnel.IsInShowingProcess;
        if (!IsInLoadProcess && !isShowing)
            return false;
        SkipBoth(place, IsInLoadProcess ? AdSkipReason.ALREADY_LOADING : AdSkipReason.ALREADY_SHOWING);
        return true;
    }

    private void SetAdViewLayout(Placement place, int x, int y)
    {
        // Kept even if the placement is refused below, since BeginShow and Fade read it.
        placement = place;
        if (Services.Eligibility.FindRefusal(Type, place) != null)
            return;
        if (IsMainEnabled)
        {
            if (AdsInternalConfig.ShouldForwardPlacementToMediator)
                Main.Adapter.SetBannerPlacement(place.Primary);
            Main.Adapter.SetBannerLayout(x, y);
        }
        if (IsBiddingEnabled)
            Bidder!.Adapter.SetBannerLayout(x, y);
    }

    private void LoadAndShow(AdSource source)
    {
        if (SkipsAsBusy(placement))
            return;
        source.BeginLoad(AdUnit);
        BeginShow(source);
        IsProcessRunning = true;
        // Stays true when the bidder steps in after the main network failed, so that Hide cancels
        // the bidder's load too.
        showsAutomatically |= source == Main;
        source.Adapter.LoadBanner(true);
    }

    private void BeginShow(AdSource source, bool fromRefresh = false)
    {
        ShowFunnel = new ShowFunnel(Type, source.Adapter.Mediator, placement) { FromRefresh = fromRefresh };
        ShowFunnel.SetIsRequested(AdUnit);
    }

    /// <summary>What is on the screen ends, and what comes now has a show of its own.</summary>
    private void HandleRefresh(AdSource source)
    {
        // For a first load the funnel is not yet SHOWING and nothing happens. If banner A is on
        // the screen when B is loaded, A's show ends with REFRESH and B gets a load and a show
        // funnel of its own, which the caller and later events carry on.
        if (ShowFunnel.Status != ShowStatus.SHOWING)
            return;
        ShowFunnel.SetIsDismissed(AdDismissedReason.REFRESH);
        source.BeginLoad(AdUnit, fromRefresh: true);
        BeginShow(source, true);
    }

    private void HandleAdViewReady(AdSource source, string json)
    {
        // After HideAdView a late answer stops here, so a hidden banner is not reported as loaded.
        if (!IsProcessRunning || source.Load.Status == LoadStatus.NONE)
            return;
        // Must come before SetIsLoaded, because a refresh replaces source.Load and the result
        // belongs to the new one.
        HandleRefresh(source);
        source.Load.SetIsLoaded(source.Adapter.GetImpressionData(json));
        ads.OnLoaded?.Invoke(source.Load.Data);
    }

    private void HandleAdViewLoadFailed(AdSource source, string json)
    {
        if (source.Load.Status == LoadStatus.NONE)
            return;
        // Comes first, since a failed refresh ends the old show and opens new funnels, and those
        // are the ones to fail below.
        HandleAdViewFailure();
        var failure = FailureInfo.Parse(json);
        source.Load.SetIsFailed(failure);
        if (ShowFunnel.IsInShowingProcess)
            ShowFunnel.SetIsFailed(failure);
        // Both funnels have failed by now; if either were still open, SkipsAsBusy would turn the
        // bidder away. The game is not told of the failure when the bidder takes over.
        if (source == Main && showsAutomatically && IsBiddingEnabled && !Bidder!.IsLoading)
            LoadAndShow(Bidder);
        else
            ads.OnLoadFailed?.Invoke(failure.Reason.ToString());
    }

    private void HandleAdViewWillShow()
    {
        if (!IsProcessRunning || ShowFunnel.Status == ShowStatus.NONE)
            return;
        hasAppeared = true;
        // Banners hold no competition between the networks, hence the null.
        ShowFunnel.SetIsReady(Source.Load, null);
        ads.OnWillShow?.Invoke(ShowFunnel.Data.Network, ShowFunnel.Data.CreativeId);
    }

    private void HandleAdViewShown()
    {
        if (!hasAppeared || ShowFunnel.Status == ShowStatus.NONE)
            return;
        Source.Load.SetIsFinished();
        ShowFunnel.SetIsShowing(null);
        Services.Engine.StartRoutine(ShowFunnel.CountFrames());
        // Counted for each shown event, so a banner that the network refreshes uses up the cap
        // again with each change.
        Services.Eligibility.HandleImpression(Type, ShowFunnel.Placement);
        ads.OnShown?.Invoke();
    }

    private void HandleAdViewShowFailed(string json)
    {
        if (ShowFunnel.Status == ShowStatus.NONE)
            return;
        // May replace ShowFunnel if a refresh was under way, so the failure is recorded only
        // afterwards.
        HandleAdViewFailure();
        var failure = FailureInfo.Parse(json);
        ShowFunnel.SetIsFailed(failure);
        ads.OnShowFailed?.Invoke(failure.Reason.ToString());
    }

    private void HandleAdViewFailure()
    {
        if (!IsProcessRunning)
            return;
        // A funnel carries the mediator of the source it was begun for, so if that is not the main
        // one, a bidder exists.
        HandleRefresh(ShowFunnel.Mediator == Main.Adapter.Mediator ? Main : Bidder!);
        HideAdView();
    }

    private void HideAdView()
    {
        (IsProcessRunning, hasAppeared) = (false, false);
        if (IsMainEnabled)
            Main.Adapter.HideBanner();
        // Asks the bidder's own switch instead of IsBiddingEnabled, so hiding does not depend on
        // whether bidding is on at this moment.
        if (Bidder?.Adapter.Demand.IsAdTypeEnabled(Type) == true)
            Bidder.Adapter.HideBanner();
    }
}
