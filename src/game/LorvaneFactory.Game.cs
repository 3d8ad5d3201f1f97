public partial class LorvaneFactory
{
    static partial void AddGameServices(IServiceFactory factory) => factory.Add<ILorvaneApp, LorvaneAppProxy>();

    static partial void AddCardFactories(IServiceFactory factory) =>
        factory.Add<ICardGraphicsSideloadingController, CardGraphicsSideloadingController>()
            .With<Func<CardGlobals>>(static _ => static () => LorvaneGlobals.Inst!.cardGlobals!).With(static _ => new ActivityIndicatorHelper());

    static partial void AddSolitaireGameplayFactories(IServiceFactory factory)
    {
        factory.Add<ICardsCleared, CardsCleared>();
        AddLevelFactories(factory);
        AddPlayFactories(factory);
        AddPreGameFactories(factory);
        AddHazardFactories(factory);
        factory.Add<IExitResultsDipSender, ExitResultsDipSender>();
    }
}
