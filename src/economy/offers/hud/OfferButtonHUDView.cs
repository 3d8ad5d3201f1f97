/*
 * Chooses which of three offer buttons has the shared place on the home screen, and keeps that
 * choice up to date. The view waits for the barrier and the network sync, then makes a controller
 * and initializes it. The controller notes which campaigns run, turns on one button and starts a
 * watch that checks again at intervals. Disabling the view stops the watch and drops the purchase
 * handler, and enabling it starts afresh with a new controller.
 */
using System.Collections;

public interface IOfferButtonHUDView
{
    GameObject BouncyChestHudGo { get; }

    GameObject SalesHudGo { get; }

    GameObject EndlessOfferGo { get; }
}

/// <summary>The one place for offers on the home screen. Three buttons share it, and one of them has it.</summary>
public class OfferButtonHUDView : Component, IOfferButtonHUDView
{
    private const float Patience = 1;

    public GameObject? bouncyChestHudGo;
    public GameObject? salesHudGo;
    public GameObject? endlessOfferGo;

    private IOfferButtonHUDController? controller;

    public GameObject BouncyChestHudGo => bouncyChestHudGo!;

    public GameObject SalesHudGo => salesHudGo!;

    public GameObject EndlessOfferGo => endlessOfferGo!;

    protected override void OnEnabled() => UpdateMgr.Inst.StartSequence(GameObject, DoInitialize());

    protected override void OnDisabled() => controller?.OnDisable();

    private IEnumerator DoInitialize()
    {
        while (!Lorvane.AfterBarrier || !ZOZNetworkUtil.Inst.IsSynced)
            yield return Patience;
        // The controller of an earlier enabling must let go of its watch and handler, or two would
        // switch the same buttons.
        controller?.OnDisable();
        controller = Services.Make<OfferButtonHUDController>(this);
        controller.Initialize();
    }
}

public interface IOfferButtonHUDController
{
    void Initialize();

    void OnDisable();
}

/// <summary>The bouncy chest goes first, then the endless offer, then all others.</summary>
public sealed class OfferButtonHUDController(IOfferButtonHUDView view, IBouncyChestManager bouncyChest, IBouncyChestAnalytics bouncyChestAnalytics,
    IBouncyChestPurchaseController bouncyChestPurchases, IUpdateMgrService updateMgr, IEndlessOfferManager endlessOffer) : IOfferButtonHUDController
{
    private const float CheckInterval = 1;

    private bool _isBouncyChestCampaignActive;
    private bool _isEndlessOfferCampaignActive;
    private CoroutineHandle? expiryWatch;

    /// <summary>
    /// Safe to repeat is a rule to keep here: a bouncy chest purchase calls it again, so the watch
    /// is stopped before a new one starts.
    /// </summary>
    public void Initialize()
    {
        bouncyChest.InitializeBouncyChestCampaign();
        _isBouncyChestCampaignActive = bouncyChest.IsBouncyChestCampaignActiveAndAvailable();
        _isEndlessOfferCampaignActive = IsEndlessOfferRunning();
        // A button looks whether it may show when it wakes.
        Array.ForEach([view.BouncyChestHudGo, view.EndlessOfferGo, view.SalesHudGo], static button => button.SetActive(false));
        UpdateButtons();
        expiryWatch?.Stop();
        expiryWatch = updateMgr.StartSequence(DoWatch());
    }

    public void OnDisable()
    {
        bouncyChestPurchases.OnRewardPayoutStartedEvent -= OnBouncyChestBought;
        expiryWatch?.Stop();
    }

    /// <summary>
    /// All three must hold: the feature is on, the current offer has a config, and at least one
    /// second is left.
    /// </summary>
    private bool IsEndlessOfferRunning() =>
        endlessOffer.IsFeatureEnabled() && endlessOffer.TryGetCurrentEndlessOffer() != null && endlessOffer.EndlessOfferRemainingTime() >= 1;

    /// <summary>
    /// Exactly one button is turned on. With both campaigns running only the chest shows; once it
    /// ends the endless offer takes over, and with neither the sales button does.
    /// </summary>
    private void UpdateButtons()
    {
        view.BouncyChestHudGo.SetActive(_isBouncyChestCampaignActive);
        view.EndlessOfferGo.SetActive(!_isBouncyChestCampaignActive && _isEndlessOfferCampaignActive);
        view.SalesHudGo.SetActive(!_isBouncyChestCampaignActive && !_isEndlessOfferCampaignActive);
        // Removed before it is added, as this method runs many times and a second subscription
        // would call Initialize twice for one purchase.
        bouncyChestPurchases.OnRewardPayoutStartedEvent -= OnBouncyChestBought;
        if (_isBouncyChestCampaignActive)
            bouncyChestPurchases.OnRewardPayoutStartedEvent += OnBouncyChestBought;
    }

    private void OnBouncyChestBought() => Initialize();

    /// <summary>An endless offer begins when the player first sees it, and offers end while one looks.</summary>
    private IEnumerator DoWatch()
    {
        for (; ; )
        {
            yield return CheckInterval;
            // The map may not have been there yet when the button was allowed to come back.
            if (Array.Find([view.BouncyChestHudGo, view.EndlessOfferGo, view.SalesHudGo], static place => place.ActiveSelf)?.GetComponent<OfferHUDButton>()
                is { } button)
                button.CheckShow();
            // The watch can end a chest but not begin one, since the flag must already be set; a
            // new chest is found by Initialize. The endless offer is asked about afresh and can
            // come as well as go.
            var hasChest = _isBouncyChestCampaignActive && bouncyChest.BouncyChestRemainingTime >= 1;
            var hasEndless = IsEndlessOfferRunning();
            // Compares with the old flag, so it must stay above the assignment below. The flag is
            // false after that, which keeps the expiry from being sent again.
            if (_isBouncyChestCampaignActive && !hasChest)
                bouncyChestAnalytics.SendExpireAnalytic();
            // Without a change the buttons are left alone, so they aren't switched at every check.
            if ((hasChest, hasEndless) == (_isBouncyChestCampaignActive, _isEndlessOfferCampaignActive))
                continue;
            (_isBouncyChestCampaignActive, _isEndlessOfferCampaignActive) = (hasChest, hasEndless);
            UpdateButtons();
        }
    }
}
