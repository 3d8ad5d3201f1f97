public partial class LorvaneFactory
{
    private static partial void AddHomeServices(IServiceFactory factory)
    {
        factory.Add<IFeatureUnlockedService, FeatureUnlockedService>();
        // The models that this factory creates save their clear times through the namespace given
        // here. The singleton is read when the lambda runs, so registering doesn't load it yet.
        factory.Add<IBadgeNotificationModelFactory, BadgeNotificationModelFactory>().With<IBadgeNotificationSyncNamespace>(static _ => BadgeNotificationSyncNamespace.Inst);
        // Counts live in the tracker's own dictionary, so a badge sees a feature's change only if
        // both hold the same tracker.
        factory.Add<IBadgeNotificationTracker, BadgeNotificationTracker>();
    }

    private static partial void AddClubHudButtonUIFactories(IServiceFactory factory)
    {
        factory.Add<IClubHudButtonController, ClubHudButtonControllerWrapper>();
        factory.Add<IGiftShopHudButtonSaleBadgeController, GiftShopHudButtonSaleBadgeController>();
        factory.Add<IGiftShopHudButtonNotificationBadgeController, GiftShopHudButtonNotificationBadgeController>();
        factory.Add<IGiftShopHudButtonController, GiftShopHudButtonController>();
    }

    private static partial void AddVexoHudButtonFactories(IServiceFactory factory)
    {
        // VexoHud.Inst must be set before the view is first resolved, as the ! checks nothing at
        // run time.
        factory.AddFactory<IVexoHudButtonView>(static _ => VexoHud.Inst!);
        factory.Add<IVexoHudService, VexoHudService>();
        factory.Add<IVexoHudButtonNotificationController, VexoHudButtonNotificationController>();
        factory.Add<IVexoHelpButtonNotificationController, VexoHelpButtonNotificationController>();
        factory.Add<ICallHelp, CallHelpWrapper>();
        factory.Add<IVexoMenuService, VexoMenuService>();
    }
}
