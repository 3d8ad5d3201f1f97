public partial class LorvaneFactory
{
    /// <summary>
    /// Pairs each contract with the class that fulfils it. Services with an interface are
    /// registered under it and have to be asked for by it; the config wrapper and the island and
    /// onboarding spawners are registered under their own class.
    /// </summary>
    private static partial void AddCelebrationFactories(IServiceFactory factory)
    {
        factory.Add<CelebrationFeatureConfigWrapper, CelebrationFeatureConfigWrapper>();
        factory.Add<ICelebrationAccoladesAnalytics, CelebrationAccoladesAnalytics>();
        factory.Add<ICelebrationAccoladesSpawner, CelebrationAccoladesSpawner>();
        factory.Add<IIslandCompleteCelebrationAnalytics, IslandCompleteCelebrationAnalytics>();
        factory.Add<IslandCompleteCelebrationSpawner, IslandCompleteCelebrationSpawner>();
        factory.Add<IOnboardingCelebrationAnalytics, OnboardingCelebrationAnalytics>();
        factory.Add<OnboardingCelebrationSpawner, OnboardingCelebrationSpawner>();
        factory.Add<IPurchaseCelebrationEventService, PurchaseCelebrationEventService>();
    }
}
