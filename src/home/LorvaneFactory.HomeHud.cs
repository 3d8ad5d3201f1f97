public partial class LorvaneFactory
{
    static partial void AddHomeServices(IServiceFactory factory) => factory.AddFactory<IFeatureUnlockedService>(static services =>
        new FeatureUnlockedService(services.GetRequiredService<IEventHubFeatureConfig>(), services.GetRequiredService<IGoalDataDB>(),
            services.GetRequiredService<ILorvaneApp>()));

    static partial void AddClubHudButtonUIFactories(IServiceFactory factory) =>
        factory.AddFactory<IClubHudButtonController>(static _ => new ClubHudButtonControllerWrapper());

    static partial void AddVexoHudButtonFactories(IServiceFactory factory)
    {
        factory.AddFactory<IVexoHudButtonView>(static _ => VexoHud.Inst!);
        factory.AddFactory<IVexoHudService>(static services =>
            new VexoHudService(services.GetService<IPlayerDataService>(), services.GetService<IClubMVPTrackerService>()));
        factory.AddFactory<IVexoHudButtonNotificationController>(static services => new VexoHudButtonNotificationController(
            services.GetRequiredService<IBadgeNotificationTracker>(), services.GetRequiredService<ILorvaneHelpshift>()));
        factory.AddFactory<IVexoHelpButtonNotificationController>(static services => new VexoHelpButtonNotificationController(
            services.GetRequiredService<IBadgeNotificationTracker>(), services.GetRequiredService<ILorvaneHelpshift>()));
        factory.AddFactory<ICallHelp>(static _ => new CallHelpWrapper());
        factory.AddFactory<IVexoMenuService>(static services => new VexoMenuService(services.GetRequiredService<IPlayerProfile_CfgDB_Wrapper>()));
    }
}
