using System.Collections;

/// <summary>The screen that shows the events' progress after a level.</summary>
public interface IEventHubProgressController : IEventHubBaseController
{
    void RegisterView(IEventHubProgressView view);

    void LoadAndShow(GameStateEventHubProgressScreenParams? inParams);

    /// <summary>Straight into a level of an event.</summary>
    void ExitAndFlowToTrackAndLevel(TrackAndLevel trackAndLevel, string context);

    bool LoadingOrShowing();

    void HideView();

    void SetCtaInProgress(bool active);

    void ShowInventoryBag(InventoryItemType itemType, GameObject rewardFx, Vector3 startPos);

    void ToggleInputBlockerOnMainView(bool flag);
}

public sealed partial class EventHubProgressController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareEventUtils,
    IQuestDisplaySnapshotManager questDisplaySnapshotManager, IEventHubFeatureConfig eventConfig, IEventHubTicker ticker, IUpdateMgrService updateMgrService,
    IEventHubMessenger messenger, IProgressionRide progressionRide, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine,
    IEventHubCardCreator eventHubCardCreator, IEventHubCardSorter cardSorter, IGoalSyncNamespace goalSyncNamespace, ILorvaneOnboardingConfig newOnboardingConfig)
    : EventHubBaseController<IEventHubProgressView>(fullScreenManager, hardwareEventUtils, questDisplaySnapshotManager, eventConfig, ticker, messenger,
        progressionRide, analytics, gameStateMachine, updateMgrService, cardSorter, newOnboardingConfig), IEventHubProgressController
{
    private readonly IHardwareEventUtils hardwareEventUtils = hardwareEventUtils;

    private bool isLoading;
    private bool waitingForShowPostLoad;
    private GameStateEventHubProgressScreenParams progressScreenParams = new();

    private static AdsCfg? Ads => LorvaneGlobals.Inst?.adsCfg;

    public bool LoadingOrShowing() => isLoading || waitingForShowPostLoad || _view?.IsShowing() == true;

    public void HideView() => _view?.Hide();

    public void SetCtaInProgress(bool active) => _view?.CtaInProgress = active;

    public void ShowInventoryBag(InventoryItemType itemType, GameObject rewardFx, Vector3 startPos) => _view?.ShowInventoryFx(itemType, rewardFx, startPos);

    public void ToggleInputBlockerOnMainView(bool flag) => _view?.ToggleInputBlocker(flag);

    /// <summary>Where the screen can't come, the player goes on to the map as if he had left it.</summary>
    public void LoadAndShow(GameStateEventHubProgressScreenParams? inParams)
    {
        progressScreenParams = inParams ?? new();
        (isLoading, waitingForShowPostLoad) = (true, true);
        ResetExit();
        if (Locator.Inst.GetService<IEventHubProgressScreenSpawner>() is { } spawner)
            spawner.LoadAndCall(AfterLoad, true, true);
        else
            AfterLoad(null);
    }

    protected override void OnShowStarted()
    {
        _analytics.SendUiShowEvent(GameStateMachine.State.EventHubProgressScreen);
        base.OnShowStarted();
        _view!.ToggleInputBlocker(false);
        AdBannerController.Inst.TriggerBannerIfAvailable("banner", Ads?.bannerUINameEventHubProgressOpen ?? "");
        if (progressScreenParams.triggerNewOnboardingQuestUnlockFtue)
            _view.TriggerNewOnboardingQuestUnlockSequenceOnView();
        _view.ToggleEventCardUnlockForProgressUI(LorvaneOnboardingConfig.EventCenterUnlockGraphicType.NoEventUnlockGraphic);
    }

    protected override void OnHideStarted()
    {
        _analytics.SendUiClosedEvent(GameStateMachine.State.EventHubProgressScreen);
        AdBannerController.Inst.DestroyBannerAd("banner", Ads?.bannerUINameEventHubProgressClose ?? "");
        base.OnHideStarted();
    }

    protected override void OnHideFinished()
    {
        if (_eventConfig.ShouldAbandonExpiredQuests())
            goalSyncNamespace.AbandonAllIncompleteExpiredGoalsForSlots([GoalSlotKeys.DEEPLINK, GoalSlotKeys.DEFAULT, GoalSlotKeys.DIPS]);
        base.OnHideFinished();
    }

    protected override IEnumerator CreateAndInitDisplays()
    {
        ResetCardsToCreate();
        _cardsToCreate = eventHubCardCreator.GetAllCardCreationEntries(false, true, progressScreenParams);
        LookForNews();
        yield return SortAndCreateCards();
    }

    protected override IEnumerator CreateAndInitEventHubCardView(CardCreationEntry entry)
    {
        switch (entry.CardType)
        {
            case EventHubCardType.NonEvent_Tribute:
                _view!.CreateFindTributeView();
                break;
            case EventHubCardType.NonEvent_Island:
                CreateAndInitIslandCard(false);
                break;
            default:
                yield return base.CreateAndInitEventHubCardView(entry);
                break;
        }
    }

    /// <summary>Only an empty harbour has room for the news that events will come.</summary>
    protected override void NoEventCardsToDisplay()
    {
        _view!.ToggleEventCardUnlockForProgressUI(_newOnboardingConfig.ShouldShowUnlockGraphicForEventCenterProgressUI(
            progressScreenParams.lastPlayedLevel, progressScreenParams.firstTimeWin));
        if (!_newOnboardingConfig.ShouldHideNoEventCardForEventCenterProgressUI(progressScreenParams.lastPlayedLevel, progressScreenParams.firstTimeWin))
            CreateAndInitIslandCard(true);
    }

    private void CreateAndInitIslandCard(bool placeInMiddle)
    {
        if (_view!.CreateIslandView(placeInMiddle) is not { } card)
            return;
        if (progressScreenParams.outOfLevels)
            card.SetOutOfLevels();
        else
            card.SetTrackAndLevel(progressScreenParams.trackIdForIslandToShow, progressScreenParams.levelIdForIslandToShow,
                progressScreenParams.endOfWorldLevelIndex);
    }

    private void AfterLoad(EventHubProgressView? view)
    {
        isLoading = false;
        if (!view.Exists())
        {
            waitingForShowPostLoad = false;
            exitViaExitClicked = true;
            ExitFlowLogic();
            return;
        }
        StopListening();
        _messenger.IslandClicked += IslandCardGoButtonClicked;
        _messenger.FindTributeClicked += FindTributeCardGoButtonClicked;
        _messenger.AboutToChangeHubVisibility += OnHubVisibilityAboutToChange;
        view.Show();
        _updateMgrService.StartSequence(WaitingForShow());
    }

    private static void OnHubVisibilityAboutToChange(bool willBeVisible)
    {
        if (willBeVisible)
            AdBannerController.Inst.TriggerBannerIfAvailable("banner", Ads?.bannerUINameEventHubVisibleOpen ?? "");
        else
            AdBannerController.Inst.DestroyBannerAd("banner", Ads?.bannerUINameEventHubVisibleClose ?? "");
    }

    private IEnumerator WaitingForShow()
    {
        while (_view?.IsShowing() == false)
            yield return null;
        waitingForShowPostLoad = false;
    }
}
