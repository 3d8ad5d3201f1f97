public partial class LorvaneFactory
{
    static partial void AddScreenRelatedFactories(IServiceFactory factory) =>
        factory.AddFactory<IUiFullScreenManager>(static services =>
            new UiFullScreenManager(services.GetRequiredService<IGameStateMachine>(), services.GetRequiredService<IEndOfWorldManager>()));

    static partial void AddViewControllerFactories(IServiceFactory factory) =>
        factory.AddFactory<IViewManager>(static services => new ViewManager(services));
}
