/// <summary>Fetches the tunings of all levels. The start-up leaves that to the barrier, which asks for them when the configuration is applied.</summary>
public sealed class LevelAutoTunerStartupStep(
    ILevelAutoTunerFeatureConfig featureConfig,
    ILevelAutoTunerNetwork network,
    ILevelAutoTunerLocalCache localCache) : InstantStep
{
    protected override void Run()
    {
        if (featureConfig.IsLevelAutoTunerFeatureActive())
            network.GetAll(Cache);
    }

    private void Cache(LevelAutoTunerLevelModel[]? models)
    {
        Log.Warning($"DEBUG: LevelAutoTunerNetwork::InitializeOnLoad fired. levelAutoTunerLevelModels is {models}");
        if (models == null)
            return;
        Log.Warning($"DEBUG: LevelAutoTunerNetwork::InitializeOnLoad successful with {models.Length} LevelAutoTunerLevelModel entries.");
        foreach (var model in models)
            localCache.CacheLevelConfig(model);
    }
}
