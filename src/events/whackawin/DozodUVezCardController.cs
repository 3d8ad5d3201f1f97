/*
 * Steers the whack-a-win card from invitation to end. ViewRegistered wires the buttons and either
 * leaves the card to the base class, when no event is active, or draws the stored event as won,
 * expired or running. Accepting the invitation leads through the messenger to
 * OnActivateNewDozodUVezEvent, which starts the event and turns the same card into its event view.
 * The sync service holds the event's data, the progression controller draws the strip, and
 * currButtonState with isOver decides which buttons ApplyButtons asks for.
 */
using System.Globalization;

/// <summary>Whack-a-win in the hub, from the invitation to the last prize.</summary>
public sealed partial class DozodUVezCardController(
    IAnnouncementCfgCollection announcements, IEventHubMessenger messenger, IEventHubFeatureConfig hubConfig, IDozodUVezEventSyncService syncService,
    IDozodUVezProgressionController progression, IDIPSCfg dips, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper texts, ITimerTextUtils timerTexts, ILorvaneApp app, IZuvsTreasure zuvsTreasure,
    IEventHubMainController mainScreen, IEndOfWorldManager endOfWorldManager, IEventHubProgressController progressScreen)
    : StreakCardController<IDozodUVezCardView>(announcements, messenger, hubConfig, syncService, dips, ticker, timeUtils, analytics, gameStateMachine, texts,
        timerTexts, app, zuvsTreasure, mainScreen, endOfWorldManager)
{
    private StreakButtonState currButtonState;
    /// <summary>
    /// Set by a win or by expiry. It outlives the reset of the event data, after which the sync
    /// service can no longer tell that this card had an event.
    /// </summary>
    private bool isOver;

    protected override string NoInvitationError =>
        "DozodUVezCardController => OnActivateNewDozodUVezEvent => Failed to find Announcement DIPS for event => ";

    /// <summary>For the conditions of invitations.</summary>
    public static bool IS_ELIGIBLE_FOR_DIPS_SHOW(string eventId)
    {
        var sync = DozodUVezEventSyncService.Inst;
        // A missing onboarding config hides nothing, since null is not true.
        return LorvaneOnboardingConfig.Inst?.ShouldHideNoEventCardForEventCenterMainUI() != true
            && Services.Of<IEventHubFeatureConfig>().GetDozodUVezEventOptInConfigs().Exists(config => config.Id == eventId && config.IsInTimeWindow())
            && !sync.HasCurrentActiveEvent() && !sync.IsEventAlreadyTriggered(eventId);
    }

    public override void OptInAnnouncementClicked(string campaignId)
    {
        hubAnalytics.SendUiAnnouncementCardOptInAnaltyic(GameState, campaignId);
        // Removing before adding leaves a single handler, however often the invitation is clicked.
        eventHubMessenger.ActivateNewDozodUVezEvent -= OnActivateNewDozodUVezEvent;
        eventHubMessenger.ActivateNewDozodUVezEvent += OnActivateNewDozodUVezEvent;
    }

    protected override void ViewRegistered()
    {
        // Must precede InitActiveEventView: the progression controller silently skips its drawing
        // while it has no strip.
        if (_view!.ProgressionView is { } strip)
            progression.RegisterView(strip);
        _view.OnGotoLevelButtonClickEvent += NavigateToLatestUnlockedLevelOnPlay;
        _view.OnCollectRewardsButtonClickEvent += CollectRewards;
        if (!syncService.HasCurrentActiveEvent())
        {
            base.ViewRegistered();
            return;
        }
        _view.CenteringChanged += OnCenteringChanged;
        InitActiveEventView();
    }

    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        eventHubMessenger.ActivateNewDozodUVezEvent -= OnActivateNewDozodUVezEvent;
        _view!.OnGotoLevelButtonClickEvent -= NavigateToLatestUnlockedLevelOnPlay;
        _view.OnCollectRewardsButtonClickEvent -= CollectRewards;
    }

    /// <summary>The end is shown and reported once, however long the card stays.</summary>
    protected override void UpdateTimerText()
    {
        base.UpdateTimerText();
        // A win sets isOver too, so time running out afterwards does not replace the win with the
        // expired view.
        if (IsExpired && !isOver)
            SetViewForEventExpiration();
    }

    protected override void OnCenteringChanged(bool isCentered)
    {
        // Once the event data is reset only isOver keeps the buttons in step with centering. A
        // card that still shows an invitation is left alone.
        if (syncService.HasCurrentActiveEvent() || isOver)
            ApplyButtons();
        if (isCentered)
            ReportShown();
    }

    private void OnActivateNewDozodUVezEvent(IDozodUVezEventHubConfig config)
    {
        eventHubMessenger.ActivateNewDozodUVezEvent -= OnActivateNewDozodUVezEvent;
        // The old counters are wiped before the new event is written. ShowStrip has to follow
        // both, because it finds the config by the stored event id.
        syncService.ResetEventData();
        syncService.InitializeNewHammerEvent(config.Id, GetEndTime(config, config.ExpirationDurationInHours), config.GetTargetStreakNodeValue(), config.GetAllStreakNodes().Length,
            config.ExpirationDurationInHours);
        inOptInAnnouncementMode = false;
        _view!.DestroyAnnouncement();
        _view.SetButtonGroupActive(true);
        _view.TransitionFromOptinToHammerEventView(GameState);
        ShowStrip();
        ApplyButtons();
    }

    /// <summary>
    /// The target is checked before the end time, so an event that was won and has also run out
    /// shows its win.
    /// </summary>
    private void InitActiveEventView()
    {
        progression.PlayCardIdleAnim();
        if (syncService.HasReachedFinalStreakTarget())
        {
            // Hands the strip its sync service, which the two prize animations below read. Strip
            // and streak are drawn before SetViewForEventCompletionWin, as that may wipe the event
            // id and count they depend on.
            progression.SetProgressionViewForEventCompletion();
            ShowStreak();
            progression.PlayUnclaimedRewardAnimsIfAny();
            progression.PlayClaimedRewardAnimsIfAny();
            SetViewForEventCompletionWin();
        }
        else if (syncService.HasCurrentEventExpired())
        {
            ShowStrip();
            SetViewForEventExpiration();
        }
        else
        {
            ticker.SubscribeToTickedAction(OnTick);
            _view!.InitViewForActiveEvent(GameState);
            ShowStrip();
            // Prizes of nodes already passed can be fetched while the event still runs. Otherwise
            // the state keeps its default, NAVIGATE.
            if (syncService.HasUnclaimedRewards())
                currButtonState = StreakButtonState.COLLECT_REWARD;
        }
        ApplyButtons();
    }

    private void ShowStrip()
    {
        progression.CheckAndUpdateDozodUVezProgression();
        ShowStreak();
    }

    private void ShowStreak()
    {
        // Without a config the card keeps the image it has.
        if (progression.GetCurrentActiveEventConfig() is { } config)
            _view!.UpdateProgressImage(config.BackgroundImageUrl);
        _view!.SetCurrentStreakText(syncService.GetCurrentStreakCount.ToString(CultureInfo.InvariantCulture));
    }

    private void SetViewForEventExpiration()
    {
        isOver = true;
        // Goes out before EndUnlessOwed, which may clear the event and streak reported here.
        QuestAnalytics.SendExpiredEvent(syncService.GetCurrentStreakEvent(), "", syncService.GetGuidForAnalytics(false), syncService.GetCurrentStreakCount);
        _view!.InitViewForExpiredEvent();
        EndUnlessOwed(StreakButtonState.EXPIRED);
    }

    private void SetViewForEventCompletionWin()
    {
        isOver = true;
        _view!.InitViewForEventWin();
        EndUnlessOwed(StreakButtonState.COMPLETE);
    }

    /// <summary>An event with prizes to fetch stays until they are.</summary>
    private void EndUnlessOwed(StreakButtonState end)
    {
        // With best node 2 and last collected node 1, one prize is owed: the data stays and the
        // collect button shows. With both at 2 the data is reset and the button for the given end
        // shows.
        var isOwed = syncService.HasUnclaimedRewards();
        if (!isOwed)
            syncService.ResetEventData();
        currButtonState = isOwed ? StreakButtonState.COLLECT_REWARD : end;
        ApplyButtons();
    }

    private void ApplyButtons() => _view!.SetupButtonsForActiveEvent(currButtonState, GameState);
}
