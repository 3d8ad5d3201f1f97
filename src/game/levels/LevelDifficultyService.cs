/// <summary>Keeps to the first valid configuration that a caller brings.</summary>
public sealed class LevelDifficultyService(ILorvaneLoggerWrapper logger) : ILevelDifficultyService
{
    private readonly LevelDifficultySorter sorter = new(logger, HOKU.Topic.SOLITAIRE_GAME);

    public TrackAndLevel GetRandomTrackAndLevelForDifficultyCategory(DifficultyCategory category, ILevelDifficultyServiceConfig config)
    {
        // Comes before Draw, which counts on a configuration being set. A null or faulty one is
        // logged in the sorter and the built-in values hold, so a later call may still bring a
        // good one.
        sorter.EnsureConfig(() => config);
        return sorter.Draw(category);
    }

    public string[] DifficultyRide() => sorter.DifficultyRide;
}

/// <summary>The same for the seasonal event, which also wants levels with enough covered cards.</summary>
public sealed class SeasonalEventLevelDifficultyService : ISeasonalEventLevelDifficultyService
{
    private readonly LevelDifficultySorter sorter;
    private readonly ISeasonalEventConfig seasonalEvent;

    public SeasonalEventLevelDifficultyService(ISeasonalEventConfig seasonalEvent, ILorvaneLoggerWrapper logger)
    {
        sorter = new LevelDifficultySorter(logger, HOKU.Topic.SEASONAL_EVENT);
        this.seasonalEvent = seasonalEvent;
        // Comes after the assignment above, since EnsureConfig makes its delegates from
        // seasonalEvent.
        EnsureConfig();
    }

    public TrackAndLevel GetRandomTrackAndLevelForADifficultyCategory(DifficultyCategory category)
    {
        // Tries again where the constructor's reading failed; after a success it returns at once.
        EnsureConfig();
        return sorter.Draw(category);
    }

    public string[] DifficultyRide() => sorter.DifficultyRide;

    /// <summary>
    /// Both values are read inside the sorter's try, so an exception there ends in the built-in
    /// configuration. Without a points configuration the limit is 0, which turns no level away.
    /// </summary>
    private void EnsureConfig() => sorter.EnsureConfig(seasonalEvent.GetGeneralConfigForCurrentEvent,
        () => seasonalEvent.GetPointsConfigForCurrentEvent()?.CardsPerLevel ?? 0);
}
