public partial class LorvaneFactory
{
    static partial void AddHomeServices(IServiceFactory factory)
    {
        factory.Add<IFeatureUnlockedService, FeatureUnlockedService>();
        factory.Add<IBadgeNotificationModelFactory, BadgeNotificationModelFactory>().With<IBadgeNotificationSyncNamespace>(static _ => BadgeNotificationSyncNamespace.Inst);
        factory.Add<IBadgeNotificationTracker, BadgeNotificationTracker>();
    }

    static partial void AddClubHudButtonUIFactories(IServiceFactory factory) =>
        factory.Add<IClubHudButtonController, ClubHudButtonControllerWrapper>();

    static partial void AddVexoHudButtonFactories(IServiceFactory factory)
    {
        factory.AddFactory<IVexoHudButtonView>(static _ => VexoHud.Inst!);
        factory.Add<IVexoHudService, VexoHudService>();
        factory.Add<IVexoHudButtonNotificationController, VexoHudButtonNotificationController>();
        factory.Add<IVexoHelpButtonNotificationController, VexoHelpButtonNotificationController>();
        factory.Add<ICallHelp, CallHelpWrapper>();
        factory.Add<IVexoMenuService, VexoMenuService>();
    }
}
