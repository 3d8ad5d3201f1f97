public sealed partial class EventHubFeatureConfigWrapper
{
    /// <summary>
    /// Looked up at first use and then kept, so the service need not be registered when the wrapper
    /// is created.
    /// </summary>
    private ISequentialEventConfigValidator SequentialValidator => _sequentialValidator ??= Locator.Inst.GetRequiredService<ISequentialEventConfigValidator>();

    private IPowerStreakEventConfigValidator PowerStreakValidator => _powerStreakValidator ??= Locator.Inst.GetRequiredService<IPowerStreakEventConfigValidator>();

    /// <summary>
    /// Joins the three kinds in this fixed order. Ranked events are not filtered for intro events,
    /// and kinds such as bingo or chained events are not part of the list.
    /// </summary>
    public List<IOptInConfig> GetAllOptInConfigs() =>
    [
        .. GetPickYourEventConfigs(EventConfigFilter.OnlyNonIntroEvents),
        .. GetRankedEventOptInConfigs(),
        .. GetSequentialEventOptInConfigs(EventConfigFilter.OnlyNonIntroEvents),
    ];

    public List<IOptInConfig> GetPickYourEventConfigs(EventConfigFilter filter) =>
        Filtered<IOptInConfig>(static config => config.pickYourEventConfigs, filter, static one => one.Id);

    /// <summary>
    /// Gives a new list at each call, empty if no configuration is loaded, so callers need no null
    /// check.
    /// </summary>
    public List<IOptInConfig> GetRankedEventOptInConfigs() => [.. Loaded?.rankedEventOptInConfigs ?? []];

    public List<ISequentialEventHubConfig> GetSequentialEventOptInConfigs(EventConfigFilter filter)
    {
        // Validation needs all quests, whatever filter the caller asked for; a filtered list could
        // make a sound event look incomplete.
        var quests = GetSequentialEventQuestConfigs(EventConfigFilter.AllEvents);
        // Validation runs before the intro filter, so an invalid event is logged even if the
        // filter would have dropped it.
        return Filtered<ISequentialEventHubConfig>(config => config.sequentialEventConfigs.Where(one => IsValid(one, quests)), filter, static one => one.Id);
    }

    public List<IEventQuestHubConfig> GetEventQuestConfigs(EventConfigFilter filter) =>
        Filtered<IEventQuestHubConfig>(static config => config.eventQuestHubConfigs, filter, static one => one.QuestId);

    public List<IRankedEventQuestHubConfig> GetRankedEventQuestConfigs() => [.. Loaded?.rankedEventQuestConfigs ?? []];

    public List<IEventQuestHubConfig> GetSequentialEventQuestConfigs(EventConfigFilter filter) =>
        Filtered<IEventQuestHubConfig>(static config => config.sequentialEventQuestConfigs, filter, static one => one.QuestId);

    public List<IDozodUVezEventHubConfig> GetDozodUVezEventOptInConfigs() => [.. Loaded?.dozodUVezEventConfigs ?? []];

    public List<IPowerStreakEventHubConfig> GetPowerStreakEventOptInConfigs(EventConfigFilter filter) =>
        Filtered<IPowerStreakEventHubConfig>(config => config.powerStreakEventConfigs.Where(IsValid), filter, static one => one.Id);

    public List<IBingoEventHubConfig> GetBingoEventOptInConfigs() => [.. Loaded?.bingoEventConfigs ?? []];

    public List<IBingoV2EventHubConfig> GetBingoV2EventOptInConfigs() => [.. Loaded?.bingoV2EventConfigs ?? []];

    public List<IChainedEventV2Config> GetChainedEventConfigs() => [.. Loaded?.chainedEventConfigs ?? []];

    public ISequentialEventHubConfig? FindSequentialEventConfigContainingGoalId(string questId)
    {
        if (Loaded is not { } config)
            return null;
        var quests = GetSequentialEventQuestConfigs(EventConfigFilter.AllEvents);
        // The goal is tested first, so only events that contain it are validated and logged. If an
        // invalid one contains it, the search goes on to the next. The caller gets a clone, not
        // the stored config.
        return Array.Find(config.sequentialEventConfigs, one => one.DoesContainGoal(questId) && IsValid(one, quests))?.Clone();
    }

    public IRankedEventQuestHubConfig? FindRankedEventConfigContainingGoalId(string goalId) =>
        GetRankedEventQuestConfigs().Find(one => one.QuestId == goalId);

    /// <summary>
    /// Does not validate, so it can return an event that GetSequentialEventOptInConfigs leaves out.
    /// </summary>
    public ISequentialEventHubConfig? GetSequentialEventConfigForId(string Id) => WithId(Loaded?.sequentialEventConfigs, Id);

    public IOptInConfig? GetPickYourEventConfigForId(string Id) => WithId(Loaded?.pickYourEventConfigs, Id);

    /// <summary>
    /// Matches by containment, case included: the id "hunt_a" finds the quests "hunt_a_1" and
    /// "hunt_a_2".
    /// </summary>
    public List<IEventQuestHubConfig> GetPYREventQuestsConfigForId(string Id) =>
        GetEventQuestConfigs(EventConfigFilter.AllEvents).FindAll(one => one.QuestId.Contains(Id, StringComparison.Ordinal));

    /// <summary>
    /// Takes the first matching quest in config order, or null if there is none.
    /// </summary>
    public IEventQuestHubConfig? GetCatchZuvQuestConfigForId(string Id) => GetPYREventQuestsConfigForId(Id).FirstOrDefault();

    public IChainedEventV2Config? GetChainedEventConfigForId(string id) => WithId(Loaded?.chainedEventConfigs, id);

    /// <summary>
    /// Reads GlobalConfigObject, as do the three lookups below, whereas the list methods read
    /// Loaded.
    /// </summary>
    public IDozodUVezEventHubConfig? GetDozodUVezEventOptInConfig(string eventId) => WithId(GlobalConfigObject?.dozodUVezEventConfigs, eventId);

    public IBingoEventHubConfig? GetBingoEventOptInConfigFor(string eventId) => WithId(GlobalConfigObject?.bingoEventConfigs, eventId);

    public IBingoV2EventHubConfig? GetBingoV2EventOptInConfigFor(string eventId) => WithId(GlobalConfigObject?.bingoV2EventConfigs, eventId);

    /// <summary>
    /// Asks the validator directly, so an invalid event gives null here without a log entry.
    /// </summary>
    public IPowerStreakEventHubConfig? GetPowerStreakEventOptInConfig(string eventId) =>
        GlobalConfigObject?.powerStreakEventConfigs.FirstOrDefault(one => one.eventId == eventId && PowerStreakValidator.IsPowerStreakEventValid(one));

    public ICardBackSelectorHubConfig? GetCardBackSelectorConfig() => Loaded?.cardBackSelectorHubConfigs.FirstOrDefault();

    /// <summary>
    /// Without a config the result is false and the logger is not even looked up. Otherwise each
    /// call validates again and logs the first problem.
    /// </summary>
    public bool HasCardBackSelectorConfig() =>
        GetCardBackSelectorConfig()?.IsValid(_logger ??= Locator.Inst.GetRequiredService<ICustomLogger>()) == true;

    /// <summary>
    /// Accepts a missing array and then gives null, as for an unknown id. The first entry wins if
    /// an id occurs twice.
    /// </summary>
    private static T? WithId<T>(T[]? events, string id) where T : OptInConfig => events?.FirstOrDefault(one => one.eventId == id);

    /// <summary>
    /// Common path of the filtered lists: nothing loaded gives an empty list, and AllEvents returns
    /// before the intro config is needed. The id function picks what is compared with the intro
    /// config, an event id or a quest id.
    /// </summary>
    private List<T> Filtered<T>(Func<EventHubFeatureConfig, IEnumerable<T>> list, EventConfigFilter filter, Func<T, string> id)
    {
        if (Loaded is not { } config)
            return [];
        if (filter == EventConfigFilter.AllEvents)
            return [.. list(config)];
        var intro = GetIntroEventConfig();
        // Keeps an entry if being an intro event agrees with the wish. Under OnlyNonIntroEvents an
        // intro event compares true with false and is dropped, while another compares false with
        // false and stays.
        return [.. list(config).Where(one => intro.IsIntroEvent(id(one)) == (filter == EventConfigFilter.OnlyIntroEvents))];
    }

    private bool IsValid(SequentialEventHubConfig config, List<IEventQuestHubConfig> quests) =>
        Report(SequentialValidator.IsSequentialEventValid(config, quests), "sequential", config);

    private bool IsValid(PowerStreakEventHubConfig config) => Report(PowerStreakValidator.IsPowerStreakEventValid(config), "power streak", config);

    /// <summary>
    /// Returns the verdict unchanged so that it can serve as a filter condition. Nothing is
    /// remembered, so an invalid event is logged again each time a list is built.
    /// </summary>
    private bool Report(bool isValid, string kind, OptInConfig config)
    {
        if (!isValid)
            LogError($"Invalid {kind} event: {config.eventId}");
        return isValid;
    }
}
