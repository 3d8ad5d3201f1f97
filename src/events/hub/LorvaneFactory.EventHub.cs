public partial class LorvaneFactory
{
    static partial void AddEventHubFactories(IServiceFactory factory) => factory.AddFactory<IMultiplierEventEndOfMainProgressLevelSelectorService>(
        static services => new MultiplierEventEndOfMainProgressLevelSelectorService(services.GetRequiredService<IPlayerPrefsService>()));
}
