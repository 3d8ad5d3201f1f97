public partial class LorvaneFactory
{
    /// <summary>
    /// Pairs interfaces with the classes that stand behind them; AnimalHabitatController, for one,
    /// takes its input manager, utils and entrance flow by these interfaces.
    /// </summary>
    private static void AddSanctuaryScreenFactories(IServiceFactory factory)
    {
        factory.Add<IAnimalSanctuaryHabitatStateInputManager, AnimalSanctuaryHabitatStateInputManager>();
        factory.Add<IAnimalSanctuaryHudFtueSpawner, AnimalSanctuaryHudFtueSpawner>();
        factory.Add<IAnimalSanctuaryUtils, AnimalSanctuaryUtils>();
        factory.Add<IAnimalSanctuaryMainHudController, AnimalSanctuaryMainHudController>();
        factory.Add<IAnimalSanctuaryMainController, AnimalSanctuaryMainController>();
        factory.Add<IAnimalSanctuaryMainEntranceFlow, AnimalSanctuaryMainEntranceFlow>();
        factory.Add<IAnimalSanctuaryMapController, AnimalSanctuaryMapController>();
        factory.Add<IAnimalSanctuaryMapIntroController, AnimalSanctuaryMapIntroController>();
        // GoalDataDB.Inst is read when the lambda runs, not on this line, and has to be set by
        // then.
        factory.Add<IAnimalSanctuaryDecoEventRewardsCache, AnimalSanctuaryDecoEventRewardsCache>().With<IGoalDataDB>(static _ => GoalDataDB.Inst!);
    }
}
