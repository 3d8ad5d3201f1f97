/*
 * Runs the hub card of the power streak through invitation, active event and expiry.
 * ViewRegistered picks the path: without an active event the base class takes over, otherwise
 * InitActiveEventView shows the running or expired event. Opting in subscribes to the messenger,
 * whose answer starts the new event in syncService and moves the view over.
 * CheckAndUpdateCurrStreakProgression refreshes the displayed streak, and UpdateButtonState passes
 * currButtonState to the view. syncService holds the event's data, so whatever is to be reported
 * must be read before ResetEventData.
 */
using System.Globalization;

public enum PowerStreakButtonState
{
    NAVIGATE = 0,
    EXPIRED = 1,
    COMPLETE = 2,
}

/// <summary>The power streak in the hub, from the invitation to its end.</summary>
public sealed class PowerStreakCardController(
    IAnnouncementCfgCollection announcements, IEventHubMessenger messenger, IEventHubFeatureConfig hubConfig, IPowerStreakEventSyncService syncService,
    IPowerStreakProgressionController progression, IDIPSCfg dips, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IPowerStreakAnalytics streakAnalytics, IGameStateMachine gameStateMachine, ITextWrapper texts, ITimerTextUtils timerTexts, ILorvaneApp app,
    IZuvsTreasure zuvsTreasure, IEventHubMainController mainScreen, IEndOfWorldManager endOfWorldManager, IOwnPrefsService playerPrefs,
    PowerStreakDialogueController dialogue)
    : StreakCardController<IPowerStreakCardView>(announcements, messenger, hubConfig, syncService, dips, ticker, timeUtils, analytics, gameStateMachine, texts,
        timerTexts, app, zuvsTreasure, mainScreen, endOfWorldManager)
{
    /// <summary>
    /// Remembers across sessions which streak the card showed last, so that the counter is animated
    /// just for a change.
    /// </summary>
    private const string LAST_SEEN_STREAK_COUNT_KEY = "PowerStreakLastSeenStreakCount";

    /// <summary>
    /// Starts as NAVIGATE, the enum's zero value. EXPIRED also marks that the end has been handled,
    /// which UpdateTimerText relies on.
    /// </summary>
    private PowerStreakButtonState currButtonState;

    protected override string NoInvitationError =>
        "PowerStreakCardController => OnActivateNewPowerStreakEvent => Failed to find Announcement DIPS for event => ";

    /// <summary>For the conditions of invitations. One loss would end both streaks, so nobody is asked into a second one.</summary>
    public static bool IS_ELIGIBLE_FOR_DIPS_SHOW(string eventId)
    {
        // The method is static, so it fetches its services itself. A missing onboarding config
        // doesn't stop the invitation (!= true), but a missing event config does (== true).
        var sync = PowerStreakEventSyncService.Inst;
        return LorvaneOnboardingConfig.Inst?.ShouldHideNoEventCardForEventCenterMainUI() != true
            && Services.Of<IPowerStreakProgressionController>().GetEventConfigById(eventId)?.IsInTimeWindow() == true
            && !sync.HasCurrentActiveEvent() && !sync.IsEventAlreadyTriggered(eventId) && !DozodUVezEventSyncService.Inst.CanUpdateStreakProgression();
    }

    public override void OptInAnnouncementClicked(string campaignId)
    {
        hubAnalytics.SendUiAnnouncementCardOptInAnaltyic(GameState, campaignId);
        // Removing a handler that isn't there does nothing, so a second click still leaves one
        // subscription. Without this line the event would be set up twice.
        eventHubMessenger.ActivateNewPowerStreakEvent -= OnActivateNewPowerStreakEvent;
        eventHubMessenger.ActivateNewPowerStreakEvent += OnActivateNewPowerStreakEvent;
    }

    protected override void ViewRegistered()
    {
        if (_view!.ProgressionView is { } row)
            progression.RegisterView(row);
        progression.TryLoadCardGraphicsIfNotLoaded();
        _view.OnGotoLevelButtonClickEvent += NavigateToLatestUnlockedLevelOnPlay;
        _view.OnMoreInfoButtonClickedEvent += OnMoreInfoButtonClicked;
        // The base registration runs just for the invitation. With an active event this method
        // subscribes to CenteringChanged itself.
        if (!syncService.HasCurrentActiveEvent())
        {
            _view.ToggleGameObjectsForOptIn(false);
            base.ViewRegistered();
            return;
        }
        _view.CenteringChanged += OnCenteringChanged;
        InitActiveEventView();
    }

    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        eventHubMessenger.ActivateNewPowerStreakEvent -= OnActivateNewPowerStreakEvent;
        _view!.OnGotoLevelButtonClickEvent -= NavigateToLatestUnlockedLevelOnPlay;
        _view.OnMoreInfoButtonClickedEvent -= OnMoreInfoButtonClicked;
    }

    /// <summary>The end is shown and reported once, however long the card stays.</summary>
    protected override void UpdateTimerText()
    {
        base.UpdateTimerText();
        // SetViewForEventExpiration sets EXPIRED, so the condition fails from the next tick on.
        if (IsExpired && currButtonState != PowerStreakButtonState.EXPIRED)
            SetViewForEventExpiration();
    }

    protected override void OnCenteringChanged(bool isCentered)
    {
        // During the invitation the buttons aren't those of an active event, so they are left
        // alone.
        if (!inOptInAnnouncementMode)
            UpdateButtonState();
        if (isCentered)
            ReportShown();
    }

    private void OnActivateNewPowerStreakEvent(IPowerStreakEventHubConfig? config)
    {
        // One opt-in takes one answer, even if that answer brings no config.
        eventHubMessenger.ActivateNewPowerStreakEvent -= OnActivateNewPowerStreakEvent;
        if (config == null)
        {
            HOKU.Error("PowerStreakCardController::OptInAnnouncementClicked() - No config data", HOKU.Topic.POWER_STREAK);
            return;
        }
        // Must come before the reset and the new event, while syncService can still name the
        // previous one.
        streakAnalytics.SendPowerStreakEventResetEvent(syncService.GetPreviousEventId, config.Id);
        syncService.ResetEventData();
        syncService.InitializeNewEvent(config.Id, GetEndTime(config, config.ExpirationDurationInHours), config.GetTargetStreakNodeValue(),
            config.GetAllStreakNodes()!.Length, config.ExpirationDurationInHours);
        streakAnalytics.SendPowerStreakActivatedEvent(config.Id);
        // Cleared before UpdateButtonState, and from here on a change of centering updates the
        // buttons too.
        inOptInAnnouncementMode = false;
        _view!.DestroyAnnouncement();
        _view.SetButtonGroupActive(true);
        _view.TransitionFromOptInToPowerStreakEventView(GameState);
        CheckAndUpdateCurrStreakProgression();
        UpdateButtonState();
    }

    private void InitActiveEventView()
    {
        // The event ran out while the card was away. The streak is refreshed first, because
        // SetViewForEventExpiration resets the data that it reads. This path doesn't subscribe to
        // the ticker, as no time is left to count.
        if (syncService.HasCurrentEventExpired())
        {
            CheckAndUpdateCurrStreakProgression();
            SetViewForEventExpiration();
            dialogue.UnloadViewPrefabInstance();
            return;
        }
        ticker.SubscribeToTickedAction(OnTick);
        _view!.InitViewForActiveEvent(GameState);
        CheckAndUpdateCurrStreakProgression();
        UpdateButtonState();
    }

    private void CheckAndUpdateCurrStreakProgression()
    {
        progression.CheckAndUpdatePowerStreakProgression();
        if (progression.GetCurrentEventConfig() is { } config)
            _view!.UpdateProgressImage(config.BackgroundImageUrl);
        // A finished streak shows its closing text in place of a number. The return also skips the
        // last seen count and the animation.
        if (syncService.HasReachedFinalStreakTarget())
        {
            _view!.InitViewForMaxStreak(allText.GetText(_view.WinStreakTextKey), allText.GetText("powerStreak_event_complete_max"));
            return;
        }
        var streak = syncService.GetCurrentStreakCount;
        // With 3 stored and a streak of 4, the card stores 4 and animates; opened again, it finds
        // 4 and stays still. A fall from 4 to 0 counts as news too.
        var isNews = streak != playerPrefs.GetInt(LAST_SEEN_STREAK_COUNT_KEY);
        if (isNews)
        {
            playerPrefs.SetInt(LAST_SEEN_STREAK_COUNT_KEY, streak);
            playerPrefs.Save();
        }
        _view!.SetCurrentStreakText(streak.ToString(CultureInfo.InvariantCulture), isNews);
        _view.SetSandMokuVisibility(streak == 0);
    }

    private void SetViewForEventExpiration()
    {
        // Reads event, guid and streak from syncService, so it has to precede ResetEventData.
        QuestAnalytics.SendExpiredEvent(syncService.GetCurrentStreakEvent(), "", syncService.GetGuidForAnalytics(false), syncService.GetCurrentStreakCount);
        _view!.InitViewForExpiredEvent();
        syncService.ResetEventData();
        // Must be set before UpdateButtonState, which passes it on and so brings up the dismiss
        // button.
        currButtonState = PowerStreakButtonState.EXPIRED;
        UpdateButtonState();
    }

    private void UpdateButtonState() => _view!.SetupButtonsForActiveEvent(currButtonState, GameState);

    private void OnMoreInfoButtonClicked()
    {
        streakAnalytics.SendInfoButtonClickEvent("main_ui");
        _view!.ShowTooltip(allText.GetText("powerStreak_info_tip"));
    }
}
