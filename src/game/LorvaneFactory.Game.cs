public partial class LorvaneFactory
{
    static partial void AddGameServices(IServiceFactory factory) => factory.AddFactory<ILorvaneApp>(static _ => new LorvaneAppProxy());

    static partial void AddCardFactories(IServiceFactory factory) => factory.AddFactory<ICardGraphicsSideloadingController>(static services =>
        new CardGraphicsSideloadingController(static () => LorvaneGlobals.Inst!.cardGlobals!, services.GetRequiredService<IUpdateMgrService>(),
            new ActivityIndicatorHelper()));

    static partial void AddSolitaireGameplayFactories(IServiceFactory factory)
    {
        factory.AddFactory<ICardsCleared>(static _ => new CardsCleared());
        AddLevelFactories(factory);
        AddPlayFactories(factory);
        AddPreGameFactories(factory);
        AddHazardFactories(factory);
        factory.AddFactory<IExitResultsDipSender>(static services => new ExitResultsDipSender(
            services.GetRequiredService<IDIPSCfg>(), services.GetRequiredService<IGameModeLevelResultsTracker>()));
    }
}
