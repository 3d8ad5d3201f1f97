using static FeatureIndicatorType;

/// <summary>What a level counts for, on the screen before it.</summary>
public class PregameEventIconGroupController : Component
{
    /// <summary>In this order. Where no task in several steps runs, the icons of other tasks stand in its place.</summary>
    private static readonly FeatureIndicatorType[] Order =
    [
        ScavengerHuntLevel, Tributes, MultiplierEvent, SequentialEvent, DozoduVezLevel, PowerStreakLevel, BingoLevel, BingoV2Level, ChainedEvent,
        EndOfWorldLeaderboard,
    ];

    public GameObject? iconTemplate;
    public GameObject? powerStreakTemplate;

    private readonly List<GameObject> eventIcons = [];

    /// <summary>Where the next icon goes.</summary>
    protected virtual Transform ParentToInstantiateIcon => Transform;

    public void Show()
    {
        try
        {
            var app = Services.Of<ILorvaneApp>();
            var marks = Services.Of<IFeatureIndicatorManager>().GetIndicatorsForPreGame(app.GetCurrentTrackAndLevel(), app.IsCurrentLevelFromEndOfWorld());
            foreach (var type in Order)
                if (marks.Contains(type))
                    Add(type, app);
                else if (type == SequentialEvent)
                    AddQuests(app);
        }
        catch (Exception exception)
        {
            HOKU.Error("PregameEventIconGroupController.Show() exception", HOKU.Topic.EVENT_HUB, exception);
        }
    }

    public virtual void Hide()
    {
        eventIcons.ForEach(static icon => Destroy(icon));
        eventIcons.Clear();
    }

    private static IEnumerable<IGoalSpecialEventData> QuestsOfLevel(ILorvaneApp app) => Services.Of<IQuestDisplaySnapshotManager>().GetAllSpecialEventSnapshots(true)
        .Select(static quest => quest.GetSpecialEventGoalData()).OfType<IGoalSpecialEventData>()
        .Where(goal => goal.WillCurrentLevelMakeProgress(Services.Of<ISolitaireFeatureAvailability>(), app, Services.Of<IEndOfWorldManager>(),
            Services.Of<IEventLevelService>(), ClubPerkTributeManager.Inst, Services.Of<IGameModeManager>().GetGameTypeFromGameMode(), false, null));

    private static string? AddressOfSteps(ILorvaneApp app) => QuestsOfLevel(app)
        .Select(static goal => Services.Of<IEventHubFeatureConfig>().FindSequentialEventConfigContainingGoalId(goal.GetId()))
        .FirstOrDefault(static steps => steps != null)?.IconImageUrl;

    private void Add(FeatureIndicatorType type, ILorvaneApp app)
    {
        if (type == PowerStreakLevel)
        {
            AddPowerStreak(app.GetCurrentTrackAndLevel());
            return;
        }
        var address = type == SequentialEvent ? AddressOfSteps(app) : EventIndicatorPictures.AddressOf(type);
        if (!TryAdd(address == null ? EventIndicatorPictures.SpriteOf(type) : null, address))
            HOKU.Error(type switch
            {
                SequentialEvent => "CreateIconViewFromSequentialEvent: No sequential event found...did you call IsOnSequentialEventRide()?",
                DozoduVezLevel => "CreateIconViewFromDozodUVezEvent: No icon found for active whackawin event.",
                BingoLevel => "CreateIconViewFromBingoEvent: No icon found for active bingo event.",
                BingoV2Level => "CreateIconViewFromBingoV2Event: No icon found for active bingo v2 event.",
                ChainedEvent => "CreateIconViewFromChainedEvent: No icon found for active chained event.",
                _ => $"No icon found for {type}",
            }, HOKU.Topic.EVENT_HUB);
    }

    /// <summary>One icon for tasks of one kind. Those that only open a race have none.</summary>
    private void AddQuests(ILorvaneApp app)
    {
        var races = PlayerData.GetPlayerData().rankedEventLocalPlayerData;
        foreach (var goal in QuestsOfLevel(app).Where(goal => goal.QuestCategory != GoalSpecialEventData.QuestCategory.none && !races.IsGoalIdQualifier(goal.GetId()))
            .DistinctBy(static goal => goal.QuestCategory))
            TryAdd(PregameEventIconCfgDb.Inst.GetSprite(goal), null);
    }

    private void AddPowerStreak(TrackAndLevel level)
    {
        var icon = Instantiate(powerStreakTemplate!, ParentToInstantiateIcon, false);
        eventIcons.Add(icon);
        icon.GetComponent<PowerStreakPregameIconView>()!.InitForPreGame(level.trackId, level.level);
    }

    private bool TryAdd(Sprite? sprite, string? address)
    {
        if (!sprite.Exists() && string.IsNullOrEmpty(address))
            return false;
        var icon = Instantiate(iconTemplate!, ParentToInstantiateIcon, false);
        icon.SetActive(true);
        eventIcons.Add(icon);
        icon.GetComponentInChildren<EventIconView>(true)!.SetIcon(sprite, address, EventHubIconManager.IconType.BasicIcon);
        return true;
    }
}

/// <summary>The same for many events: a few icons to a row.</summary>
public class MultiRowPregameEventIconGroupController : PregameEventIconGroupController
{
    private const int ICONS_PER_ROW = 3;

    public Transform[] Rows = [];

    /// <summary>The last row takes all that is left.</summary>
    protected override Transform ParentToInstantiateIcon
    {
        get
        {
            var row = Array.Find(Rows, static row => row.ChildCount < ICONS_PER_ROW) ?? Rows[^1];
            row.GameObject.SetActive(true);
            return row;
        }
    }

    public override void Hide()
    {
        base.Hide();
        foreach (var row in Rows)
            row.GameObject.SetActive(false);
    }
}
