public partial class LorvaneFactory
{
    static partial void AddStateMachineRelatedFactories(IServiceFactory factory)
    {
        factory.AddFactory(static services =>
            new ScreenTrackingController(services.GetService<IFirebaseService>(), services.GetService<ILorvaneAnalyticsV2Service>()));
        factory.AddFactory(static services => new HUDStateMachineFactory(services.GetRequiredService<IBarrierService>()));
        factory.AddFactory(static services =>
            services.GetRequiredService<HUDStateMachineFactory>().CreateHUDStateMachine(services.GetRequiredService<IEndOfWorldManager>()));
        factory.AddFactory<IHUDButtonEventManager>(static _ => new HUDButtonEventManager());
        factory.AddFactory(static services => GameStateMachineFactory.CreateGameStateMachine(services.GetRequiredService<IHUDStateMachine>(),
            services.GetRequiredService<IPlayerDataWrapper>(), services.GetRequiredService<IEndOfWorldManager>()));
    }
}
