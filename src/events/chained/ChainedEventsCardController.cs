/*
 * Steers the hub card of an event chain from its start to its end. When the view raises
 * ChainedEventAutoOptinInited, the controller activates a chain if none is active, validates the
 * synced progress, and then updates images, events, chests, end state and timer in that order.
 * currEventEndState carries the outcome over to ShowButton, which picks the button when the card
 * is centred. The hub screens report new cards, which go to the badge controller while the synced
 * progress is valid. The static message conditions need no controller and read
 * ChainedEventsSyncService.Inst instead.
 */
using static ChainedEventsCardController.EventEndState;
using static GameStateMachine;

public interface IChainedEventsCardController : IHubOptInCardController<IChainedEventsCardView>;

/// <summary>A chain in the hub. It begins by itself when the player first sees its card.</summary>
public sealed partial class ChainedEventsCardController(
    IAnnouncementCfgCollection announcements, IEventHubMessenger messenger, IEventHubFeatureConfig hubConfig, IDIPSCfg dips, IEventHubTicker ticker,
    ITimeUtils timeUtils, ITimerTextUtils timerTexts, ITextWrapper texts, ILorvaneApp app, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine,
    IEventHubMainController mainScreen, IEventHubProgressController progressScreen, IInGameEventInfoController inGameInfo, IChainedEventsSyncService sync,
    IStarRewardsConfig starRewards, IRewardCfgDB rewards, IRewardVisualCfg rewardLooks, IRewardClaimCenter claimCenter,
    ChainedSequentialEventProgressionService sequential, ChainedScavengerEventProgressionService scavenger, IDozodUVezEventSyncService whackAWin,
    IBingoSyncDataService bingo, ChainedStarBonusEventProgressionService starBonus, ChainedZuvEventProgressionService zuv,
    IChainedEventAnalytics chainAnalytics, IStarBonusStatsSyncData stars)
    : HubOptInCardController<IChainedEventsCardView>(announcements, messenger, hubConfig, dips, ticker, timeUtils, texts, timerTexts, app), IChainedEventsCardController
{
    private const int MainTrack = 0;

    private readonly ChainedEventsProgressionController progression = new(sync, hubConfig, texts, sequential, scavenger, new ChainedEventsProgressionSyncBase(whackAWin),
        new ChainedEventsProgressionSyncBase(bingo), starBonus, zuv, chainAnalytics);
    private readonly ChainedEventsBadgeController badges = new(sync, hubConfig, stars);
    private readonly ChainedEventsRewardController chests = new(rewards, rewardLooks, claimCenter, sync, chainAnalytics, texts);
    private IOptInConfig? currOptInConfig;
    /// <summary>
    /// Stays NONE while there is nothing to collect or dismiss. The chest controller's callback
    /// sets IN_REWARD_COLLECT, the end check sets one of the three ends, and OnChestPaid puts it
    /// back to NONE.
    /// </summary>
    private EventEndState currEventEndState = NONE;

    /// <summary>
    /// The first three values are ways a chain can end; the last two describe a card whose chain is
    /// not decided yet.
    /// </summary>
    public enum EventEndState
    {
        COMPLETE = 0,
        PARTIAL_COMPLETE = 1,
        FAILED = 2,
        IN_REWARD_COLLECT = 3,
        NONE = 4,
    }

    /// <summary>
    /// Looked up anew on each read, so it turns null as soon as sync has no active event. It is
    /// also null when the hub config does not know the id.
    /// </summary>
    private IChainedEventV2Config? Chain => ChainOf(sync, hubFeatureConfig);

    private IEventHubBaseController[] Screens => [mainScreen, progressScreen, inGameInfo];

    private bool HasStarRewards => starRewards.IsFeatureEnabledAndReadyToUse();

    /// <summary>For the conditions of messages: nothing of the running chain is decided yet.</summary>
    public static bool ELIGIBLE_FOR_INBOX_MESSAGE_ONE() => ChainedEventsSyncService.Inst is var sync
        && ChainOf(sync, Services.Of<IEventHubFeatureConfig>())?.GetRemainingTimeInTotalSeconds() >= 0
        && sync.GetTotalChainedEventsCount() == sync.GetTotalEventsRemainingOrInProgress();

    /// <summary>For the conditions of messages: 1 while all chests can be reached, 2 while only some can; -1 if no message fits.</summary>
    public static int ELIGIBLE_FOR_INBOX_MESSAGE_TWO()
    {
        var sync = ChainedEventsSyncService.Inst;
        // Message two takes over only after message one no longer applies, that is, once at least
        // one event is completed or failed. An expired chain gets neither.
        if (ChainOf(sync, Services.Of<IEventHubFeatureConfig>()) is not { } chain || ELIGIBLE_FOR_INBOX_MESSAGE_ONE() || chain.GetRemainingTimeInTotalSeconds() < 0)
            return -1;
        var lost = CountLostChests(sync, chain);
        // With 3 chests, none lost gives 1, one or two lost give 2, and three lost give -1.
        return lost == chain.EventCompleteRewardIndexes.Length ? -1 : lost > 0 ? 2 : 1;
    }

    /// <summary>
    /// Left empty because this card's chain starts through ChainedEventAutoOptinInited, not through
    /// a click.
    /// </summary>
    public override void OptInAnnouncementClicked(string campaignId)
    {
    }

    /// <summary>
    /// The progression and reward views are handed on before the auto opt-in event is subscribed,
    /// since its handler draws on both.
    /// </summary>
    protected override void ViewRegistered()
    {
        progression.RegisterView(_view!.ProgressionView);
        chests.RegisterView(_view.RewardView);
        _view.CenteringChanged += OnCenteringChanged;
        _view.ChainedEventAutoOptinInited += CheckAndInitNewChainedEventAndUpdateProgression;
        ticker.SubscribeToTickedAction(OnTick);
        Array.ForEach(Screens, screen => screen.OnCardCreationEvent += OnCardsCreated);
    }

    /// <summary>
    /// The view is still used after the base call, so the base has to leave _view set. The screens
    /// must let go of OnCardsCreated here, or they would go on calling a controller whose card is
    /// gone.
    /// </summary>
    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        _view!.ChainedEventAutoOptinInited -= CheckAndInitNewChainedEventAndUpdateProgression;
        Array.ForEach(Screens, screen => screen.OnCardCreationEvent -= OnCardsCreated);
    }

    protected override void UpdateButtons()
    {
    }

    /// <summary>
    /// Empty until a chain has passed validation, because only then is currOptInConfig set.
    /// </summary>
    protected override string GetTimerText() => currOptInConfig == null ? "" : timerTextUtils.GetTimerText(currOptInConfig.GetRemainingTime(), EXPIRED_TEXT_KEY);

    /// <summary>
    /// Expiry alone does not end the chain here: the check acts only if its chests are decided, and
    /// does nothing when Chain is null.
    /// </summary>
    protected override void EventExpired()
    {
        base.EventExpired();
        CheckForEventEndStateAndUpdateView(Chain);
    }

    protected override void OnCenteringChanged(bool isCentered)
    {
        _view!.SetButtonGroupActive(isCentered);
        if (!isCentered)
            return;
        ShowButton();
        analytics.SendUiCardShowAnalytic(gameStateMachine.GetState(), sync.GetCurrentEventId ?? "");
    }

    /// <summary>
    /// Static and with its services passed in, so that the message conditions can share it with the
    /// Chain property.
    /// </summary>
    private static IChainedEventV2Config? ChainOf(IChainedEventsSyncService sync, IEventHubFeatureConfig hubConfig) =>
        sync.HasCurrentActiveEvent() ? hubConfig.GetChainedEventConfigForId(sync.GetCurrentEventId!) : null;

    /// <summary>
    /// Each entry of EventCompleteRewardIndexes is the number of completed events a chest needs.
    /// With 2 completed and 3 still open, 5 can be reached, so of chests at 3, 5 and 7 only the
    /// last is lost.
    /// </summary>
    private static int CountLostChests(IChainedEventsSyncService sync, IChainedEventV2Config chain)
    {
        var reachable = sync.GetCompletedEventsCount() + sync.GetTotalEventsRemainingOrInProgress();
        return chain.EventCompleteRewardIndexes.Count(needed => needed > reachable);
    }

    private void ShowButton()
    {
        // Without an outcome the buttons stay as they are; the auto opt-in handler has already
        // turned them off.
        if (currEventEndState == NONE)
            return;
        _view!.TurnOffAllButtons();
        if (currEventEndState == IN_REWARD_COLLECT)
            _view.TurnOnCollectButton();
        else
            _view.TurnOnDismissButton();
    }

    private void OnCardsCreated(List<CardCreationEntry> cardsCreated)
    {
        // Asking for an active event first keeps the validation from logging an error whenever
        // cards are created while no chain runs.
        if (sync.HasCurrentActiveEvent() && HasPassedProgressSyncValidation())
            badges.UpdateBadgeViewForInProgressChainedEvents(cardsCreated);
    }

    /// <summary>
    /// Handles both a fresh chain and one that is already running; for the latter the activation is
    /// skipped. Later steps use Chain and the progress map without null checks, so nothing may be
    /// moved above the validation.
    /// </summary>
    private void CheckAndInitNewChainedEventAndUpdateProgression(IOptInConfig config)
    {
        if (!sync.HasCurrentActiveEvent() && !ActivateNewChainedEvent(config.Id))
        {
            Complain("ActivateNewChainedEvent => Failed to activate new event in sync for id", config.Id);
            return;
        }
        if (!HasPassedProgressSyncValidation())
        {
            _view!.Dismiss();
            return;
        }
        currOptInConfig = config;
        var chain = Chain!;
        _view!.InitEventImageUrls(chain);
        // Must precede the end check, which may turn the dismiss button on again.
        _view.TurnOffAllButtons();
        UpdateProgression(chain);
        // The first callback records that there is something to collect, so that ShowButton offers
        // the collect button; the second runs OnChestPaid.
        chests.SetRewardVisualsAndUpdateRewardCollectState(chain, () => currEventEndState = IN_REWARD_COLLECT, OnChestPaid);
        CheckForEventEndStateAndUpdateView(chain);
        UpdateTimerText();
    }

    /// <summary>Another chest may wait already, which then shows its button again.</summary>
    private void OnChestPaid()
    {
        // Cleared before the check, because the check leaves the field alone while the chain is
        // undecided and ShowButton would go on offering the collect button.
        currEventEndState = NONE;
        CheckForEventEndStateAndUpdateView(Chain);
    }

    /// <summary>Of treasures and stars each player gets what is still new to them.</summary>
    private bool ActivateNewChainedEvent(string id)
    {
        // A chain starts only on the hub's main or progress screen. Elsewhere this returns false,
        // which the caller logs as a failed activation.
        if (gameStateMachine.GetState() is not (State.EventHubMain or State.EventHubProgressScreen))
            return false;
        if (hubFeatureConfig.GetChainedEventConfigForId(id) is not { } chain)
        {
            Complain("ActivateNewChainedEvent => Failed to find chained event config for id", id);
            return false;
        }
        // Below the level limit the player gets Zuvday; from the limit on, Starbonus takes its
        // place if star rewards are ready. The two are never activated together, which the later
        // swap relies on.
        var digs = lorvaneApp.GetUnlockedLevel(MainTrack) < ChainedEventV2Config.MAX_LEVEL_FOR_CATCHZUV_EVENT_VALIDITY;
        sync.ResetEventData();
        sync.InitializeNewEvent(chain.Id, (chain.GetAllChainedEventsConfigData() ?? []).Where(one => one.eventType switch
        {
            ChainedEventType.Zuvday => digs,
            ChainedEventType.Starbonus => !digs && HasStarRewards,
            _ => true,
        }));
        chainAnalytics.FireEventSpawnAnalytic(chain.Id, sync.GetTotalChainedEventsCount());
        // Sync has the last word: if it took no active event, the caller stops before touching the
        // view.
        return sync.HasCurrentActiveEvent();
    }

    /// <summary>
    /// Returns true only when the active chain, its config and its progress map agree, and logs the
    /// first problem otherwise. The order of the tests matters, since the later ones use known,
    /// events and Chain without null checks. On the counts, 8 configured events pass with 7 synced
    /// ones but not with 6.
    /// </summary>
    private bool HasPassedProgressSyncValidation()
    {
        var known = Chain?.GetAllChainedEventsConfigData();
        var events = sync.GetEventProgressData()?.eventsProgressMap;
        var problem = !sync.HasCurrentActiveEvent() ? "Null event id in sync data"
            : known == null ? "No chained event config found for synced Id"
            : events == null ? "No progress data found in sync for"
            : events.Count == 0 || known.Length >= events.Count + 2 ? "progress sync data dict has incorrect entries"
            : events.Keys.Any(id => !Chain!.DoesContainEventIdInConfig(id)) ? "progress sync data event not found in config"
            : null;
        if (problem != null)
            Complain($"HasPassedProgressSyncValidation => {problem}", sync.GetCurrentEventId ?? "");
        return problem == null;
    }

    private static void Complain(string error, string id) => HOKU.Error($"ChainedEventsCardController => {error} => ", HOKU.Topic.CHAINED_EVENT, id);
}
