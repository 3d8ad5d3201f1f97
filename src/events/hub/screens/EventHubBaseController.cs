using System.Collections;

/// <summary>Where whoever closes the hub goes on to, if that lies far from the screen beneath.</summary>
public static class HubExits
{
    public const string ToEndOfWorld = "end_of_world";
    public const string ToClub = "join_club";
}

public interface IEventHubBaseController
{
    /// <param name="source">Tells who closed the screen, or one of <see cref="HubExits"/>.</param>
    void ExitScreen(string source);

    event Action<List<CardCreationEntry>>? OnCardCreationEvent;
}

/// <summary>Fills a screen with the cards that there are now, and keeps count of them.</summary>
public abstract partial class EventHubBaseController<ViewType>(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareEventUtils,
    IQuestDisplaySnapshotManager questDisplaySnapshotManager, IEventHubFeatureConfig eventConfig, IEventHubTicker ticker, IEventHubMessenger messenger,
    IProgressionRide progressionRide, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine, IUpdateMgrService updateMgrService,
    IEventHubCardSorter cardSorter, ILorvaneOnboardingConfig newOnboardingConfig)
    : FullScreenViewController<ViewType>(fullScreenManager, hardwareEventUtils), IEventHubBaseController
    where ViewType : class, IEventHubBaseView, IFullScreenView
{
    protected readonly IQuestDisplaySnapshotManager _questDisplaySnapshotManager = questDisplaySnapshotManager;
    protected readonly IEventHubFeatureConfig _eventConfig = eventConfig;
    protected readonly IEventHubTicker _ticker = ticker;
    protected readonly IEventHubMessenger _messenger = messenger;
    protected readonly IEventHubAnalytics _analytics = analytics;
    protected readonly IProgressionRide _progressionRide = progressionRide;
    protected readonly IGameStateMachine _gameStateMachine = gameStateMachine;
    protected readonly IUpdateMgrService _updateMgrService = updateMgrService;
    protected readonly IEventHubCardSorter _cardSorter = cardSorter;
    protected readonly ILorvaneOnboardingConfig _newOnboardingConfig = newOnboardingConfig;
    protected List<CardCreationEntry> _cardsToCreate = [];
    protected int _eventItemsCreated;

    private CoroutineHandle? _displaying;

    public event Action<List<CardCreationEntry>>? OnCardCreationEvent;

    public string ExitSource { get; private set; } = "";

    /// <summary>They are being made, and the first one moves to its place.</summary>
    protected bool IsShowingCards => _displaying is { IsDone: false };

    /// <summary>With more than two cards the first stands in the middle of three.</summary>
    private bool ShouldDisplayCardsWithVisualPriority => _cardsToCreate.Count > 2;

    /// <summary>The card that the screen begins with.</summary>
    protected virtual int IndexToShow => ShouldDisplayCardsWithVisualPriority ? 1 : 0;

    public virtual void ExitScreen(string source)
    {
        ExitSource = source;
        _view?.TriggerExit();
    }

    protected abstract void NoEventCardsToDisplay();

    /// <summary>Chooses the cards and has them made.</summary>
    protected abstract IEnumerator CreateAndInitDisplays();

    protected override void ViewRegistered()
    {
        _view!.ViewShowStarted += OnShowStarted;
        _view.ViewShowFinished += OnShowFinished;
        _view.ViewHideStarted += OnHideStarted;
        _view.ViewHideFinished += OnHideFinished;
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewShowStarted -= OnShowStarted;
        _view.ViewShowFinished -= OnShowFinished;
        _view.ViewHideStarted -= OnHideStarted;
        _view.ViewHideFinished -= OnHideFinished;
        _messenger.HubCardDismissed -= OnHubCardDismissed;
        _displaying?.StopIncludingAllWaitHandles();
        _view = null;
    }

    protected virtual void OnShowStarted()
    {
        _messenger.HubCardDismissed -= OnHubCardDismissed;
        _messenger.HubCardDismissed += OnHubCardDismissed;
        ShowCards();
        // New cards, for an event that has begun, bring another one to the middle.
        _view!.FollowWhileShown(() => (FindPrizes().Count(), _cardsToCreate), () => FindPrizes().MaxBy(static card => card.IsCentered)?.CenterOnCard());
    }

    protected virtual void OnShowFinished()
    {
    }

    protected virtual void OnHideStarted() => _messenger.HubCardDismissed -= OnHubCardDismissed;

    protected virtual void OnHideFinished()
    {
        _view?.ClearContent();
        _eventItemsCreated = 0;
    }

    protected void ShowCards() => _updateMgrService.StartSequence(ref _displaying, DoCreateAndInitEventDisplays());

    protected void ResetCardsToCreate() => _cardsToCreate.Clear();

    protected IEnumerator SortAndCreateCards()
    {
        _cardsToCreate = _cardSorter.Sort(_cardsToCreate);
        if (ShouldDisplayCardsWithVisualPriority)
        {
            var third = _cardsToCreate[2];
            _cardsToCreate.RemoveAt(2);
            _cardsToCreate.Insert(0, third);
        }
        foreach (var entry in _cardsToCreate.ToArray())
        {
            yield return CreateAndInitEventHubCardView(entry);
            _eventItemsCreated++;
        }
        CheckForNoEventCardsToDisplay();
        OnCardCreationEvent?.Invoke(_cardsToCreate);
    }

    /// <summary>What the player has just won comes to the middle, unless a prize stands there already.</summary>
    private IEnumerable<IHubOptInCardView> FindPrizes()
    {
        var cards = _cardsToCreate.Select(static entry => entry.CurrentCardView).OfType<IHubOptInCardView>();
        return IsShowingCards || cards.Any(static card => card.IsCelebrating) ? [] : cards.Where(static card => card.HasPrize);
    }

    private IEnumerator DoCreateAndInitEventDisplays()
    {
        _view!.ClearContent();
        _eventItemsCreated = 0;
        yield return null;
        _view.CreateContentPaddingObject(true);
        yield return CreateAndInitDisplays();
        _view.CreateContentPaddingObject(false);
        yield return null;
        _view.UpdateCardsCreated(_eventItemsCreated);
        yield return _view.SnapToCardIndex(IndexToShow);
        _view.OnCreateAndInitEventDisplaysFinished();
    }

    private void OnHubCardDismissed()
    {
        _eventItemsCreated--;
        _view?.UpdateCardsCreated(_eventItemsCreated);
        CheckForNoEventCardsToDisplay();
    }

    private void CheckForNoEventCardsToDisplay()
    {
        if (_eventItemsCreated == 0)
            NoEventCardsToDisplay();
    }
}
