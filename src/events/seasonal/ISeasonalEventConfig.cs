public interface ISeasonalEventPointsConfig
{
    int PointsPerCard { get; }

    int CardsPerLevel { get; }

    int CompletionStarPoints { get; }

    int StreakStarPoints { get; }

    int TimeStarPoints { get; }

    int CardCountdownSeconds { get; }
}

public interface ISeasonalEventGeneralConfig : ILevelDifficultyServiceConfig
{
    int CoinsPerLevel { get; }
}

/// <summary>The seasonal events. Until they are built none runs.</summary>
[GameService]
public interface ISeasonalEventConfig
{
    bool IsEventActive();

    List<string> GetCurrentThemeIDs();

    ISeasonalEventGeneralConfig? GetGeneralConfigForCurrentEvent();

    ISeasonalEventPointsConfig? GetPointsConfigForCurrentEvent();

    string GetTitleForCurrentEvent();

    void ClearCache();
}
