public interface IHubOptInCardController<ViewType> where ViewType : class, IHubOptInCardView
{
    bool IsCentered();

    bool IsExpired { get; }

    bool CanWinNewLevels { get; }
}

/// <summary>Leads a card from the invitation to its progress and watches its time.</summary>
public abstract class HubOptInCardController<ViewType>(IAnnouncementCfgCollection announcementCollection, IEventHubMessenger eventHubMessenger,
    IEventHubFeatureConfig hubFeatureConfig, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, ITextWrapper allText,
    ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp) : MonobehaviorViewController<ViewType>, IHubOptInCardController<ViewType>
    where ViewType : class, IHubOptInCardView
{
    protected const string EXPIRED_TEXT_KEY = ITimerTextUtils.Expired;

    protected readonly IAnnouncementCfgCollection announcementCollection = announcementCollection;
    protected readonly IEventHubTicker ticker = ticker;
    protected readonly ITimeUtils timeUtils = timeUtils;
    protected readonly IDIPSCfg dipsCfg = dipsCfg;
    protected readonly IEventHubMessenger eventHubMessenger = eventHubMessenger;
    protected readonly IEventHubFeatureConfig hubFeatureConfig = hubFeatureConfig;
    protected readonly ITextWrapper allText = allText;
    protected readonly ITimerTextUtils timerTextUtils = timerTextUtils;
    protected readonly ILorvaneApp lorvaneApp = lorvaneApp;
    protected IEventHubBaseView? eventHubBaseView;
    protected string questChain = "";
    protected string eventQuestId = "";
    protected IHubDipsAnnouncement? hubDipsAnnouncement;
    protected string campaignId = "";
    protected bool inOptInAnnouncementMode;

    private DateTime lastTick;

    public virtual bool IsExpired { get; protected set; }

    public virtual bool CanWinNewLevels { get; protected set; }

    public virtual bool IsCentered() => _isViewRegistered && _view!.IsCentered;

    /// <summary>The player has accepted the invitation.</summary>
    public abstract void OptInAnnouncementClicked(string campaignId);

    protected abstract void UpdateButtons();

    /// <summary>Empty for a card without an end, <see cref="EXPIRED_TEXT_KEY"/> behind it.</summary>
    protected abstract string GetTimerText();

    protected abstract void OnCenteringChanged(bool isCentered);

    protected virtual void CardDismissed()
    {
    }

    protected virtual void OnOptInInited(IOptInConfig config, IEventHubBaseView baseView)
    {
        eventHubBaseView = baseView;
        _view!.SetEventInProgressImageObjectVisible(false);
        inOptInAnnouncementMode = true;
        if (dipsCfg.GetCampaignByID(config.InvitationCampaignId) is not { } campaign)
            return;
        hubDipsAnnouncement = _view.CreateAnnouncementObject();
        if (hubDipsAnnouncement != null)
        {
            hubDipsAnnouncement.InitAnnouncement(campaign, OptInAnnouncementClicked, _view, ticker);
            campaignId = campaign.CampaignId;
        }
        _view.SetButtonGroupActive(false);
    }

    protected virtual void OnEventInProgressInited(IEventQuestHubConfig config, IEventHubBaseView baseView)
    {
        (eventQuestId, eventHubBaseView, questChain) = (config.QuestId, baseView, config.QuestChain);
        if (questChain == "")
            return;
        _view!.UpdateQuestChain(questChain, PictureOf(questChain));
        _view.SetQuestChainBadgeVisibility(true);
    }

    /// <summary>A chain's name ends with its date, and its badge is named as the rest.</summary>
    private static string PictureOf(string questChain) => "content:hub/" + questChain.TrimEnd([.. "0123456789"]);

    /// <summary>Words are made anew only when they can have changed.</summary>
    protected virtual void OnTick()
    {
        var now = CurrentTime.Now();
        if (now.Ticks / TimeSpan.TicksPerSecond == lastTick.Ticks / TimeSpan.TicksPerSecond)
            return;
        lastTick = now;
        UpdateTimerText();
    }

    protected virtual void UpdateTimerText()
    {
        var text = GetTimerText();
        if (string.IsNullOrEmpty(text) || hubFeatureConfig.GetIntroEventConfig().IsIntroEvent(eventQuestId))
        {
            SetEmptyTimerTextOnView();
            return;
        }
        SetTimerTextOnView(text);
        var expired = text == EXPIRED_TEXT_KEY;
        if (expired == IsExpired)
            return;
        IsExpired = expired;
        if (expired)
            EventExpired();
        else
            EventUnExpired();
    }

    protected virtual void SetTimerTextOnView(string timerText) =>
        _view!.SetTimerText(timerText == timerTextUtils.ExpiredTextKey ? allText.GetText(timerText) : timerText);

    protected virtual void SetEmptyTimerTextOnView() => _view!.SetTimerText("");

    protected virtual void EventExpired() => UpdateButtons();

    protected virtual void EventUnExpired() => UpdateButtons();

    protected override void ViewRegistered()
    {
        _view!.CenteringChanged += OnCenteringChanged;
        _view.EventInProgressInited += EventInProgressInited;
        _view.OptInInited += OnOptInInited;
        _view.CardDismissed += CardDismissed;
        ticker.SubscribeToTickedAction(OnTick);
        CanWinNewLevels = lorvaneApp.CanWinNewLevels();
    }

    protected override void ViewDestroyed()
    {
        _view!.CenteringChanged -= OnCenteringChanged;
        _view.EventInProgressInited -= EventInProgressInited;
        _view.OptInInited -= OnOptInInited;
        _view.CardDismissed -= CardDismissed;
        ticker.UnsubscribeToTickedAction(OnTick);
    }

    private void EventInProgressInited(IEventQuestHubConfig config, IEventHubBaseView baseView)
    {
        eventQuestId = config.QuestId;
        _view!.SetButtonGroupActive(true);
        _view.TurnOnEventInProgressFx();
        OnEventInProgressInited(config, baseView);
    }
}
