public partial class LorvaneFactory
{
    /// <summary>
    /// Registers the services of streak mania. DadideZevuzSyncData isn't registered itself:
    /// whatever needs it gets DadideZevuzSyncData.Inst through a lambda, so Inst is read when the
    /// lambda runs and not in this method, and all of them share the same progress.
    /// </summary>
    private static partial void AddDadideZevuzFactories(IServiceFactory factory)
    {
        factory.Add<IDadideZevuzConfigWrapper, DadideZevuzConfigWrapper>().With<IDadideZevuzSyncData>(static _ => DadideZevuzSyncData.Inst);
        factory.Add<IDadideZevuzPlayfieldDataLoader, DadideZevuzPlayfieldDataLoader>();
        factory.Add<IDadideZevuzInGameHudController, DadideZevuzInGameHudController>();
        factory.Add<IDadideZevuzInGameScoreHudController, DadideZevuzInGameScoreHudController>();
        factory.Add<IDadideZevuzAnalytics, DadideZevuzAnalytics>().With<IDadideZevuzSyncData>(static _ => DadideZevuzSyncData.Inst);
        // Built by hand, so the arguments have to follow the order of the constructor, and a new
        // parameter there needs a change here too.
        factory.AddFactory<IDadideZevuzResultsController>(static services => new DadideZevuzResultsController(
            services.GetRequiredService<IInGameProgressCounterManager>(), SpecialGamesManager.GetInstance, services.GetRequiredService<ICurrentLevelOverrideConfiguration>(),
            services.GetRequiredService<IDadideZevuzInGameScoreHudController>(), services.GetRequiredService<IDadideZevuzInGameHudController>(),
            services.GetRequiredService<IGameStateMachine>(), DadideZevuzSyncData.Inst, services.GetRequiredService<IDadideZevuzConfigWrapper>(),
            services.GetRequiredService<IDadideZevuzAnalytics>()));
        // The sync data and a new RewardClaimCenterWrapper are supplied here; the other
        // constructor parameters are left to the factory.
        factory.Add<IDadideZevuzRewardController, DadideZevuzRewardController>().With<IDadideZevuzSyncData>(static _ => DadideZevuzSyncData.Inst)
            .With(static _ => new RewardClaimCenterWrapper());
        factory.Add<IDadideZevuzMainUiEntranceFlow, DadideZevuzMainUiEntranceFlow>().With<IDadideZevuzSyncData>(static _ => DadideZevuzSyncData.Inst);
    }
}
