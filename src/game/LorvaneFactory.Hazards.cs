/*
 * Registers the services around hazards with the given factory: the clear logics under their own
 * classes, and a manager that receives them in a table keyed by power-up type.
 */
using static PowerUp;

/// <summary>Hazards of the table, and the boosters against them.</summary>
public partial class LorvaneFactory
{
    private static void AddHazardFactories(IServiceFactory factory)
    {
        factory.Add<ILastGameHazardDataService, LastGameHazardDataService>();
        factory.Add<IHazardFlyingService, HazardFlyingService>();
        factory.Add<ILorvaneBoosterActivation, LorvaneBoosterActivationHelper>();
        factory.Add<ClearIceHazardLogic>();
        factory.Add<ClearWaveHazardLogic>();
        factory.Add<ClearDynamiteHazardLogic>();
        factory.Add<ClearTrapHazardLogic>();
        factory.Add<ClearSharkHazardLogic>();
        // The lambda does the whole construction, so a new constructor parameter of
        // ClearHazardLogicManager has to be passed here by hand. GetRequiredService throws if one
        // of the logics is not registered.
        factory.AddFactory<IClearHazardLogicManager>(static services => new ClearHazardLogicManager(new Dictionary<PowerUpType, IClearHazardLogic>
        {
            [PowerUpType.ASongOfIceAndFire] = services.GetRequiredService<ClearIceHazardLogic>(),
            [PowerUpType.WaveBreaker] = services.GetRequiredService<ClearWaveHazardLogic>(),
            [PowerUpType.DynamiteDiffuser] = services.GetRequiredService<ClearDynamiteHazardLogic>(),
            [PowerUpType.TouristMap] = services.GetRequiredService<ClearTrapHazardLogic>(),
            [PowerUpType.Hook] = services.GetRequiredService<ClearSharkHazardLogic>(),
        }));
    }
}
