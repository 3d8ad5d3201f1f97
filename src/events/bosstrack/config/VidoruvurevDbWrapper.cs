/// <summary>The boss track that runs now, and its rows. Nothing before the live configuration has come.</summary>
public interface IVidoruvurevDbWrapper
{
    bool IsEventActive();

    bool IsFeatureEnabled();

    /// <summary>Also begins a new event for the player.</summary>
    bool IsFeatureEnabledAndHasActiveOrNewEligibleEvent();

    void ClearCache();

    IVidoruvurevEventConfig? GetActiveEvent();

    /// <summary>The one that runs, or else the one that the player is still on: a game may outlast its event.</summary>
    IVidoruvurevEventConfig? GetPlayersEvent();

    /// <summary>Whether it runs or not.</summary>
    IVidoruvurevEventConfig? GetEventConfigById(string eventId, bool logErrorIfNotFound);

    IVidoruvurevGeneralConfig? GetActiveEventGeneralConfig();

    IVidoruvurevGeneralConfig? GetGeneralConfig(IVidoruvurevEventConfig? eventConfig);

    IVidoruvurevGeneralConfig? GetGeneralConfigById(string generalId, bool logErrorIfNotFound);

    IVidoruvurevLevelConfig? GetActiveEventLevelConfigAtIndex(int levelIndex);

    IVidoruvurevNotesConfig? GetActiveEventNoteConfigAtIndex(int levelIndex);

    IVidoruvurevLevelConfig? GetLevelConfigAtIndex(IVidoruvurevGeneralConfig? generalConfig, int levelIndex);

    IVidoruvurevNotesConfig? GetNoteConfigAtIndex(IVidoruvurevGeneralConfig? generalConfig, int levelIndex);

    IReadOnlyList<IVidoruvurevObjectConfig>? GetActiveEventObjectConfigs();

    IReadOnlyList<IVidoruvurevObjectConfig>? GetObjectConfigs(IVidoruvurevGeneralConfig? generalConfig);

    IReadOnlyList<IVidoruvurevLevelConfig>? GetActiveEventLevelConfigs();

    IReadOnlyList<IVidoruvurevLevelConfig>? GetLevelConfigsByLevelGroupId(IVidoruvurevGeneralConfig? generalConfig);

    IReadOnlyList<IVidoruvurevNotesConfig>? GetActiveEventNotesConfigs();

    IReadOnlyList<IVidoruvurevNotesConfig>? GetNotesConfigsByLevelConfigsByGroupId(IReadOnlyList<IVidoruvurevLevelConfig>? levelConfigs);
}

