public interface ILevelAutoTunerFeatureConfig
{
    bool IsLevelAutoTunerFeatureActive();
}

public interface ILevelAutoTunerNetwork
{
    void GetAll(Action<LevelAutoTunerLevelModel[]?> callback);

    void Get(string tuningSet, int track, int levelRangeStart, int levelRangeEnd, Action<LevelAutoTunerLevelModel[]?> callback);

    void Post(LevelAutoTunerGameResultsModel model, Action<LevelAutoTunerLevelModel[]?> callback);
}

/// <summary>The tunings that the server sent, and the report on the current game.</summary>
public interface ILevelAutoTunerLocalCache
{
    LevelAutoTunerGameResultsModel GetLevelAutoTunerGameResultsModel();

    void ResetLevelAutoTunerGameResultsModel();

    bool HasCachedLevelConfig(int track, int level);

    LevelAutoTunerLevelConfig? FindCachedLevelConfig(int track, int level);

    IReadOnlyDictionary<string, LevelAutoTunerLevelConfig> GetCachedLevelConfigs();

    void CacheLevelConfig(LevelAutoTunerLevelModel levelModel);
}

/// <summary>Lets the server set stock size and streak bonus of each level by how its games went.</summary>
public interface ILevelAutoTunerService
{
    void StartUpGetAll();
}

public interface ILevelAutoTunerGameResultsReporter
{
    void PostLevelAutoTunerGameResults(TrackAndLevel trackAndLevel, int completionBonus, int stockBonus, int streakBonus, int timeBonus,
        int perkCompletionBonus, int perkStreakBonus, bool wonGame);
}

public interface ILevelAutoTunerAnalytics
{
    void SendLevelStartEventIfFeatureActive(int trackId, int levelId);
}

public class LevelAutoTunerFeatureConfig : ValidatedScriptableObject
{
    public bool levelAutoTunerFeatureActive;
}
