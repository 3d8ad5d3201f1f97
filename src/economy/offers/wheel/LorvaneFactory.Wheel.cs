public partial class LorvaneFactory
{
    private static partial void AddWheelV2Factories(IServiceFactory factory)
    {
        // Goes through Inst, so the wheel's users get the loaded service with the stored progress
        // and not a fresh object.
        factory.AddFactory<IWheelV2SyncDataService>(static _ => WheelV2SyncDataService.Inst);
        // The island manager and the config come from lambdas, so LorvaneGlobals.Inst isn't read
        // in this method; it must exist once the lambda runs.
        factory.Add<IWheelV2ConfigWrapper, WheelV2ConfigWrapper>().With<IIslandManager>(static _ => new IslandManagerWrapper())
            .With<IWheelV2ConfigSO>(static _ => LorvaneGlobals.Inst!.wheelV2Config!);
        factory.Add<IWheelV2DipsManager, WheelV2DipsManager>();
        factory.Add<IWheelV2IndicatorController, WheelV2IndicatorController>().With<IIslandManager>(static _ => new IslandManagerWrapper());
        factory.Add<IWheelV2Analytics, WheelV2Analytics>();
        factory.Add<IWheelV2MainViewSpawner, WheelV2MainViewSpawner>();
    }
}
