/// <summary>A screen that shows the hub's cards side by side.</summary>
public interface IEventHubBaseView
{
    IHubOptInCardView? CreateSimpleQuestCardView();

    IHubOptInCardView? CreateScanvengerHuntV2CardView();

    IHubOptInCardView? CreateRankedEventCardView();

    IHubOptInCardView? CreateSequentialEventCardView(string? layoutKey);

    INonGoalCardView? CreateEndOfWorldLeaderboardCardView();

    INonGoalCardView? CreateEndOfWorldLeaderboardTeaserCardView();

    INonGoalCardView? CreateMultiplierEventCardView();

    INonGoalCardView? CreateLuckyZuvCardView();

    INonGoalCardView? CreateStarBonusCardView(EventCardVersion version);

    INonGoalCardView? CreateCardBackSelectorCardView();

    IHubOptInCardView? CreateDozodUVezEventCardView();

    IHubOptInCardView? CreatePowerStreakEventCardView();

    IHubOptInCardView? CreateBingoEventCardView();

    IHubOptInCardView? CreateBingoV2EventCardView();

    IHubOptInCardView? CreateChainedEventCardView();

    void CreateContentPaddingObject(bool isBeforeContent);

    void UpdateCardsCreated(int totalCards);

    /// <summary>Null where nothing has to be waited for.</summary>
    CoroutineHandle? SnapToCardIndex(int index);

    bool HasItemInQuestChain(string questChain);

    void SnapToFirstItemInQuestChain(string questChain);

    void OnCreateAndInitEventDisplaysFinished();

    void ClearContent();

    void ToggleEventCardUnlockedUI(bool flag);

    void ToggleEventCardUnlockForProgressUI(LorvaneOnboardingConfig.EventCenterUnlockGraphicType eventUnlockGraphicType);
}

public abstract partial class EventHubBaseView : FullScreenView, IEventHubBaseView
{
    /// <summary>The cards' row.</summary>
    public Transform? Content;

    [OptionalReference]
    public GameObject? EventQuestPrefab;

    [OptionalReference]
    public GameObject? ScavengerHuntPrefabV2;

    [OptionalReference]
    public GameObject? RankedEventCardPrefab;

    [OptionalReference]
    public GameObject? MultiplierEventCardPrefab;

    [OptionalReference]
    public GameObject? LuckyZuvCardPrefab;

    [OptionalReference]
    public GameObject? CardBackSelectorCardPrefab;

    public PrefabWithKey[] SequentialEventCardPrefabs = [];

    [OptionalReference]
    public GameObject? EmptyWrapperObject;

    [OptionalReference]
    public GameObject? DozodUVezEventCardPrefab;

    [OptionalReference]
    public GameObject? EndOfWorldLeaderboardEventCardPrefab;

    [OptionalReference]
    public GameObject? EndOfWorldLeaderboardTeaserCardPrefab;

    [OptionalReference]
    public GameObject? BingoEventCardPrefab;

    [OptionalReference]
    public GameObject? BingoV2EventCardPrefab;

    [OptionalReference]
    public GameObject? PowerStreakEventCardPrefab;

    [OptionalReference]
    public GameObject? SpecialChainedEventPrefab;

    [OptionalReference]
    public CenterSnappedScrollCtrl? CenterSnapControl;

    [OptionalReference]
    public GameObject? StarBonusCardPrefab;

    [OptionalReference]
    public GameObject? StarBonusBashCardPrefab;

    [OptionalReference]
    public GameObject? eventHudCardUnlockForNewOnboarding;

    private int _beforeContentPaddingCount;

    public virtual void CreateContentPaddingObject(bool isBeforeContent)
    {
        if (EmptyWrapperObject.Exists())
            Make(EmptyWrapperObject);
        if (isBeforeContent)
            _beforeContentPaddingCount++;
    }

    public virtual void UpdateCardsCreated(int totalCards)
    {
        if (!CenterSnapControl.Exists())
            return;
        CenterSnapControl.UpdateChildren();
        CenterSnapControl.UpdateIndexRange(_beforeContentPaddingCount, totalCards);
    }

    public virtual CoroutineHandle? SnapToCardIndex(int index) => CenterSnapControl.OrNull()?.SnapToIndex(index);

    public virtual bool HasItemInQuestChain(string questChain) => CenterSnapControl.OrNull()?.GetIndexOfFirstItemInQuestChain(questChain) >= 0;

    public virtual void SnapToFirstItemInQuestChain(string questChain)
    {
        var index = (CenterSnapControl.OrNull()?.GetIndexOfFirstItemInQuestChain(questChain) ?? -1) - _beforeContentPaddingCount;
        if (index >= 0)
            SnapToCardIndex(index);
    }

    public virtual void OnCreateAndInitEventDisplaysFinished() => CenterSnapControl.OrNull()?.OnInitializingFinished();

    public virtual void ClearContent()
    {
        DestroyCards();
        CenterSnapControl.OrNull()?.Clear();
        _beforeContentPaddingCount = 0;
    }

    public virtual void ToggleEventCardUnlockedUI(bool flag) => eventHudCardUnlockForNewOnboarding.OrNull()?.SetActive(flag);

    public virtual void ToggleEventCardUnlockForProgressUI(LorvaneOnboardingConfig.EventCenterUnlockGraphicType eventUnlockGraphicType)
    {
        ToggleEventCardUnlockedUI(eventUnlockGraphicType != LorvaneOnboardingConfig.EventCenterUnlockGraphicType.NoEventUnlockGraphic);
        if (eventUnlockGraphicType == LorvaneOnboardingConfig.EventCenterUnlockGraphicType.EventUnlockWithoutBirdGraphic)
            eventHudCardUnlockForNewOnboarding.OrNull()?.GetComponent<EventHubCardUnlockGraphic>()?.SetCardTwo();
    }

    protected abstract void RegisterController();

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        CenterSnapControl.OrNull()?.OnTearDownStarted();
    }

    protected override void OnDestroyed()
    {
        DestroyCards();
        base.OnDestroyed();
    }

    private void DestroyCards()
    {
        if (Content.Exists())
            Content.DestroyChildren();
    }

    public class PrefabWithKey
    {
        public GameObject? Prefab;
        public string Key = "";
    }
}

/// <summary>Tells new players that events have come, with one of two pictures.</summary>
public class EventHubCardUnlockGraphic : Component
{
    public GameObject? cardOne;
    public GameObject? cardTwo;

    public void SetCardTwo()
    {
        cardOne.OrNull()?.SetActive(false);
        cardTwo.OrNull()?.SetActive(true);
    }
}
