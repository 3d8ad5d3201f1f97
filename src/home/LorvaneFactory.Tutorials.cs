public partial class LorvaneFactory
{
    static partial void AddFtueFactories(IServiceFactory factory) =>
        factory.AddFactory<IFtueDataMgr>(static _ => new FtueDataMgr(new FTUEProgressDataUserStorage(FlagInventory.Inst)));

    static partial void AddLorvaneFtueFactories(IServiceFactory factory)
    {
        factory.AddFactory(static _ => new LorvaneFtueController());
        factory.AddFactory<ILorvaneFtueController>(static services => services.GetRequiredService<LorvaneFtueController>());
        factory.AddFactory(static _ => new LorvaneOnboardingQuestController(LorvaneOnboardingConfig.Inst, GoalSyncNamespace.Inst));
        factory.AddFactory(static _ => new NewIslandsFtueSequenceController());
        factory.AddFactory(static _ => new LorvaneStoryFtueController());
        factory.AddFactory<ILorvaneFtueSequenceController>(static _ => LorvaneFtueSequenceController.Inst!);
        factory.AddFactory<ICardHighlighter>(static services => new CardHighlighter(services.GetRequiredService<IUpdateMgrService>()));
        factory.AddFactory<IPlayerAssist>(static services => new PlayerAssist(services.GetRequiredService<ICardHighlighter>()));
    }
}