/// <inheritdoc cref="IVidoruvurevDbWrapper"/>
public sealed class VidoruvurevDbWrapper(IVidoruvurevSyncNamespace syncNamespace, IVidoruvurevEventConfigAccess events,
    IVidoruvurevGeneralConfigAccess generalConfigs, IVidoruvurevLevelConfigAccess levels, IVidoruvurevObjectConfigAccess objects,
    IVidoruvurevNotesConfigAccess notes)
    : LiveOpsScriptableObjectConfigWrapper<IVidoruvurevConfigDb>, IVidoruvurevDbWrapper, IPredictableFeature
{
    public const string GAME_MODE_KEY = GameModeKeys.Vidoruvurev;

    private readonly VidoruvurevDbCache cache = new();

    protected override IVidoruvurevConfigDb? GlobalConfigObject => VidoruvurevDbCache.Source == null ? null : cache;

    private IVidoruvurevConfigDb? Ready => IsFeatureEnabled() ? cache : null;

    public bool IsEventActive() => GetActiveEvent() != null;

    public bool IsFeatureEnabled() => IsLoaded(false) && cache.IsFeatureEnabled;

    public bool IsFeatureEnabledAndHasActiveOrNewEligibleEvent() => GetActiveEventOrTryActivateNewEligibleEvent() != null;

    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) =>
        Ready is { } db && events.GetActiveOrSoonActiveEvent(db, leeway) != null;

    public void ClearCache() => cache.ClearCache();

    public IVidoruvurevEventConfig? GetActiveEvent() => Ready is { } db ? events.GetActiveEvent(db) : null;

    public IVidoruvurevEventConfig? GetPlayersEvent() =>
        GetActiveEvent() ?? (syncNamespace.GetCurrentActiveEvent() is { } id ? GetEventConfigById(id, false) : null);

    public IVidoruvurevEventConfig? GetEventConfigById(string eventId, bool logErrorIfNotFound) =>
        Ready is { } db ? events.GetEventConfig(db, eventId, logErrorIfNotFound) : null;

    public IVidoruvurevGeneralConfig? GetActiveEventGeneralConfig() => GetGeneralConfig(GetPlayersEvent());

    public IVidoruvurevGeneralConfig? GetGeneralConfig(IVidoruvurevEventConfig? eventConfig) =>
        eventConfig == null ? null : GetGeneralConfigById(eventConfig.GeneralId, true);

    public IVidoruvurevGeneralConfig? GetGeneralConfigById(string generalId, bool logErrorIfNotFound) =>
        Ready is { } db ? generalConfigs.GetGeneralConfig(db, generalId, logErrorIfNotFound) : null;

    public IVidoruvurevLevelConfig? GetActiveEventLevelConfigAtIndex(int levelIndex) => GetLevelConfigAtIndex(GetActiveEventGeneralConfig(), levelIndex);

    public IVidoruvurevNotesConfig? GetActiveEventNoteConfigAtIndex(int levelIndex) => GetNoteConfigAtIndex(GetActiveEventGeneralConfig(), levelIndex);

    public IVidoruvurevLevelConfig? GetLevelConfigAtIndex(IVidoruvurevGeneralConfig? generalConfig, int levelIndex) =>
        GetLevelConfigsByLevelGroupId(generalConfig)?.ElementAtOrDefault(levelIndex);

    public IVidoruvurevNotesConfig? GetNoteConfigAtIndex(IVidoruvurevGeneralConfig? generalConfig, int levelIndex) =>
        Ready is { } db && GetLevelConfigAtIndex(generalConfig, levelIndex) is { } level ? notes.GetNotesConfigById(db, level.NoteId) : null;

    public IReadOnlyList<IVidoruvurevObjectConfig>? GetActiveEventObjectConfigs() => GetObjectConfigs(GetActiveEventGeneralConfig());

    public IReadOnlyList<IVidoruvurevObjectConfig>? GetObjectConfigs(IVidoruvurevGeneralConfig? generalConfig) =>
        Ready is { } db && generalConfig != null ? objects.GetObjectConfigs(db, generalConfig) : null;

    public IReadOnlyList<IVidoruvurevLevelConfig>? GetActiveEventLevelConfigs() => GetLevelConfigsByLevelGroupId(GetActiveEventGeneralConfig());

    public IReadOnlyList<IVidoruvurevLevelConfig>? GetLevelConfigsByLevelGroupId(IVidoruvurevGeneralConfig? generalConfig) =>
        Ready is { } db && generalConfig != null ? levels.GetLevelConfigsByLevelGroupId(db, generalConfig) : null;

    public IReadOnlyList<IVidoruvurevNotesConfig>? GetActiveEventNotesConfigs() => GetNotesConfigsByLevelConfigsByGroupId(GetActiveEventLevelConfigs());

    public IReadOnlyList<IVidoruvurevNotesConfig>? GetNotesConfigsByLevelConfigsByGroupId(IReadOnlyList<IVidoruvurevLevelConfig>? levelConfigs) =>
        Ready is { } db ? notes.GetNotesConfigsByLevelConfigsByGroupId(db, levelConfigs) : null;

    /// <summary>An event that the player has begun stays his until it is put away, whatever runs by then.</summary>
    private IVidoruvurevEventConfig? GetActiveEventOrTryActivateNewEligibleEvent()
    {
        if (syncNamespace.GetCurrentActiveEvent() is { } current && GetEventConfigById(current, false) is { } known)
            return known;
        if (GetActiveEvent() is not { } active)
            return null;
        if (GetGeneralConfigById(active.GeneralId, false) is not { } rules || syncNamespace.IsEventAlreadyActivatedBefore(active.EventId))
            return active;
        syncNamespace.ResetEventData(false);
        syncNamespace.InitializeNewEventAndAddToActivatedList(
            active.EventId, active.StartTimeUTC, active.EndTimeUTC, rules.MaxLives, rules.TotalLevels);
        return active;
    }
}
