/// <summary>The icons that events have everywhere.</summary>
public interface IPregameEventIconCfgDb
{
    Sprite? GetSprite(EventHubCardType cardType);

    Sprite? GetSprite(IGoalSpecialEventData goal);

    Sprite? GetSprite(GoalSpecialEventData.ProgressType progressType);
}

public class PregameEventIconCfgDb : DataAsset, IPregameEventIconCfgDb
{
    public CardTypeIcon[] cardTypes = [];
    public ProgressIcon[] progressTypes = [];

    public static PregameEventIconCfgDb Inst => LorvaneGlobals.Inst?.eventIconCfgDb ?? new();

    public Sprite? GetSprite(EventHubCardType cardType) => Array.Find(cardTypes, icon => icon.type == cardType)?.sprite;

    public Sprite? GetSprite(IGoalSpecialEventData goal) => null;

    public Sprite? GetSprite(GoalSpecialEventData.ProgressType progressType) => Array.Find(progressTypes, icon => icon.type == progressType)?.sprite;

    public class CardTypeIcon
    {
        public EventHubCardType type;
        public Sprite? sprite;
    }

    public class ProgressIcon
    {
        public GoalSpecialEventData.ProgressType type;
        public Sprite? sprite;
    }
}

/// <summary>What a level counts for, on the screen before it.</summary>
public class PregameEventIconGroupController : Component
{
    public GameObject? iconTemplate;
    public GameObject? powerStreakTemplate;

    private readonly List<GameObject> eventIcons = [];

    public void Show()
    {
        try
        {
            var app = Services.Of<ILorvaneApp>();
            var marks = Services.Of<IFeatureIndicatorManager>().GetIndicatorsForPreGame(app.GetCurrentTrackAndLevel(), app.IsCurrentLevelFromEndOfWorld());
            if (marks.Remove(FeatureIndicatorType.PowerStreakLevel))
                AddPowerStreak(app.GetCurrentTrackAndLevel());
            foreach (var picture in marks.Select(PictureOf).Concat(QuestPictures(app)).Where(static picture => picture != default).Distinct())
                Add(picture);
        }
        catch (Exception exception)
        {
            HOKU.Error("PregameEventIconGroupController.Show() exception", HOKU.Topic.EVENT_HUB, exception);
        }
    }

    public void Hide()
    {
        eventIcons.ForEach(static icon => Destroy(icon));
        eventIcons.Clear();
    }

    private static Picture PictureOf(FeatureIndicatorType type) => type == FeatureIndicatorType.MultiplierEvent
        ? new Picture(PregameEventIconCfgDb.Inst.GetSprite(EventHubCardType.MultiplierEvent), null)
        : new Picture(null, EventIndicatorPictures.AddressOf(type));

    /// <summary>Those of events that this level counts for. A hunt has its own sign.</summary>
    private static IEnumerable<Picture> QuestPictures(ILorvaneApp app)
    {
        foreach (var quest in Services.Of<IQuestDisplaySnapshotManager>().GetAllSpecialEventSnapshots(true))
        {
            if (quest.GetSpecialEventGoalData() is not { } goal || goal.IsScavengerHunt() || !goal.WillCurrentLevelMakeProgress(
                Services.Of<ISolitaireFeatureAvailability>(), app, Services.Of<IEndOfWorldManager>(), Services.Of<IEventLevelService>(), ClubPerkTributeManager.Inst,
                Services.Of<IGameModeManager>().GetGameTypeFromGameMode(), false, null))
                continue;
            Services.Of<IEventHubIconManager>().GetEventIcon(quest.goalId, out var sprite, out var url, out _);
            yield return new Picture(sprite, url);
        }
    }

    private void AddPowerStreak(TrackAndLevel level)
    {
        var icon = Instantiate(powerStreakTemplate!, Transform, false);
        eventIcons.Add(icon);
        icon.GetComponent<PowerStreakPregameIconView>()!.InitForPreGame(level.trackId, level.level);
    }

    private void Add(Picture picture)
    {
        var icon = Instantiate(iconTemplate!, Transform, false);
        icon.SetActive(true);
        eventIcons.Add(icon);
        icon.GetComponentInChildren<EventIconView>(true)!.SetIcon(picture.Sprite, picture.Address, EventHubIconManager.IconType.BasicIcon);
    }

    private readonly record struct Picture(Sprite? Sprite, string? Address);
}
