public partial class LorvaneFactory
{
    static partial void AddBingoEventFactories(IServiceFactory factory) => factory.AddFactory<IBingoLevelSelectorService>(
        static services => new BingoLevelSelectorService(services.GetRequiredService<IPlayerPrefsService>()));
}
