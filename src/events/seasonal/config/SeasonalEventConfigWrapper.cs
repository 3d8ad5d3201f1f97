public sealed class SeasonalEventConfigWrapper(ISeasonalEventCurrentlyPlaying _curEventCache, ITextWrapper _text)
    : LiveOpsScriptableObjectConfigWrapper<SeasonalEventConfigDBCache>, ISeasonalEventConfig, IPredictableFeature
{
    private readonly SeasonalEventConfigDBCache configWrapper = new();

    protected override SeasonalEventConfigDBCache GlobalConfigObject => configWrapper;

    /// <summary>None while an event can't be told from its rows.</summary>
    private SeasonalEventCalendarEntryConfig[] Calendar =>
        IsLoaded(true) && configWrapper.SeasonalEventConfigs != null ? configWrapper.SeasonalEventCalendar ?? [] : [];

    public void ClearCache() => configWrapper.ClearCache();

    public ISeasonalEventCalendaryEntryConfig? GetEvent(string? id) => Array.Find(Calendar, entry => entry.id == id);

    public ISeasonalEventCalendaryEntryConfig? GetActiveEvent() =>
        Array.Find(Calendar, entry => entry.IsActive() && GetGeneralConfig(entry).MeetsLevelRequirement());

    /// <summary>What the player is looking at, even if its time is over.</summary>
    public ISeasonalEventCalendaryEntryConfig? GetCurrentEvent() => GetEvent(_curEventCache.EventCurrentlyPlaying) ?? GetActiveEvent();

    public ISeasonalEventCalendaryEntryConfig? GetActiveOrSoonEvent(IPredictableFeatureLeeway? leeway) =>
        Array.Find(Calendar, entry => entry.IsActiveSoon(leeway?.Time ?? default) && GetGeneralConfig(entry).MeetsLevelRequirement(leeway));

    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) => GetActiveOrSoonEvent(leeway) != null;

    public bool IsEventActive() => GetActiveEvent() != null;

    public string GetActiveEventId() => GetActiveEvent()?.Id ?? "";

    public ISeasonalEventGeneralConfig GetGeneralConfig(ISeasonalEventCalendaryEntryConfig entry)
    {
        if (Array.Find(configWrapper.SeasonalEventConfigs ?? [], config => config.id == entry.ConfigId) is { } found)
            return found;
        if (IsLoaded(true))
            HOKU.Error("Could not find general seasonal event config with id {info1} from {info2}", HOKU.Topic.SEASONAL_EVENT, entry.ConfigId, entry.Id);
        return new SeasonalEventGeneralConfig();
    }

    public ISeasonalEventGeneralConfig GetGeneralConfigForCurrentEvent() =>
        GetCurrentEvent() is { } current ? GetGeneralConfig(current) : new SeasonalEventGeneralConfig();

    public ISeasonalEventPointsConfig GetPointsConfig(string pointsConfigId)
    {
        if (Array.Find(configWrapper.SeasonalEventPointsConfigs ?? [], config => config.id == pointsConfigId) is { } found)
            return found;
        if (IsLoaded(true))
            HOKU.Error("Could not find seasonal event points config with id {info1}", HOKU.Topic.SEASONAL_EVENT, pointsConfigId);
        return new SeasonalEventPointsConfig();
    }

    public ISeasonalEventPointsConfig GetPointsConfigForCurrentEvent()
    {
        if (!IsLoaded(true) || configWrapper.SeasonalEventPointsConfigs == null)
            return new SeasonalEventPointsConfig();
        if (GetCurrentEvent() is { } current)
            return GetPointsConfig(current.PointsConfigId);
        HOKU.Error("Tried to get a seasonal event general config but there was no event running!", HOKU.Topic.SEASONAL_EVENT);
        return new SeasonalEventPointsConfig();
    }

    public List<ISeasonalEventMilestoneConfig> GetMilestoneConfigsForEvent(ISeasonalEventCalendaryEntryConfig? entry) =>
        entry != null && IsLoaded(true) ? [.. (configWrapper.SeasonalEventMilestones ?? []).Where(one => one.trackId == entry.TrackId)] : [];

    public List<ISeasonalEventMilestoneConfig> GetMilestoneConfigsForCurrentEvent() => GetMilestoneConfigsForEvent(GetCurrentEvent());

    public ISeasonalEventMilestoneConfig? GetMilestoneConfigForCurrentEvent(int index, ISeasonalEventCalendaryEntryConfig? entry, bool boundsError)
    {
        var milestones = GetMilestoneConfigsForEvent(entry ?? GetCurrentEvent());
        if (index >= 0 && index < milestones.Count)
            return milestones[index];
        if (milestones.Count > 0 && boundsError)
            HOKU.Error("Out of bounds access of seasonal event milestone {info1} with configs.Count = {info2}", HOKU.Topic.SEASONAL_EVENT,
                $"{index}", $"{milestones.Count}");
        return null;
    }

    public ISeasonalEventMilestoneConfig? GetMilestoneConfigForTrackId(string trackId) =>
        Array.Find(configWrapper.SeasonalEventMilestones ?? [], one => one.trackId == trackId);

    public ISeasonalEventScavengerHuntConfig? GetScavengerHuntConfig(ISeasonalEventCalendaryEntryConfig? entry) =>
        (entry ?? GetActiveEvent()) is { } current && GetGeneralConfig(current).ScavengerHuntConfigId is { Length: > 0 } id
            ? Array.Find(configWrapper.SeasonalEventScavengerHuntConfigs ?? [], hunt => hunt.id == id) : null;

    public bool IsEventScavengerHunt(string? id) => GetScavengerHuntConfig(GetEvent(id)) != null;

    public List<string> GetCurrentThemeIDs()
    {
        var config = GetGeneralConfigForCurrentEvent();
        return config.MechanicThemeID.Length > 0 ? [$"{config.ThemeID}_{config.MechanicThemeID}", config.ThemeID] : [config.ThemeID];
    }

    public string GetTitleForCurrentEvent() => TranslateThemedKey(GetGeneralConfigForCurrentEvent().EventNameKey);

    /// <summary>A theme may have words of its own.</summary>
    public string TranslateThemedKey(string key) =>
        _text.GetText(GetCurrentThemeIDs().Select(theme => $"{key}_{theme}").FirstOrDefault(_text.Contains) ?? key);
}
