/// <summary>The services of a game in progress.</summary>
public partial class LorvaneFactory
{
    static partial void AddLevelAutoTunerFactories(IServiceFactory factory)
    {
        factory.AddFactory<ILevelAutoTunerFeatureConfig>(static _ => new LevelAutoTunerFeatureConfigWrapper());
        factory.AddFactory<ILevelAutoTunerLocalCache>(static _ => new LevelAutoTunerLocalCache());
        factory.AddFactory<ILevelAutoTunerService>(static services => new LevelAutoTunerService(
            services.GetRequiredService<ILevelAutoTunerFeatureConfig>(), services.GetRequiredService<ILevelAutoTunerNetwork>(),
            services.GetRequiredService<ILevelAutoTunerLocalCache>()));
        factory.AddFactory<ILevelAutoTunerGameResultsReporter>(static services => new LevelAutoTunerGameResultsReporter(
            services.GetRequiredService<ILevelAutoTunerFeatureConfig>(), services.GetRequiredService<ILevelAutoTunerLocalCache>(),
            services.GetRequiredService<ILevelAutoTunerNetwork>()));
        factory.AddFactory<ILevelAutoTunerAnalytics>(static services => new LevelAutoTunerAnalytics(
            services.GetRequiredService<ILevelAutoTunerFeatureConfig>(), services.GetRequiredService<ILevelAutoTunerLocalCache>()));
    }

    private static void AddPlayFactories(IServiceFactory factory)
    {
        // The perks of clubs and the rewards of power streaks come in here.
        factory.AddFactory<IBenefitManager>(static _ => new BenefitManager([]));
        factory.AddFactory<IGameStartAnalytics>(static services => new GameStartAnalytics(
            services.GetRequiredService<ILorvaneAnalyticsV2Service>(), services.GetRequiredService<IGameModeManager>()));
        factory.AddFactory<ILorvaneLoadPlayfield>(static _ => new LorvaneLoadPlayfieldProxy());
    }
}
