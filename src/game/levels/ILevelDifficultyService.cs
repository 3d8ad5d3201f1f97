public enum DifficultyCategory
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
    Unknown = 3,
}

public interface ILevelDifficultyServiceConfig
{
    float LevelDifficultyEasyMax { get; }

    float LevelDifficultyMediumMax { get; }

    List<int> TracksToInclude { get; }

    string[] DifficultyRide { get; }

    bool IncludeUnlockedLevels { get; }

    float LevelMarginMin { get; }
}

/// <summary>Draws levels of a wanted difficulty.</summary>
public interface ILevelDifficultyService
{
    TrackAndLevel GetRandomTrackAndLevelForDifficultyCategory(DifficultyCategory category, ILevelDifficultyServiceConfig config);

    string[] DifficultyRide();
}

public interface ISeasonalEventLevelDifficultyService
{
    TrackAndLevel GetRandomTrackAndLevelForADifficultyCategory(DifficultyCategory category);

    string[] DifficultyRide();
}
