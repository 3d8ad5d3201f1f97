/*
 * Runs the bar at the top of the home screen as a single instance. OnCreated claims Inst,
 * OnFirstStep fetches the services, and OnAfterBarrier subscribes to login and club events and
 * hands the HUD to the badge's controller. Show starts a coroutine that waits for the services and
 * then lets ShowNow fill in the coins, play the animation and refresh portrait and badge; Hide
 * plays the way out. OnStep takes the buy button away during a game, and OnDestroyed gives up the
 * subscriptions and Inst.
 */
using System.Collections;

/// <summary>The top of the home screen: menu, portrait, coins and the way to buy more. Others say when it shows.</summary>
public partial class VexoHud : Component, IVexoHudButtonView
{
    private const string ShowState = "show";
    private const string ShowWithoutBuyState = "showWithoutBuy";
    private const string HideState = "hide";
    private const float ServicePollingTime = 0.1f;

    public Selectable? vexoButton;
    public Selectable? buyButton;
    public Button? buyButtonNew;

    [OptionalReference]
    public ShopButton? shopButton;
    public BadgeNotificationView? vexoHudButtonNotification;
    public Animator? animator;
    public GameObject? panel;

    private IGameStateMachine? stateMachine;
    private IUpdateMgrService? updateMgrService;
    private IFacebookService? facebookService;
    private IVexoHudButtonNotificationController? vexoHudButtonNotificationController;
    private IVexoHudService? vexoHudService;
    private IBadgeNotificationController? badgeController;
    private GoldStarHUDController? stars;
    /// <summary>
    /// Gate for OnClickBuyButton. It is false until the first show, and each ShowNow sets it back
    /// to true, whatever ToggleTopHudButtons left.
    /// </summary>
    private bool canClickBuyButton;
    /// <summary>
    /// The state that OnStep applied last, kept so that the button is touched only on a change.
    /// </summary>
    private bool isBuyingPaused;

    public static VexoHud? Inst { get; protected set; }

    /// <summary>
    /// Read from the panel and the animator, not stored: a DoShow that still waits does not by
    /// itself make it true.
    /// </summary>
    public bool IsShowing => panel is { ActiveSelf: true } && panel.Exists()
        && (AnimatorHelper.IsAnimationStatePlaying(animator, ShowState) || AnimatorHelper.IsAnimationStatePlaying(animator, ShowWithoutBuyState));

    /// <summary>
    /// DoShow waits for this, which is why ShowNow can use the state machine and the badge's
    /// controller without a null check.
    /// </summary>
    private bool HasServices => stateMachine != null && updateMgrService != null && vexoHudService != null && facebookService != null && vexoHudButtonNotificationController != null;

    public void TryShow()
    {
        if (!IsShowing)
            Show(null);
    }

    public void Show(Dispatcher? sender) => UpdateMgr.Inst.StartSequence(GameObject, DoShow());

    public void Hide(Dispatcher? sender)
    {
        // A running transition is left to finish, so a hide asked for in the middle of one is
        // dropped, not queued.
        if (!IsShowing || animator!.IsInTransition())
            return;
        SetInteractable(false);
        // The panel stays active; IsShowing turns false because the animator leaves the show
        // states.
        animator.Play(HideState);
    }

    public void ToggleHudVisibility(bool isVisible)
    {
        if (this.Exists())
            GameObject.SetActive(isVisible);
    }

    /// <summary>Other screens switch the buttons off while they need the player's attention.</summary>
    public void ToggleTopHudButtons(bool flag)
    {
        foreach (var button in new Selectable?[] { vexoButton, buyButton, buyButtonNew })
            button.OrNull()?.Enabled = flag;
        canClickBuyButton = flag;
    }

    public void OnClickBuyButton()
    {
        // A missing LorvaneFtueSequenceController passes the test too; only a visible one blocks
        // the store.
        if (canClickBuyButton && LorvaneFtueSequenceController.Inst.OrNull() is not { IsVisible: true })
            CoinsPurchaseUI.Inst.OrNull()?.ShowStore("hud");
    }

    public void OnClickVexoBtn() => Locator.Inst.GetRequiredService<IVexoMenuService>().SpawnVexoMenu(null, PlayerProfileSource.None);

