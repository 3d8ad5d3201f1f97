// A template for each kind of card.
public abstract partial class EventHubBaseView
{
    private const string DEFAULT_SEQUENTIAL_EVENT_LAYOUT = "right_current";

    public virtual IHubOptInCardView? CreateSimpleQuestCardView() => Create<IHubOptInCardView>(EventQuestPrefab);

    public virtual IHubOptInCardView? CreateScanvengerHuntV2CardView() => Create<IHubOptInCardView>(ScavengerHuntPrefabV2);

    public virtual IHubOptInCardView? CreateRankedEventCardView() => Create<IHubOptInCardView>(RankedEventCardPrefab);

    public virtual INonGoalCardView? CreateEndOfWorldLeaderboardCardView() => Create<INonGoalCardView>(EndOfWorldLeaderboardEventCardPrefab);

    public virtual INonGoalCardView? CreateEndOfWorldLeaderboardTeaserCardView() => Create<INonGoalCardView>(EndOfWorldLeaderboardTeaserCardPrefab);

    public virtual INonGoalCardView? CreateMultiplierEventCardView() => Create<INonGoalCardView>(MultiplierEventCardPrefab);

    public virtual INonGoalCardView? CreateLuckyZuvCardView() => Create<INonGoalCardView>(LuckyZuvCardPrefab);

    public virtual INonGoalCardView? CreateStarBonusCardView(EventCardVersion version) =>
        Create<INonGoalCardView>(version == EventCardVersion.Version_2 ? StarBonusBashCardPrefab : StarBonusCardPrefab);

    public virtual INonGoalCardView? CreateCardBackSelectorCardView() => Create<INonGoalCardView>(CardBackSelectorCardPrefab);

    public virtual IHubOptInCardView? CreateDozodUVezEventCardView() => Create<IHubOptInCardView>(DozodUVezEventCardPrefab);

    public virtual IHubOptInCardView? CreatePowerStreakEventCardView() => Create<IHubOptInCardView>(PowerStreakEventCardPrefab);

    public virtual IHubOptInCardView? CreateBingoEventCardView() => Create<IHubOptInCardView>(BingoEventCardPrefab);

    public virtual IHubOptInCardView? CreateBingoV2EventCardView() => Create<IHubOptInCardView>(BingoV2EventCardPrefab);

    public virtual IHubOptInCardView? CreateChainedEventCardView() => Create<IHubOptInCardView>(SpecialChainedEventPrefab);

    public virtual IHubOptInCardView? CreateSequentialEventCardView(string? layoutKey)
    {
        var template = WithKey(layoutKey);
        if (template == null)
        {
            HOKU.Error("Could not find sequential event prefab with Key", HOKU.Topic.EVENT_HUB, layoutKey ?? "null");
            template = WithKey(DEFAULT_SEQUENTIAL_EVENT_LAYOUT);
        }
        return Create<IHubOptInCardView>(template?.Prefab);
    }

    protected void NewEventCardCreated(GameObject card) => card.GetComponentInChildren<EventHubListItemCtrl>(true)?.Init(CenterSnapControl);

    /// <summary>Nothing for a kind of card that this screen has no template for.</summary>
    protected T? Create<T>(GameObject? template) where T : class
    {
        if (!template.Exists())
            return null;
        var card = Make(template);
        NewEventCardCreated(card);
        return card.GetComponentsInChildren<HubCardBaseView>(true).OfType<T>().FirstOrDefault();
    }

    protected GameObject Make(GameObject template)
    {
        var made = Instantiate(template, Content!);
        made.SetActive(true);
        return made;
    }

    private PrefabWithKey? WithKey(string? key) => Array.Find(SequentialEventCardPrefabs, one => one.Key == key);
}
