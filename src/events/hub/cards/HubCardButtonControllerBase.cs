/// <summary>
/// Connects the buttons of a hub card to actions on its quest and decides which of them are
/// visible. Init stores the view and attaches the handlers once, after which a derived class calls
/// UpdateSharedButtons, typically from its own Update, to apply the visibility rules to the current
/// snapshot. The snapshot may be replaced at any time and may be null for cards without a quest, so
/// handlers and rules have to allow for that. ViewDestroyed detaches the same handlers at the end.
/// Derived classes change the behaviour by overriding the ShouldShow methods, the click handlers
/// and the two hooks.
/// </summary>
public interface IHubCardButtonControllerBase<ViewType> where ViewType : class, IHubOptInCardView
{
    bool IsInited();

    void TurnOffAllButtons();

    void UpdateSnapshot(IQuestDisplaySnapshot? snapshot);

    void ViewDestroyed();

    void Update();

    void Init(IQuestDisplaySnapshot? snapshot, ViewType view, IHubOptInCardController<ViewType> cardController);

    void Init(ViewType view, IHubOptInCardController<ViewType> cardController);
}

/// <summary>The five buttons of a card: which are there, and what they do for a quest.</summary>
public abstract partial class HubCardButtonControllerBase<ViewType>(ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine,
    IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide,
    IEventHubFeatureConfig eventHubFeatureConfig, IZuvsTreasure zuvsTreasure, IEventHubMainController mainScreen, IEndOfWorldManager endOfWorldManager)
    : IHubCardButtonControllerBase<ViewType> where ViewType : class, IHubOptInCardView
{
    protected readonly ILorvaneApp lorvaneApp = lorvaneApp;
    protected readonly IGameStateMachine gameStateMachine = gameStateMachine;
    protected readonly IEventHubProgressController progressScreen = progressScreen;
    protected readonly IEventHubAnalytics eventHubAnalytics = eventHubAnalytics;
    protected readonly IEventHubMessenger hubMessenger = hubMessenger;
    protected readonly IProgressionRide progressionRide = progressionRide;
    protected readonly IEventHubFeatureConfig eventHubFeatureConfig = eventHubFeatureConfig;
    protected readonly IZuvsTreasure zuvsTreasure = zuvsTreasure;
    protected readonly IEventHubMainController mainScreen = mainScreen;
    protected readonly IEndOfWorldManager endOfWorldManager = endOfWorldManager;

    /// <summary>None for a card without a quest.</summary>
    protected IQuestDisplaySnapshot? snapshot;
    /// <summary>
    /// Null until Init, despite its type. Code that can run earlier has to look at inited first.
    /// </summary>
    protected ViewType view = null!;
    protected IHubOptInCardController<ViewType>? cardController;
    /// <summary>
    /// Set by the first Init, and tells whether the handlers were attached.
    /// </summary>
    protected bool inited;

    protected bool IsOnEventHubMain => gameStateMachine.GetState() == GameStateMachine.State.EventHubMain;

    protected bool IsOnProgressScreen => gameStateMachine.GetState() == GameStateMachine.State.EventHubProgressScreen;

    public virtual bool IsInited() => inited;

    /// <summary>
    /// Uses the view without a check, so Init must have run. The next UpdateSharedButtons applies
    /// the rules again and may bring buttons back.
    /// </summary>
    public virtual void TurnOffAllButtons()
    {
        view.SetInfoButtonVisibility(false);
        view.SetGoButtonVisibility(false);
        view.SetCollectButtonVisibility(false);
        view.SetDismissButtonVisibility(false);
        view.SetContinueButtonVisibility(false);
    }

    /// <summary>
    /// Only stores the quest. The buttons change with the next UpdateSharedButtons.
    /// </summary>
    public virtual void UpdateSnapshot(IQuestDisplaySnapshot? newSnapshot) => snapshot = newSnapshot;

    /// <summary>
    /// The snapshot is set first, so that OnInit can already read it. On a repeated call this still
    /// replaces the quest, although the handlers are not attached again.
    /// </summary>
    public virtual void Init(IQuestDisplaySnapshot? newSnapshot, ViewType cardView, IHubOptInCardController<ViewType> controller)
    {
        snapshot = newSnapshot;
        Init(cardView, controller);
    }

    /// <summary>
    /// Leaves the snapshot as it is, which is null for a card that has not been given a quest.
    /// Later calls should pass the same view, because the handlers hang on the one from the first
    /// call.
    /// </summary>
    public virtual void Init(ViewType cardView, IHubOptInCardController<ViewType> controller)
    {
        (cardController, view) = (controller, cardView);
        // A card that changes its face comes by again.
        if (inited)
            return;
        // Set before the hook, so that OnInit can call UpdateSharedButtons with effect.
        inited = true;
        view.InfoButtonClicked += OnInfoClicked;
        view.GoButtonClicked += OnGoButtonClicked;
        view.DismissButtonClicked += OnDismissClicked;
        view.CollectButtonClicked += OnCollectClicked;
        view.CenteringChanged += OnCenteringChanged;
        OnInit();
    }

    /// <summary>
    /// Every handler attached in Init has to be detached here as well, or the view would go on
    /// holding this controller. Without an Init there is no view, hence the check.
    /// </summary>
    public virtual void ViewDestroyed()
    {
        if (!inited)
            return;
        view.InfoButtonClicked -= OnInfoClicked;
        view.GoButtonClicked -= OnGoButtonClicked;
        view.DismissButtonClicked -= OnDismissClicked;
        view.CollectButtonClicked -= OnCollectClicked;
        view.CenteringChanged -= OnCenteringChanged;
        OnViewDestroyed();
    }

    /// <summary>
    /// Left to the derived class, which decides when the shared buttons are refreshed.
    /// </summary>
    public abstract void Update();

    /// <summary>
    /// Runs once, after the handlers are attached. What a derived class subscribes to here it
    /// should release in OnViewDestroyed.
    /// </summary>
    protected virtual void OnInit()
    {
    }

    protected virtual void OnViewDestroyed()
    {
    }

    protected abstract void OnCollectClicked();

    /// <summary>
    /// Info, dismiss, collect and continue are hidden unless a derived class asks for them; the go
    /// button has no default and must be decided by each kind of card.
    /// </summary>
    protected virtual bool ShouldShowInfoButton() => false;

    protected abstract bool ShouldShowGoButton();

    protected virtual bool ShouldShowDismissButton() => false;

    protected virtual bool ShouldShowCollectButton() => false;

    /// <summary>
    /// Only a wish: UpdateSharedButtons also requires the right version of the progress screen and
    /// that the End of World does not take over.
    /// </summary>
    protected virtual bool ShouldShowContinueButton() => false;

    protected virtual void OnInfoClicked() => view.ShowInfoBubble(GetInfoText());

    protected virtual string GetInfoText() => "";

    /// <summary>
    /// Hides the whole group while the card is off centre. The visibility of the single buttons is
    /// kept apart from this.
    /// </summary>
    protected virtual void OnCenteringChanged(bool isCentered) => view.SetButtonGroupActive(isCentered);

    /// <summary>
    /// Does nothing before Init, so it may be called from an update that starts early.
    /// </summary>
    protected void UpdateSharedButtons()
    {
        if (!inited)
            return;
        view.SetInfoButtonVisibility(ShouldShowInfoButton());
        view.SetGoButtonVisibility(ShouldShowGoButton());
        view.SetCollectButtonVisibility(ShouldShowCollectButton());
        view.SetDismissButtonVisibility(ShouldShowDismissButton());
        // Behind the last island only the screen itself leads on.
        view.SetContinueButtonVisibility(ShouldShowContinueButton() && DoesProgressScreenVersionSupportContinueButton()
            && !ShouldDoEndOfWorldGoToLogic(snapshot?.GetExclusiveGoalData()));
    }

    protected bool DoesProgressScreenVersionSupportContinueButton() => eventHubFeatureConfig.GetProgressScreenVersion() == 1;

    /// <summary>
    /// Timed data takes precedence over the quest's own flag. Less than one tick means zero or
    /// negative time, so a quest with 0 left is expired and one with a single tick is not. Without
    /// a snapshot the answer is false.
    /// </summary>
    protected bool IsQuestExpired() => snapshot?.GetTimedGoalData() is { } timed
        ? timed.GetRemainingTimeFromEndTime() < TimeSpan.FromTicks(1)
        : snapshot?.isExpired == true;
}
