public partial class LorvaneFactory
{
    private static partial void AddStateMachineRelatedFactories(IServiceFactory factory)
    {
        factory.Add<ScreenTrackingController>();
        factory.Add<HUDStateMachineFactory>();
        factory.AddFactory(static services =>
            services.GetRequiredService<HUDStateMachineFactory>().CreateHUDStateMachine(services.GetRequiredService<IEndOfWorldManager>()));
        factory.Add<IHUDButtonEventManager, HUDButtonEventManager>();
        factory.AddFactory(static services => GameStateMachineFactory.CreateGameStateMachine(services.GetRequiredService<IHUDStateMachine>(),
            services.GetRequiredService<IPlayerDataWrapper>(), services.GetRequiredService<IEndOfWorldManager>()));
    }
}
