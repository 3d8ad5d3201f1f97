using static PowerUp;

/// <summary>Hazards of the table, and the boosters against them.</summary>
public partial class LorvaneFactory
{
    private static void AddHazardFactories(IServiceFactory factory)
    {
        factory.AddFactory<ILastGameHazardDataService>(static services =>
            new LastGameHazardDataService(services.GetRequiredService<IStoreInventory>()));
        factory.AddFactory<IHazardFlyingService>(static _ => new HazardFlyingService());
        factory.AddFactory<ILorvaneBoosterActivation>(static _ => new LorvaneBoosterActivationHelper());
        AddClear(factory, static (game, data, flying, updates) => new ClearIceHazardLogic(game, data, flying, updates));
        AddClear(factory, static (game, data, flying, updates) => new ClearWaveHazardLogic(game, data, flying, updates));
        AddClear(factory, static (game, data, flying, updates) => new ClearDynamiteHazardLogic(game, data, flying, updates));
        AddClear(factory, static (game, data, flying, updates) => new ClearTrapHazardLogic(game, data, flying, updates));
        AddClear(factory, static (game, data, flying, updates) => new ClearSharkHazardLogic(game, data, flying, updates));
        factory.AddFactory<IClearHazardLogicManager>(static services => new ClearHazardLogicManager(new Dictionary<PowerUpType, IClearHazardLogic>
        {
            [PowerUpType.ASongOfIceAndFire] = services.GetRequiredService<ClearIceHazardLogic>(),
            [PowerUpType.WaveBreaker] = services.GetRequiredService<ClearWaveHazardLogic>(),
            [PowerUpType.DynamiteDiffuser] = services.GetRequiredService<ClearDynamiteHazardLogic>(),
            [PowerUpType.TouristMap] = services.GetRequiredService<ClearTrapHazardLogic>(),
            [PowerUpType.Hook] = services.GetRequiredService<ClearSharkHazardLogic>(),
        }));
    }

    private static void AddClear<T>(IServiceFactory factory,
        Func<ILorvaneBoosterActivation, ILastGameHazardDataService, IHazardFlyingService, IUpdateMgrService, T> make) where T : ClearHazardLogic =>
        factory.AddFactory<T>(services => make(services.GetRequiredService<ILorvaneBoosterActivation>(),
            services.GetRequiredService<ILastGameHazardDataService>(), services.GetRequiredService<IHazardFlyingService>(),
            services.GetRequiredService<IUpdateMgrService>()));
}
