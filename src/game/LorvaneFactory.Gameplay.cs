/*
 * Registers the services of a solitaire game with the factory it is given, from level entry and
 * game modes to undo and more cards. AddSolitaireGameplayFactories is the entry point and calls
 * AddHazardClearLogicFactories itself, so hazard clearing needs no call of its own. An entry pairs
 * an interface with the class that serves it, or names a class alone; With adds a value or type to
 * an entry. No state is kept here, and a service that needs another one relies on that one being
 * registered by the time it is resolved.
 */
using static PowerUp;

/// <summary>Services of a game from its entrance to its end.</summary>
public partial class LorvaneFactory
{
    private static partial void AddSolitaireGameplayFactories(IServiceFactory factory)
    {
        AddHazardClearLogicFactories(factory);
        factory.Add<ICardDealerFactory, CardDealerFactory>();
        factory.Add<IPreGameController, PreGameControllerWrapper>();
        // The lambda builds a wrapper for the loader alone, so a change to the IPreGameController
        // registration above does not reach the loader.
        factory.Add<IRandomLevelLoader, RandomLevelLoader>().With(static _ => new PreGameControllerWrapper());
        factory.Add<ILorvaneLevelEntryResourceCheck, LorvaneLevelEntryResourceCheck>();
        factory.Add<IPlayfieldBaseEntryCost, PlayfieldBaseEntryCost>();
        factory.Add<ISolitaireLevelName, SolitaireLevelName>().With(static _ => new TextWrapper());
        factory.Add<ICardsCleared, CardsCleared>();
        factory.Add<ISolitaireFeatureCounter, SolitaireFeatureCounter>();
        factory.Add<ISolitaireFeatureAvailability, SolitaireFeatureAvailability>();
        factory.Add<ICurrentLevelOverrideConfiguration, CurrentLevelOverrideConfiguration>();
        factory.Add<IGameModesConfig, GameModesConfigWrapper>();
        factory.Add<IGameModeManager, GameModeManager>();
        factory.Add<IGameModeLevelResultsTracker, GameModeLevelResultsTracker>();
        factory.Add<IExitResultsDipSender, ExitResultsDipSender>();
        factory.Add<IMoreCardsUseCheck, MoreCardsUseCheck>();
        factory.Add<IMoreCardsAnalytics, MoreCardsAnalytics>();
        factory.Add<IMoreCardsCost, MoreCardsCost>().With<ILorvaneApp>();
        factory.Add<IMoreCardsFeature, MoreCardsFeature>();
        factory.Add<IMoreCards_CfgDB_Wrapper, MoreCards_CfgDB_Wrapper>();
        factory.Add<IMoreCardsService, MoreCardsService>();
        factory.Add<IUndoAction, UndoAction>();
        factory.Add<IUndoUseCheck, UndoUseCheck>();
        factory.Add<IUndoCost, UndoCost>();
        factory.Add<IUndoFeature, UndoFeature>();
        // The second lambda reads the background config when it runs and yields null if
        // LorvaneGlobals is absent, so null is a possible value here.
        factory.Add<IPreGameBackgroundController, PreGameBackgroundController>().With(static _ => new LorvaneLoggerWrapper())
            .With(static _ => LorvaneGlobals.Inst.OrNull()?.preGameBackgroundConfigSO);
        factory.Add<IHazardFlyingService, HazardFlyingService>();
    }

    private static void AddHazardClearLogicFactories(IServiceFactory factory)
    {
        factory.Add<ILorvaneBoosterActivation, LorvaneBoosterActivationHelper>();
        factory.Add<ClearSharkHazardLogic>();
        factory.Add<ClearTrapHazardLogic>();
        factory.Add<ClearDynamiteHazardLogic>();
        factory.Add<ClearIceHazardLogic>();
        factory.Add<ClearWaveHazardLogic>();
        // The logics are resolved by concrete class, which is why they are registered above
        // without an interface. The table decides which booster clears what: TouristMap leads to
        // the trap logic, Hook to the shark logic. A new booster against a hazard needs a
        // registration as well as an entry here.
        factory.Add<IClearHazardLogicManager, ClearHazardLogicManager>().With(static services => new Dictionary<PowerUpType, IClearHazardLogic>
        {
            [PowerUpType.ASongOfIceAndFire] = services.GetRequiredService<ClearIceHazardLogic>(),
            [PowerUpType.WaveBreaker] = services.GetRequiredService<ClearWaveHazardLogic>(),
            [PowerUpType.DynamiteDiffuser] = services.GetRequiredService<ClearDynamiteHazardLogic>(),
            [PowerUpType.TouristMap] = services.GetRequiredService<ClearTrapHazardLogic>(),
            [PowerUpType.Hook] = services.GetRequiredService<ClearSharkHazardLogic>(),
        });
    }
}