    /// <summary>
    /// Made on the first successful call and then shared. While there is no notification view the
    /// answer is null, and the next call tries again.
    /// </summary>
    public IBadgeNotificationController? GetVexoButtonBadgeNotificationController() =>
        badgeController ??= vexoHudButtonNotification.OrNull()?.InitAndCreateController();

    protected override void OnCreated()
    {
        // The first instance keeps its place. A second one destroys itself, and the Inst == this
        // check in OnDestroyed keeps it from clearing the first.
        if (Inst.Exists())
        {
            HOKU.Error("Duplicated Vexo Hud Singleton", HOKU.Topic.HUD);
            Destroy(this);
            return;
        }
        Inst = this;
    }

    protected override void OnFirstStep()
    {
        stateMachine = Locator.Inst.GetService<IGameStateMachine>();
        vexoHudService = Locator.Inst.GetService<IVexoHudService>();
        updateMgrService = Locator.Inst.GetRequiredService<IUpdateMgrService>();
        PortraitCollectionTracker.OnSetPortrait += OnSetPortrait;
        facebookService = Locator.Inst.GetRequiredService<IFacebookService>();
        vexoHudButtonNotificationController = Locator.Inst.GetRequiredService<IVexoHudButtonNotificationController>();
        this.RunAfterBarrier(OnAfterBarrier);
    }

    /// <summary>A running game has no way to the shop: what the guide points at would lie behind it, as would the stars' display, which stays a little longer.</summary>
    protected override void OnStep()
    {
        stars ??= Locator.Inst.GetService<GoldStarHUDController>();
        // With showResults true and the stars gone this is false, and the button comes back.
        var isPlaying = Lorvane.Inst.OrNull() is { isPlayingGame: true, showResults: false } || stars?.IsAnimatedIn() == true;
        if (isPlaying == isBuyingPaused)
            return;
        isBuyingPaused = isPlaying;
        buyButton.OrNull()?.GameObject.SetActive(!isPlaying);
    }

    protected override void OnDestroyed()
    {
        // A handler left on a static event would keep the HUD in memory and be called after its
        // end. Removing one that was never added does nothing, so this also holds if the barrier
        // was never passed.
        PortraitCollectionTracker.OnSetPortrait -= OnSetPortrait;
        EventEndManager.onUpdateClubMVPPlayerData -= SetPlayerPic;
        if (facebookService != null)
            facebookService.LoggedIn -= SetPlayerPic;
        if (Inst == this)
            Inst = null;
    }

    /// <summary>
    /// OnFirstStep fetches both services before it registers this callback, so neither field is
    /// still unset here.
    /// </summary>
    private void OnAfterBarrier()
    {
        facebookService!.LoggedIn += SetPlayerPic;
        EventEndManager.onUpdateClubMVPPlayerData += SetPlayerPic;
        vexoHudButtonNotificationController!.Init(this);
    }

    private IEnumerator DoShow()
    {
        // Show may be called before OnFirstStep has run; without this wait ShowNow would meet null
        // fields.
        while (!HasServices)
            yield return ServicePollingTime;
        yield return null;
        // C# allows no yield return in a try block with a catch, so the work sits in ShowNow, a
        // plain method. After an exception the steps already taken stay in place.
        try
        {
            ShowNow();
        }
        catch (Exception exception)
        {
            HOKU.Error("VexoHud.Show() - exception thrown", HOKU.Topic.HUD, exception);
        }
    }

    private void ShowNow()
    {
        SetInteractable(true);
        canClickBuyButton = true;
        UpdateCoins(PlayerData.GetPlayerData().GetCoins(), true);
        panel.OrNull()?.SetActive(true);
        // In these three states the show without the buy button is played again on each call; the
        // ordinary one is left alone when it is already playing.
        if (stateMachine!.GetState() is GameStateMachine.State.AnimalSanctuary or GameStateMachine.State.AnimalHabitat or GameStateMachine.State.AnimalReturn)
            animator.OrNull()?.Play(ShowWithoutBuyState);
        else if (!AnimatorHelper.IsAnimationStatePlaying(animator, ShowState))
            animator.OrNull()?.Play(ShowState);
        shopButton.OrNull()?.Refresh();
        SetPlayerPic();
        vexoHudButtonNotificationController!.RequestUnreadMessageCount();
        vexoHudButtonNotificationController.UpdateNotificationCounts();
    }

    private void SetInteractable(bool on)
    {
        vexoButton.OrNull()?.Interactable = on;
        buyButton.OrNull()?.Interactable = on;
    }
}
