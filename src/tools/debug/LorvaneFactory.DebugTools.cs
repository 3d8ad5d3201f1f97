public partial class LorvaneFactory
{
    private static partial void AddDebugToolServices(IServiceFactory factory) => factory.Add<IChildMenuConfigDirector, HardCodedChildMenuConfigDirector>();

    /// <summary>Not among the game's groups: whoever wants to see how it bears faults adds it.</summary>
    public static void AddChaosMonkeyRelatedFactories(IServiceFactory factory) => factory.Add<ChaosMonkey.IChaosMonkey, ChaosMonkey.ChaosMonkey>();

    /// <inheritdoc cref="AddChaosMonkeyRelatedFactories"/>
    public static void AddMemoryProfilingServicesIfDesirable(IServiceFactory factory) =>
        factory.Add<ILoadedEngineObjectsTracker, LoadedEngineObjectsTracker>().NeverTearDown();
}
