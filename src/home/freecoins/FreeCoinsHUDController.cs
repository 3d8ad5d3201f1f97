/*
 * Shows the button that opens the free coins panel and keeps its mark up to date. From the first
 * step on a coroutine repeats DoBadgeCheck, which adds up the chest, the medallions and the friend
 * rewards; TryShow checks as well before the button appears. A click hands the panel to PassOn, so
 * that its show and hide events come out of this button's own events, and then shows it. The
 * friend service may come and go, and OnReferral keeps the reference to it current.
 */
using System.Collections;

/// <summary>The button of the free coins, with a mark when some wait.</summary>
public class FreeCoinsHUDController : UIBaseController
{
    private const string AboveEntranceLayer = "BottomHudAbovePreGame";
    private const string OriginalLayer = "Free Coins Button";
    private const float CheckInterval = 10;

    [OptionalReference]
    public LayoutElement? layout;
    public Canvas? ButtonCanvas;
    public GameObject? badge;
    public Label? badgeText;
    public Selectable? freeCoinsButton;

    private static FreeCoinsHUDController? instance;

    private IFriendReferralProgressionController? _friendReferralProgressionController;
    private CoroutineHandle? FreeCoinNotificationRoutine;

    /// <summary>The panel that is listened to.</summary>
    private FreeCoinsUIController? heard;

    /// <summary>
    /// Falls back on the button that BottomHudController holds when none is noted or the noted one
    /// is gone, and notes what it finds.
    /// </summary>
    public static FreeCoinsHUDController? Inst
    {
        get => instance.OrNull() ?? (instance = BottomHudController.Inst.OrNull()?.freeCoinsHud);
        protected set => instance = value;
    }

    public event Action? FreeCoinsViewHideFinished;

    public event Action? FreeCoinsViewHideStarted;

    public event Action? FreeCoinsViewShowFinished;

    public event Action? FreeCoinsViewShowStarted;

    public bool IsShowing => panel is { ActiveSelf: true } && panel.Exists();

    protected override bool TrackUIScreenAnalytics => false;

    /// <summary>
    /// The mark is set first, so the button does not appear with an old one.
    /// </summary>
    public CoroutineHandle? TryShow()
    {
        DoBadgeCheck();
        return WaitShow();
    }

    public void OnClickFreeCoinsButton()
    {
        UIAnalyticHelper.SendLegacyUIEvent(FreeCoinsUIController.AnalyticsAction, "clicked");
        // The click has been reported by now, even if nothing opens because a game is starting or
        // there is no panel.
        if (LorvaneActiveGameInfo.Inst is { IsGameStarting: true } || FreeCoinsUIController.Inst is not { } coins || !coins.Exists())
            return;
        // Comes before Show, so that listeners also hear of the start of this first showing.
        PassOn(coins);
        coins.EnableAllButtonInteractions();
        coins.Show();
        // Who has found them himself needs no lesson about them.
        Services.Of<IFtueDataMgr>().FinishFtue("FREE_COINS");
        TreasureShrineButtonController.Inst.OrNull()?.UpdateButtonInfo();
    }

    /// <summary>
    /// The loop begins with a check and not with the wait, so calling this after a collection
    /// brings the mark up to date without waiting for the next round.
    /// </summary>
    public void StartFreeCoinNotificationCheck() => UpdateMgr.Inst.StartSequence(ref FreeCoinNotificationRoutine, GameObject, DoCheckRepeatedly());

    /// <summary>
    /// Only zero or not zero matters; the number itself is not shown.
    /// </summary>
    public void SetNotificationBadge(int notifies)
    {
        if (!badge.Exists() || !badgeText.Exists())
            return;
        badge.SetActive(notifies != 0);
        badgeText.Text = "!";
    }

    public void ActivateButton() => freeCoinsButton.OrNull()?.Interactable = true;

    public void DeActivateButton() => freeCoinsButton.OrNull()?.Interactable = false;

    /// <summary>
    /// Stays in force until MoveToOriginalLayer is called.
    /// </summary>
    public void MoveLayerAbovePreGame() => ButtonCanvas.OrNull()?.SortingLayer = AboveEntranceLayer;

    public void MoveToOriginalLayer() => ButtonCanvas.OrNull()?.SortingLayer = OriginalLayer;

    protected override void OnCreated()
    {
        base.OnCreated();
        instance = this;
        // The layout element is on only from the start of showing to the start of hiding, and the
        // button begins hidden.
        SwitchLayout(false);
        // The service need not be there yet; OnReferral is told when it is added or removed.
        // OnDestroyed takes the same handler off again.
        Locator.Inst.AddWeakDependency<IFriendReferralProgressionController>(OnReferral);
    }

    protected override void OnFirstStep()
    {
        StartFreeCoinNotificationCheck();
        // A collection also asks for takings itself; this call covers those left from before, once
        // the barrier is passed.
        this.RunAfterBarrier(FreeCoinV2Manager.AskForTakings);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Locator.Inst.RemoveWeakDependency<IFriendReferralProgressionController>(OnReferral);
        // A button that has taken over in the meantime keeps its place.
        if (instance == this)
            instance = null;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        SwitchLayout(true);
    }

    protected override void OnDidFinishShow()
    {
        ActivateButton();
        base.OnDidFinishShow();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        SwitchLayout(false);
    }

    /// <summary>Who listens to this button hears of the panel, for as long as he listens.</summary>
    private void PassOn(FreeCoinsUIController coins)
    {
        // The handlers below are added once for each new panel. Without this check every click
        // would add another set, and listeners would hear each event several times.
        if (heard == coins)
            return;
        heard = coins;
        // The lambdas look up this button's listeners when the event is raised, so those who
        // subscribe after the click are heard as well.
        coins.ViewHideFinished += () => FreeCoinsViewHideFinished?.Invoke();
        coins.ViewHideStarted += () => FreeCoinsViewHideStarted?.Invoke();
        coins.ViewShowFinished += () => FreeCoinsViewShowFinished?.Invoke();
        coins.ViewShowStarted += () => FreeCoinsViewShowStarted?.Invoke();
    }

    private void SwitchLayout(bool on) => layout.OrNull()?.Enabled = on;

    /// <summary>
    /// A removed service must be let go, and DoBadgeCheck then counts its rewards as none.
    /// </summary>
    private void OnReferral(IFriendReferralProgressionController service, bool isAdded) =>
        _friendReferralProgressionController = isAdded ? service : null;

    private IEnumerator DoCheckRepeatedly()
    {
        while (true)
        {
            DoBadgeCheck();
            yield return CheckInterval;
        }
    }

    /// <summary>
    /// An open chest and unclaimed friend rewards count 1 each, medallions count by number. A
    /// negative number of medallions is taken as 0, so that it cannot cancel the others: an open
    /// chest with -1 medallions still gives 1.
    /// </summary>
    private void DoBadgeCheck()
    {
        if (badge.Exists())
            SetNotificationBadge((FreeCoinV2Manager.IsTokenReadyToCollect() ? 1 : 0) + Math.Max(TreasureShrineCfgDB.Inst.AvailableMedallions, 0)
                + (_friendReferralProgressionController?.HasUnclaimedRewards() == true ? 1 : 0));
    }
}
