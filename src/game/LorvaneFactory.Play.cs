/// <summary>The services of a game in progress.</summary>
public partial class LorvaneFactory
{
    static partial void AddLevelAutoTunerFactories(IServiceFactory factory)
    {
        factory.Add<ILevelAutoTunerFeatureConfig, LevelAutoTunerFeatureConfigWrapper>();
        factory.Add<ILevelAutoTunerNetwork, LevelAutoTunerNetwork>();
        factory.Add<ILevelAutoTunerLocalCache, LevelAutoTunerLocalCache>();
        // The service takes the feature config, the network and the cache through its constructor,
        // so the three entries above are its preconditions.
        factory.Add<ILevelAutoTunerService, LevelAutoTunerService>();
        factory.Add<ILevelAutoTunerGameResultsReporter, LevelAutoTunerGameResultsReporter>();
        factory.Add<ILevelAutoTunerAnalytics, LevelAutoTunerAnalytics>();
    }

    private static void AddPlayFactories(IServiceFactory factory)
    {
        // BenefitProviders needs IClubPerkBenefitProvider and IPowerStreakBenefitProvider, which
        // this method does not register; both must be known before the providers can be resolved.
        factory.Add<IBenefitProviders, BenefitProviders>();
        factory.Add<IUncombinedBenefitsList, UncombinedBenefitsList>();
        factory.Add<IBenefitCombiner, BenefitCombiner>();
        // The manager gets running effects from the uncombined list and their total from the
        // combiner, so it depends on both entries. BenefitManager.Inst looks it up by this
        // interface too.
        factory.Add<IBenefitManager, BenefitManager>();
        factory.Add<IStarBonusBenefitManager, StarBonusBenefitManager>();
        factory.Add<IBenefitApplicationVisuals, BenefitApplicationVisuals>();
        factory.Add<IGameStartAnalytics, GameStartAnalytics>();
        factory.Add<ILorvaneLoadPlayfield, LorvaneLoadPlayfieldProxy>();
    }
}
