public partial class LorvaneFactory
{
    private static partial void AddEventQuestFactories(IServiceFactory factory)
    {
        // Falls back to a new database when none is loaded, so users get an object and not null.
        factory.AddFactory<IGoalDataDB>(static _ => GoalDataDB.Inst ?? new GoalDataDB());
        factory.Add<IEventHubQuestCfgDb, EventHubQuestCfgDbWrapper>();
        factory.Add<IQuestChainTracker, QuestChainTracker>();
        factory.Add<IEventLevelConfig, EventLevelConfigWrapper>();
        factory.Add<IEventLevelService, EventLevelService>();
        // The sync namespace is passed as a lambda, so Inst is read when it is needed, not here.
        factory.Add<IEventLevelHudButtonController, EventLevelHudButtonController>().With<IGoalSyncNamespace>(static _ => GoalSyncNamespace.Inst);
    }
}
