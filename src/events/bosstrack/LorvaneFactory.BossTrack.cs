public partial class LorvaneFactory
{
    /// <summary>
    /// Pairs the interfaces of the boss track with their classes, so that other code can ask for
    /// the interface alone. The other half of this partial method declares its name and parameters,
    /// and both have to change together.
    /// </summary>
    private static partial void AddVidoruvurevFactories(IServiceFactory factory)
    {
        // Hands out the existing singleton instead of building a second object. Services that take
        // the interface and code that reads VidoruvurevSyncNamespace.Inst so work on the same
        // data. The lambda reads Inst when it runs and not during registration.
        factory.AddFactory<IVidoruvurevSyncNamespace>(static _ => VidoruvurevSyncNamespace.Inst);
        factory.Add<IVidoruvurevCharacterManager, VidoruvurevCharacterManager>();
        factory.Add<IVidoruvurevConfigValidator, VidoruvurevConfigValidator>();
        factory.Add<IVidoruvurevGeneralConfigAccess, VidoruvurevGeneralConfigAccess>();
        factory.Add<IVidoruvurevLevelConfigAccess, VidoruvurevLevelConfigAccess>();
        factory.Add<IVidoruvurevObjectConfigAccess, VidoruvurevObjectConfigAccess>();
        factory.Add<IVidoruvurevNotesConfigAccess, VidoruvurevNotesConfigAccess>();
        factory.Add<IVidoruvurevEventConfigAccess, VidoruvurevEventConfigAccess>();
        factory.Add<IVidoruvurevDbWrapper, VidoruvurevDbWrapper>();
        // Registered under its own class without an interface, so it has to be asked for by that
        // class.
        factory.Add<VidoruvurevLeftPrizes>();
        factory.Add<IVidoruvurevEventDataProvider, VidoruvurevEventDataProvider>();
        factory.Add<IVidoruvurevAnalytics, VidoruvurevAnalytics>();
        factory.Add<IVidoruvurevGoldStarHudBackgroundSideloaderController, VidoruvurevGoldStarHudBackgroundSideloaderController>();
        factory.Add<IVidoruvurevInGameController, VidoruvurevInGameController>();
        factory.Add<IVidoruvurevPreGameController, VidoruvurevPreGameController>();
        factory.Add<IVidoruvurevLivesUpsellsController, VidoruvurevLivesUpsellsController>();
        factory.Add<IVidoruvurevLivesHudController, VidoruvurevLivesHudController>();
        factory.Add<IVidoruvurevLivesHudSideloaderController, VidoruvurevLivesHudSideloaderController>();
        factory.Add<IVidoruvurevStateHandler, VidoruvurevStateHandler>();
        factory.Add<IVidoruvurevScrollableBackgroundDataBuilder, VidoruvurevScrollableBackgroundDataBuilder>();
        factory.Add<IVidoruvurevEventIntroController, VidoruvurevEventIntroController>();
        factory.Add<IVidoruvurevEventOutroController, VidoruvurevEventOutroController>();
        factory.Add<IVidoruvurevBossLevelCautionBannerController, VidoruvurevBossLevelCautionBannerController>();
        factory.Add<IVidoruvurevTimesUpBannerController, VidoruvurevTimesUpBannerController>();
        factory.Add<IVidoruvurevNoteController, VidoruvurevNoteController>();
        // GamePrefs.Inst is passed in through a lambda and so is read only when that runs, which
        // lets registration happen before the preferences are there.
        factory.Add<IVidoruvurevManager, VidoruvurevManager>().With(static _ => GamePrefs.Inst);
        factory.Add<IVidoruvurevMainUIEntranceFlow, VidoruvurevMainUIEntranceFlow>();
        // The notification controller isn't registered in this method; it is put together here
        // from four parts and handed to the button controller. GetRequiredService throws when a
        // service is missing. The badge tracker and the time utilities, which this method doesn't
        // add, therefore have to be registered by the time the lambda runs.
        factory.Add<IVidoruvurevHudButtonController, VidoruvurevHudButtonController>().With(static services =>
            new VidoruvurevHudButtonNotificationController(services.GetRequiredService<IBadgeNotificationTracker>(),
                services.GetRequiredService<IVidoruvurevDbWrapper>(), VidoruvurevSyncNamespace.Inst, services.GetRequiredService<ITimeUtils>()));
    }
}
