public partial class LorvaneFactory
{
    private static partial void AddFtueFactories(IServiceFactory factory)
    {
        // Progress is stored through FlagInventory, whose singleton is read when the lambda runs
        // and not at registration.
        factory.Add<IFtueDataMgr, FtueDataMgr>().With(static _ => new FTUEProgressDataUserStorage(FlagInventory.Inst));
        factory.Add<ICardHighlighter, CardHighlighter>();
        factory.Add<IPlayerAssist, PlayerAssist>();
        factory.Add<IFtueMainUiController, FtueMainUiController>();
    }

    private static partial void AddLorvaneFtueFactories(IServiceFactory factory)
    {
        factory.Add<LorvaneFtueController>();
        // Forwards to the class registered just before, so that asking by interface and asking by
        // class go through one registration.
        factory.AddFactory<ILorvaneFtueController>(static services => services.GetRequiredService<LorvaneFtueController>());
        factory.Add<NewIslandsFtueSequenceController>();
        factory.Add<LorvaneOnboardingQuestController>().With(static _ => LorvaneOnboardingConfig.Inst)
            .With(static _ => GoalSyncNamespace.Inst);
        factory.Add<LorvaneStoryFtueController>();
        // The controller isn't built here: its singleton has to exist by the time something asks
        // for the interface.
        factory.AddFactory<ILorvaneFtueSequenceController>(static _ => LorvaneFtueSequenceController.Inst!);
    }
}
