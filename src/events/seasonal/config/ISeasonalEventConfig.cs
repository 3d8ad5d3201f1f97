/// <summary>Which seasonal event runs, which one the player is looking at, and what belongs to it. Nothing does before the start-up barrier.</summary>
public interface ISeasonalEventConfig
{
    void ClearCache();

    /// <summary>Empty when none runs.</summary>
    string GetActiveEventId();

    /// <summary>The most particular one first.</summary>
    List<string> GetCurrentThemeIDs();

    bool IsEventActive();

    bool IsEventScavengerHunt(string? id);

    ISeasonalEventCalendaryEntryConfig? GetActiveEvent();

    ISeasonalEventCalendaryEntryConfig? GetEvent(string? id);

    ISeasonalEventMilestoneConfig? GetMilestoneConfigForTrackId(string trackId);

    ISeasonalEventGeneralConfig GetGeneralConfig(ISeasonalEventCalendaryEntryConfig entry);

    string GetTitleForCurrentEvent();

    /// <summary>Of the event, or else of the current one.</summary>
    ISeasonalEventMilestoneConfig? GetMilestoneConfigForCurrentEvent(int index, ISeasonalEventCalendaryEntryConfig? entry, bool boundsError);

    ISeasonalEventGeneralConfig GetGeneralConfigForCurrentEvent();

    ISeasonalEventPointsConfig GetPointsConfigForCurrentEvent();

    /// <summary>Of the event, or else of the active one.</summary>
    ISeasonalEventScavengerHuntConfig? GetScavengerHuntConfig(ISeasonalEventCalendaryEntryConfig? entry);

    List<ISeasonalEventMilestoneConfig> GetMilestoneConfigsForCurrentEvent();

    List<ISeasonalEventMilestoneConfig> GetMilestoneConfigsForEvent(ISeasonalEventCalendaryEntryConfig? entry);
}
