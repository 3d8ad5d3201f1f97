/// <summary>What the cards of events have in common. A card has what its template gives it.</summary>
public abstract partial class HubOptInCardView : HubCardBaseView, IHubOptInCardView
{
    /// <summary>Holds the invitation.</summary>
    [OptionalReference]
    public GameObject? ContentObject;

    [OptionalReference]
    public GameObject? HubAnnouncementPrefab;

    [OptionalReference]
    public UrlToUIImage? Image;

    [OptionalReference]
    public Label? TimerText;

    [OptionalReference]
    public Animator? Animator;

    [OptionalReference]
    public UrlToUIImage? QuestChainBadge;

    [OptionalReference]
    public EventIconView? ProgressMeterIcon;

    [OptionalReference]
    public GameObject? AllButtons;

    [OptionalReference]
    public InfoBubbleUICaller? InfoButton;

    [OptionalReference]
    public GameObject? GoButton;

    [OptionalReference]
    public GameObject? ContinueButton;

    [OptionalReference]
    public GameObject? DismissButton;

    [OptionalReference]
    public GameObject? CollectButton;

    public GameObject[] EventInProgressFx = [];

    [OptionalReference]
    public GameObject? chainedEventBadgeObj;

    [OptionalReference]
    public UrlToUIImage? chainedEventBadgeImg;

    private GameObject? announcementObject;
    private string questChain = "";

    public event Action<IEventQuestHubConfig, IEventHubBaseView>? EventInProgressInited;

    public event Action<IOptInConfig, IEventHubBaseView>? OptInInited;

    public event Action<IOptInConfig>? ChainedEventAutoOptinInited;

    public event Action? InfoButtonClicked;

    public event Action? GoButtonClicked;

    public event Action? DismissButtonClicked;

    public event Action? CollectButtonClicked;

    public event Action? CardDismissed;

    public bool HasPrize => this.Exists() && CollectButton.OrNull()?.ActiveSelf == true;

    public virtual bool IsCelebrating => false;

    public virtual void InitOptInForEvent(IOptInConfig config, IEventHubBaseView eventHubBaseView)
    {
        RegisterWithViewManager();
        ProgressMeterIcon.OrNull()?.Init(config);
        OptInInited?.Invoke(config, eventHubBaseView);
    }

    public virtual void InitEventInProgress(IEventQuestHubConfig config, IEventHubBaseView eventHubBaseView, bool isFromController)
    {
        if (!isFromController)
            RegisterWithViewManager();
        ProgressMeterIcon.OrNull()?.Init(config);
        EventInProgressInited?.Invoke(config, eventHubBaseView);
    }

    public virtual void InitAutoOptInForChainedEvent(IOptInConfig config)
    {
        RegisterWithViewManager();
        ChainedEventAutoOptinInited?.Invoke(config);
    }

    public virtual void Dismiss()
    {
        CardDismissed?.Invoke();
        Destroy(listItemCtrl.OrNull()?.GameObject ?? GameObject);
        Locator.Inst.GetRequiredService<IEventHubMessenger>().SendHubCardDismissedMessage();
    }

    public virtual void CenterOnCard() => listItemCtrl.OrNull()?.OnItemClicked();

    public virtual void ShowJoinClubUI() => new ClubHudButtonControllerWrapper().OnClicked();

    /// <summary>Who buys there has pressed Go again.</summary>
    public virtual void ShowRefreshTributesDialog() => BuyTributeRefreshDialog.ShowBuyTributeRefreshButtonClick(bought =>
    {
        if (bought)
            GoButtonClicked?.Invoke();
    });

    public virtual IHubDipsAnnouncement? CreateAnnouncementObject()
    {
        if (!ContentObject.Exists() || !HubAnnouncementPrefab.Exists())
        {
            HOKU.Error("CreateAnnouncementObject() called with no ContentObject or AnnouncementPrefab", HOKU.Topic.SOLITAIRE_GAME);
            return null;
        }
        announcementObject = Instantiate(HubAnnouncementPrefab, ContentObject.Transform);
        announcementObject.SetActive(true);
        return announcementObject.GetComponentInChildren<HubDipsAnnouncement>(true);
    }

    public virtual void DestroyAnnouncement()
    {
        Destroy(announcementObject.OrNull());
        announcementObject = null;
    }

    public void OnInfoClicked() => InfoButtonClicked?.Invoke();

    public void OnGoClicked() => GoButtonClicked?.Invoke();

    public void OnCollectClicked() => CollectButtonClicked?.Invoke();

    public void OnDismissClicked() => DismissButtonClicked?.Invoke();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        DestroyAnnouncement();
    }
}
