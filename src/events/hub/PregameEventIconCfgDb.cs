using static GoalSpecialEventData;

/// <summary>The icons that events have everywhere.</summary>
public interface IPregameEventIconCfgDb
{
    Sprite? GetSprite(QuestCategory questCategory);

    Sprite? GetSprite(EventHubCardType cardType);

    Sprite? GetSprite(ProgressType progressType);

    /// <summary>By what the event is, not by what it counts.</summary>
    Sprite? GetSprite(IGoalSpecialEventData goal);
}

/// <inheritdoc cref="IPregameEventIconCfgDb"/>
public class PregameEventIconCfgDb : DataAsset, IPregameEventIconCfgDb
{
    public EventIconCfg_QuestCategory[] IconCfgs_QuestCategory = [];
    public EventIconCfg_EventHubCardType[] IconCfgs_EventHubCardType = [];
    public EventIconCfg_ProgressType[] IconCfgs_ProgressType = [];
    public EventIconCfg_RankedEventType[] IconCfgs_RankedEvents = [];

    public static PregameEventIconCfgDb Inst => LorvaneGlobals.Inst?.eventIconCfgDb ?? new();

    /// <summary>Unless all levels are won, and the way behind them is closed.</summary>
    private static bool HasNewLevels =>
        !Services.Of<IPlayerInfoUtil>().IsEndOfMainWorldProgressReached() || Services.Of<IEndOfWorldManager>().CanAccessEndOfWorld();

    public Sprite? GetSprite(QuestCategory questCategory)
    {
        if (Array.Find(IconCfgs_QuestCategory, icon => icon.QuestCategory == questCategory) is { } found)
            return found.Sprite;
        if (questCategory != QuestCategory.none)
            HOKU.Error("GetSprite error for quest category = {info1}", HOKU.Topic.EVENT_HUB, $"{questCategory}");
        return null;
    }

    public Sprite? GetSprite(EventHubCardType cardType) => Array.Find(IconCfgs_EventHubCardType,
        icon => icon.CardType == $"{cardType}" && (cardType != EventHubCardType.MultiplierEvent || IsRunning(icon)))?.Sprite;

    public Sprite? GetSprite(ProgressType progressType)
    {
        // What is looked for brings its own picture.
        if (progressType == ProgressType.COLLECT_SCAVENGER)
            return null;
        if (Array.Find(IconCfgs_ProgressType, icon => icon.ProgressType == progressType) is { } found)
            return found.Sprite;
        HOKU.Error("GetSprite error for progress type {info1}", HOKU.Topic.EVENT_HUB, $"{progressType}");
        return null;
    }

    public Sprite? GetSprite(IGoalSpecialEventData goal) =>
        goal.QuestCategory == QuestCategory.greatRace ? GetSpriteForGreatRace(goal.GetId()) : GetSprite(goal.QuestCategory);

    private static bool IsRunning(EventIconCfg_EventHubCardType icon) => icon.IsNewLevelsIcon == HasNewLevels
        && icon.EventType.Equals($"{Services.Of<IMultiplierEventConfig>().GetEventType()}", StringComparison.OrdinalIgnoreCase);

    private Sprite? GetSpriteForGreatRace(string goalId)
    {
        var race = Services.Of<IEventHubFeatureConfig>().FindRankedEventConfigContainingGoalId(goalId);
        if (race != null && Array.Find(IconCfgs_RankedEvents, icon => icon.themeId == race.ThemeId) is { } found)
            return found.Sprite;
        HOKU.Error("GetSpriteForGreatRace failed for {info1} (found event = {info2})", HOKU.Topic.EVENT_HUB, goalId, $"{race != null}");
        return null;
    }

    public class EventIconCfg_QuestCategory
    {
        public QuestCategory QuestCategory;
        public Sprite? Sprite;
    }

    public class EventIconCfg_EventHubCardType
    {
        /// <summary>One of <see cref="EventHubCardType"/>.</summary>
        public string CardType = "";

        /// <summary>One of <see cref="MultiplierEventType"/>, for events that multiply.</summary>
        public string EventType = "";

        /// <summary>For players who have levels left to win.</summary>
        public bool IsNewLevelsIcon;
        public Sprite? Sprite;
    }

    public class EventIconCfg_ProgressType
    {
        public ProgressType ProgressType;
        public Sprite? Sprite;
    }

    public class EventIconCfg_RankedEventType
    {
        public string themeId = "";
        public Sprite? Sprite;
    }
}
