/*
 * Decides, each time the panel opens, which sources of free coins it offers. OnDidStartShow goes
 * through friends, shrine, buttons, films and offerwall in turn, and each step switches its own
 * objects on or off. The order matters for the last two, because the offerwall can hide what the
 * films step has just shown. The banner lives from the end of showing to the end of hiding, and
 * Report sends what was shown under one analytics action.
 */
using Ads;

/// <summary>All that gives coins for nothing, in one place: the chest, films, offers, the shrine and friends.</summary>
public class FreeCoinsUIController : UIBaseController
{
    public const string AnalyticsAction = "free_coins_hud";

    private const string BannerPlacement = "banner";

    [OptionalReference]
    public GameObject? treasureShrineObj;
    public Selectable? exitButton;

    [OptionalReference]
    public GameObject? adGroup;

    [OptionalReference]
    public GameObject? adAlternativeGroup;

    [OptionalReference]
    public GameObject? adOfferwall;

    [OptionalReference]
    public GameObject? FriendCenterObject;

    [OptionalReference]
    public GameObject? FriendReferralGroup;
    public Selectable? treasureChestButton;

    [OptionalReference]
    public Selectable? treasureShrineButton;

    [OptionalReference]
    public Selectable? adWatchButton;

    [OptionalReference]
    public Selectable? adOfferwallButton;
    public TokenFlyOver? flyOver;

    [OptionalReference]
    public TokenFlyOver? adVideoFlyOver;

    [OptionalReference]
    public GameObject? exitTwoButton;

    [OptionalReference]
    public GameObject? exitDefaultButton;

    /// <summary>The newer layout has one close button.</summary>
    public bool isV2;

    /// <summary>
    /// The one that OnCreated has claimed as the sole panel.
    /// </summary>
    public static FreeCoinsUIController? Inst => Sole<FreeCoinsUIController>.Inst;

    protected override string BackButtonContext => "freeCoinsUI";

    public bool IsShowing() => panel is { ActiveInHierarchy: true } && panel.Exists();

    /// <summary>
    /// The chest button stays off even here while its chest is not ready.
    /// </summary>
    public void EnableAllButtonInteractions() => SetInteractable(true);

    public void DisableAllButtonInteractions() => SetInteractable(false);

    /// <summary>
    /// The groups are optional, so a layout without one of them can call these methods all the
    /// same.
    /// </summary>
    public void EnableAdGroupView() => adGroup.SetActiveIfThere(true);

    public void DisableAdGroupView() => adGroup.SetActiveIfThere(false);

    public void EnableAdAlternativeGroupView() => adAlternativeGroup.SetActiveIfThere(true);

    public void DisableAdAlternativeGroupView() => adAlternativeGroup.SetActiveIfThere(false);

    public void EnableAdOfferwallView() => adOfferwall.SetActiveIfThere(true);

    public void DisableAdOfferwallView() => adOfferwall.SetActiveIfThere(false);

    public void OnCloseButtonClick() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        // A panel that cannot claim the place stops here and gets no camera.
        if (!Sole<FreeCoinsUIController>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
    }

    /// <summary>
    /// The parts are set before the base class is told, so the panel is already in order when its
    /// start of showing is handled there.
    /// </summary>
    protected override void OnDidStartShow()
    {
        ShowSocialPanel();
        ShowShrine();
        EnableAllButtonInteractions();
        ShowFilms();
        ShowOfferwall();
        base.OnDidStartShow();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        // Waits until the panel has fully appeared. OnDidFinishHide removes the banner under the
        // same placement.
        AdBannerController.Inst.TriggerBannerIfAvailable(BannerPlacement, LorvaneGlobals.Inst?.adsCfg?.bannerUINameFreeCoinsOpen ?? "");
        Report("show");
    }

    protected override void OnDidFinishHide()
    {
        Report("hide");
        AdBannerController.Inst.DestroyBannerAd(BannerPlacement, LorvaneGlobals.Inst?.adsCfg?.bannerUINameFreeCoinsClose ?? "");
        base.OnDidFinishHide();
    }

    private static void Report(string what) => UIAnalyticHelper.SendLegacyUIEvent(AnalyticsAction, what);

