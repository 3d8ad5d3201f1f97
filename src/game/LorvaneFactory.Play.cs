/// <summary>The services of a game in progress.</summary>
public partial class LorvaneFactory
{
    static partial void AddLevelAutoTunerFactories(IServiceFactory factory)
    {
        factory.AddFactory<ILevelAutoTunerFeatureConfig>(static _ => new LevelAutoTunerFeatureConfigWrapper());
        factory.AddFactory<ILevelAutoTunerNetwork>(static _ => new LevelAutoTunerNetwork());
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
        factory.AddFactory<IBenefitProviders>(static services => new BenefitProviders(
            services.GetRequiredService<IClubPerkBenefitProvider>(), services.GetRequiredService<IPowerStreakBenefitProvider>()));
        factory.AddFactory<IUncombinedBenefitsList>(static services => new UncombinedBenefitsList(services.GetRequiredService<IBenefitProviders>()));
        factory.AddFactory<IBenefitCombiner>(static _ => new BenefitCombiner());
        factory.AddFactory<IBenefitManager>(static services =>
            new BenefitManager(services.GetRequiredService<IUncombinedBenefitsList>(), services.GetRequiredService<IBenefitCombiner>()));
        factory.AddFactory<IStarBonusBenefitManager>(static _ => new StarBonusBenefitManager());
        factory.AddFactory<IBenefitApplicationVisuals>(static _ => new BenefitApplicationVisuals());
        factory.AddFactory<IGameStartAnalytics>(static services => new GameStartAnalytics(
            services.GetRequiredService<ILorvaneAnalyticsV2Service>(), services.GetRequiredService<IGameModeManager>()));
        factory.AddFactory<ILorvaneLoadPlayfield>(static _ => new LorvaneLoadPlayfieldProxy());
    }
}
