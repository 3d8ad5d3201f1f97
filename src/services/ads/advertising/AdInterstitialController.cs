using System.Collections;
using Ads;

/// <summary>
/// A film between two games, which nobody has asked for. On the way out of the results a campaign decides whether there is one; the game waits until it is
/// over.
/// </summary>
public sealed class AdInterstitialController
{
    private const string Placement = "dips_daily_interstitial";
    private const float TimeToRead = 4, Patience = 9;

    private DateTime lastReport;
    private bool interstitialAdOpenedCalled;

    static AdInterstitialController() => FrameSystems.AddReset(static () => Inst = new());

    public static AdInterstitialController Inst { get; private set; } = new();

    /// <summary>The game waits for a film.</summary>
    public bool appIsPausedAndWaitingLoopOn { get; private set; }

    private static AdsCfg? Config => LorvaneGlobals.Inst?.adsCfg;

    /// <summary>Ends when no film runs any more; at once if there is none.</summary>
    public IEnumerator TriggerInterstitialIfAvailable()
    {
        if (Config is not { interstitialOn: true })
            yield break;
        lastReport = DateTime.MinValue;
        if (DIPSCfg.Inst?.Trigger(DIPSTriggerType.IRIS_TRANSITION_IN, ignoreGlobalCooldown: true) == null)
            yield break;
        while (appIsPausedAndWaitingLoopOn)
            yield return null;
    }

    /// <summary>What the campaign does that was triggered.</summary>
    public void StartInterstitialFlow(string placementName)
    {
        appIsPausedAndWaitingLoopOn = true;
        UpdateMgr.Inst.StartSequence(DoShow(placementName)).onStopped += Release;
    }

    /// <summary>Campaigns ask. Nobody who has bought lately sees one.</summary>
    public bool IsInterstitialAvailable()
    {
        var why = Config is not { } ads || !AdsBrontalRewardVideoService.Inst.VendorInitialized() ? "vendor_not_initialized"
            : !ads.IsOn(AdType.Interstitial) ? "ad_product_off"
            : AdVideo.Inst.IsPayer() && !AdVideo.Inst.IsStalePayer() ? "payers_denied"
            : !AdsBrontalInterstitialService.Inst.IsAdFillAvailable(Placement) ? "inventory_unavailable" : null;
        ReportNowAndThen(why);
        return why == null;
    }

    internal void InterstitialAdOpened()
    {
        interstitialAdOpenedCalled = true;
        HideNotice();
    }

    internal void InterstitialAdClosed()
    {
        if (Config is { interstitialRewardOn: true } ads)
            AwardManager.AwardCoinsWithDialogUX(Placement, ads.interstitialRewardAmount, AdType.Interstitial, _ => Release());
        else
            Release();
    }

    private static void HideNotice()
    {
        if (AdBumpUIControllerB.Inst is { } notice && notice.IsShowing)
            notice.Hide();
    }

    private static void Report(string what, string? reason = null) =>
        UIAnalyticHelper.SendLegacyUIEvent("interstitial_ads", what, AdRewardVideoController.VendorName, Placement, reason);

    private void Release() => appIsPausedAndWaitingLoopOn = false;

    /// <summary>Says first what comes. If nothing comes, the game goes on.</summary>
    private IEnumerator DoShow(string placementName)
    {
        while (Services.Of<IGenericDialogManager>().IsShowing)
            yield return null;
        AdBumpUIControllerB.LoadAndCall(static notice => notice!.Show());
        yield return TimeToRead;
        interstitialAdOpenedCalled = false;
        Report("show");
        AdsBrontalInterstitialService.Inst.ShowInterstitial(placementName);
        for (var waited = 0f; !interstitialAdOpenedCalled && waited < Patience; waited += Clock.RealDelta)
            yield return null;
        HideNotice();
        while (interstitialAdOpenedCalled && appIsPausedAndWaitingLoopOn)
            yield return null;
    }

    /// <summary>The same question comes often.</summary>
    private void ReportNowAndThen(string? why)
    {
        var now = CurrentTime.NowUTC();
        if (Config is { interstitialAvailableAnalyticCooldown: true } ads && (now - lastReport).Duration().TotalSeconds < ads.interstitialAvailableAnalyticCooldownSeconds)
            return;
        lastReport = now;
        // Only where there could be one, one was asked for.
        if (why is not ("vendor_not_initialized" or "ad_product_off"))
            Report("request");
        if (why != null)
            Report("unavailable", why);
    }
}
