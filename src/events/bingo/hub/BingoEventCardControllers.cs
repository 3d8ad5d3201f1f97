using static GameStateMachine;

/// <summary>A bingo in the hub, from the invitation to the last prize.</summary>
public abstract class BaseBingoEventCardController<TView>(
    IAnnouncementCfgCollection announcements, IEventHubMessenger messenger, IEventHubFeatureConfig hubConfig, IDIPSCfg dips, IEventHubTicker ticker,
    ITimeUtils timeUtils, ITextWrapper texts, ITimerTextUtils timerTexts, ILorvaneApp app, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine,
    INonGoalEventCardButtonController<TView> buttons, IBaseBingoSyncDataService syncData, IBaseBingoEventManager manager,
    IBaseBingoProgressionController progression, IBaseBingoEventAnalytics bingoAnalytics)
    : NonGoalEventCardController<TView>(announcements, messenger, hubConfig, dips, ticker, timeUtils, analytics, gameStateMachine, texts, timerTexts, app, buttons)
    where TView : class, IBaseBingoEventCardView
{
    /// <summary>As it stands in the names of classes.</summary>
    protected abstract string Version { get; }

    public override void OptInAnnouncementClicked(string campaignId)
    {
        analytics.SendUiAnnouncementCardOptInAnaltyic(gameStateMachine.GetState(), campaignId);
        if (gameStateMachine.GetState() is not (State.EventHubMain or State.EventHubProgressScreen))
            return;
        if (manager.FindInvitedBy(campaignId) is not { } config)
        {
            Complain($"ActivateNewBingo{Version}Event => Failed to find optin config for Dips campaign id", campaignId);
            return;
        }
        var end = manager.GetEventEndTime(config);
        if (end == "")
        {
            Complain("GetEventEndTime => Failed to get event end timer for", campaignId);
            _view!.ToggleTimerObj(false);
        }
        syncData.ResetEventData();
        syncData.InitializeNewEvent(config.Id, end, config.ExpirationDurationInHours);
        inOptInAnnouncementMode = false;
        _view!.DestroyAnnouncement();
        _view.TransitionToProgressView(gameStateMachine.GetState(), config.ProgressBackgroundImageUrl);
        UpdateTimerText();
        buttonController.Init(_view, this);
        manager.ShowThreePanelFtue();
    }

    protected override void ViewRegistered()
    {
        if (!syncData.HasCurrentActiveEvent())
        {
            base.ViewRegistered();
            return;
        }
        _view!.CenteringChanged += OnCenteringChanged;
        ShowRunningEvent();
        ticker.SubscribeToTickedAction(OnTick);
        buttonController.Init(_view, this);
    }

    protected override void OnOptInInited(IOptInConfig config, IEventHubBaseView baseView)
    {
        base.OnOptInInited(config, baseView);
        bingoAnalytics.SendOptInShowAnalytic(config.Id);
    }

    protected override void SetEndDate()
    {
    }

    protected override string GetCardImageUrl() => "";

    protected override string GetTimerText() => syncData.GetCurrentEventEndTime switch
    {
        "" => "",
        var end when syncData.GetDynamicExpirationDuration < 1 => timerTextUtils.GetTimerText(end, EXPIRED_TEXT_KEY),
        var end => timerTextUtils.GetTimerTextForTimeZone(end, TimeUtils.DefaultTimeZone.UTC),
    };

    protected override void OnCenteringChanged(bool isCentered)
    {
        if (!isCentered)
            return;
        if (inOptInAnnouncementMode)
            analytics.SendUiAnnouncementShowAnaltyic(gameStateMachine.GetState(), campaignId);
        else
            analytics.SendUiCardShowAnalytic(gameStateMachine.GetState(), syncData.GetCurrentEvent());
    }

    /// <summary>A prize that waits keeps the event, also one that the last level has just won before the player's eyes.</summary>
    protected override void EventExpired()
    {
        progression.CheckForBingo();
        ticker.UnsubscribeToTickedAction(OnTick);
        _view!.InitExpiredView();
        UpdateButtons();
        var (eventId, guid, stage) = (syncData.GetCurrentEvent(), syncData.GetGuidForAnalytics(false), syncData.NextRewardIndex);
        if (!progression.IsRewardReadyToCollect())
            syncData.ResetEventData();
        QuestAnalytics.SendExpiredEvent(eventId, "", guid, stage);
    }

    private void ShowRunningEvent()
    {
        if (manager.CurrentConfig is not { } config)
        {
            Complain($"ActivateNewBingo{Version}Event => Failed to find bingo config for event id", syncData.GetCurrentEvent());
        }
        else if (progression.AreAllRewardsClaimed())
        {
            _view!.Dismiss();
            syncData.ResetEventData();
        }
        else
        {
            _view!.InitProgressView(config.ProgressBackgroundImageUrl);
        }
    }

    private void Complain(string error, string id) => HOKU.Error($"Bingo{Version}EventCardController => {error} => ", HOKU.Topic.EVENT_HUB, id);
}

public sealed class BingoEventCardController(
    IAnnouncementCfgCollection announcements, IEventHubMessenger messenger, IEventHubFeatureConfig hubConfig, IDIPSCfg dips, IEventHubTicker ticker,
    ITimeUtils timeUtils, ITextWrapper texts, ITimerTextUtils timerTexts, ILorvaneApp app, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine,
    BingoEventCardButtonController buttons, IBingoSyncDataService syncData, IBingoEventManager manager, IBingoProgressionController progression,
    IBingoEventAnalytics bingoAnalytics)
    : BaseBingoEventCardController<IBingoEventCardView>(announcements, messenger, hubConfig, dips, ticker, timeUtils, texts, timerTexts, app, analytics,
        gameStateMachine, buttons, syncData, manager, progression, bingoAnalytics)
{
    public override string AnalyticId => "bingo";

    protected override string Version => "";
}

public sealed class BingoV2EventCardController(
    IAnnouncementCfgCollection announcements, IEventHubMessenger messenger, IEventHubFeatureConfig hubConfig, IDIPSCfg dips, IEventHubTicker ticker,
    ITimeUtils timeUtils, ITextWrapper texts, ITimerTextUtils timerTexts, ILorvaneApp app, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine,
    BingoV2EventCardButtonController buttons, IBingoV2SyncDataService syncData, IBingoV2EventManager manager, IBingoV2ProgressionController progression,
    IBingoV2EventAnalytics bingoAnalytics)
    : BaseBingoEventCardController<IBingoV2EventCardView>(announcements, messenger, hubConfig, dips, ticker, timeUtils, texts, timerTexts, app, analytics,
        gameStateMachine, buttons, syncData, manager, progression, bingoAnalytics)
{
    public override string AnalyticId => "bingoV2";

    protected override string Version => "V2";

    /// <summary>Cards that were paid for and came too late for the last event are for this one.</summary>
    public override void OptInAnnouncementClicked(string campaignId)
    {
        base.OptInAnnouncementClicked(campaignId);
        if (BingoV2SyncDataService.Inst.HasCurrentActiveEvent())
            IAPPendingPurchaseRetry.ReAttemptAnyPendingPurchases();
    }
}