    private void SetInteractable(bool on)
    {
        // Some of these are missing in some layouts, so each is checked before it is set.
        foreach (var button in new[] { treasureShrineButton, adWatchButton, adOfferwallButton })
            button.OrNull()?.Interactable = on;
        // A chest that is not ready keeps its button off, whatever is asked for.
        treasureChestButton.OrNull()?.Interactable = on && FreeCoinV2Manager.IsTokenReadyToCollect();
    }

    /// <summary>Either rewards for invited friends, or coins shared with friends.</summary>
    private void ShowSocialPanel()
    {
        // Both begin hidden, so an error further down leaves neither of them over from an earlier
        // opening.
        FriendCenterObject.SetActiveIfThere(false);
        FriendReferralGroup.SetActiveIfThere(false);
        // Fetched outside the try block so that the catch block can tell whether a missing config
        // was the cause.
        var coinShare = Locator.Inst.GetService<IFriendCenterCoinShareConfig>();
        try
        {
            // Rewards for invitations come first; sharing is looked at only if that feature is
            // absent or off, and then every one of its conditions must hold.
            if (Locator.Inst.GetService<IFriendReferralConfigWrapper>() is { } referral && referral.IsFeatureFlagEnabled())
                FriendReferralGroup.SetActiveIfThere(true);
            else
                FriendCenterObject.SetActiveIfThere(Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier
                    && FriendCenterFeatureConfig.Inst is { } friends && friends.IsFacebookExpired() && coinShare!.IsFeatureEnabled() && friends.ShouldShowUI());
        }
        catch (Exception exception)
        {
            // Caught here so that the shrine, the films and the offerwall are still set up after
            // an error with the friends.
            HOKU.Error("FreeCoinsUIController.ShowSocialPanel error", HOKU.Topic.FREECOIN_V2, exception);
            if (coinShare == null)
                HOKU.Error("FreeCoinsUIController.ShowSocialPanel: no share config", HOKU.Topic.FREECOIN_V2);
        }
    }

    private void ShowShrine()
    {
        // With the shrine disabled, its object and the close buttons stay as they were laid out.
        if (!TreasureShrineCfgDB.Inst.TREASURE_SHRINE_ENABLED)
            return;
        // Without an onboarding config the shrine is shown.
        var isShown = LorvaneOnboardingConfig.Inst?.CanShowTreasureShrineOnFreeCoinsUI() ?? true;
        treasureShrineObj.SetActiveIfThere(isShown);
        if (isV2)
            return;
        // The older layout has a close button for each case: the default one beside a visible
        // shrine, the other one without it.
        exitDefaultButton.SetActiveIfThere(isShown);
        exitTwoButton.SetActiveIfThere(!isShown);
    }

    private void ShowFilms()
    {
        var films = FreeCoinsAdController.Inst.OrNull();
        var areOn = AdRewardVideoController.Inst.IsUserAllowedToWatchAd(false);
        // Exactly one of the two groups is asked to show, depending on whether the player may
        // watch films.
        adGroup.SetActiveIfThere(areOn);
        adAlternativeGroup.SetActiveIfThere(!areOn);
        Report(areOn ? "ads_show" : "ads_hidden");
        // If films are off, the missed opportunity is reported instead, with the player not being
        // eligible as the reason.
        if (areOn)
            films?.UpdateViewState();
        else
            AdRewardVideoController.Inst.BrontalAdsSkipShowRewardedOpportunity("free_coins", Brontal.Ads.AdSkipGameReason.GAME_USER_NOT_ELIGIBLE, "ads disabled");
    }

    /// <summary>
    /// Has to run after ShowFilms, which shows the alternative group when films are off.
    /// </summary>
    private void ShowOfferwall()
    {
        var isVisible = FreeCoinsAdController.Inst is { } films && films.Exists() && films.IsOfferWallFeatureVisible();
        adOfferwall.SetActiveIfThere(isVisible);
        // The offerwall takes the place of the alternative group, so the two are not seen
        // together.
        if (isVisible)
            DisableAdAlternativeGroupView();
        Report(isVisible ? "ads_offerwall_show" : "ads_offerwall_hidden");
    }
}
