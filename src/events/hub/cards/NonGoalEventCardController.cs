public interface INonGoalEventCardController<ViewType> where ViewType : class, IHubOptInCardView
{
    void Refresh();

    string AnalyticId { get; }
}

/// <summary>The card of an event that is no quest.</summary>
public abstract class NonGoalEventCardController<ViewType>(IAnnouncementCfgCollection announcementCollection, IEventHubMessenger eventHubMessenger,
    IEventHubFeatureConfig hubFeatureConfig, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp,
    INonGoalEventCardButtonController<ViewType> buttonController)
    : HubOptInCardController<ViewType>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils, allText, timerTextUtils, lorvaneApp),
        INonGoalEventCardController<ViewType> where ViewType : class, INonGoalCardView
{
    protected readonly IEventHubAnalytics analytics = analytics;
    protected readonly IGameStateMachine gameStateMachine = gameStateMachine;
    protected readonly INonGoalEventCardButtonController<ViewType> buttonController = buttonController;

    /// <summary>None means that the card has no timer.</summary>
    protected DateTime? endDate;

    public abstract string AnalyticId { get; }

    public virtual void Refresh() => UpdateButtons();

    public virtual bool CanUpdateButtons() => true;

    public override void OptInAnnouncementClicked(string campaignId)
    {
    }

    protected abstract void SetEndDate();

    /// <summary>Empty for none.</summary>
    protected abstract string GetCardImageUrl();

    protected virtual bool ShouldDismissExpiredCard() => true;

    protected virtual void OnInited(IEventHubBaseView baseView)
    {
        eventHubBaseView = baseView;
        buttonController.Init(_view!, this);
        UpdateButtons();
    }

    protected virtual void UpdateCardImage()
    {
        if (GetCardImageUrl() is { Length: > 0 } url)
            _view!.UpdateProgressImage(url);
    }

    protected override void ViewRegistered()
    {
        base.ViewRegistered();
        _view!.CardInited += OnInited;
        SetEndDate();
        UpdateTimerText();
        UpdateCardImage();
    }

    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        _view!.CardInited -= OnInited;
        buttonController.ViewDestroyed();
    }

    protected override void UpdateButtons()
    {
        if (CanUpdateButtons())
            buttonController.Update();
    }

    protected override void OnCenteringChanged(bool isCentered)
    {
        UpdateButtons();
        if (isCentered)
            analytics.SendUiCardShowAnalytic(gameStateMachine.GetState(), AnalyticId);
    }

    protected override string GetTimerText() => timerTextUtils.GetTimerText(endDate);

    protected override void EventExpired()
    {
        base.EventExpired();
        if (ShouldDismissExpiredCard())
            _view!.Dismiss();
    }
}
