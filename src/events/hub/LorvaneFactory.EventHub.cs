public partial class LorvaneFactory
{
    static partial void AddEventHubFactories(IServiceFactory factory)
    {
        factory.Add<IUrlToUIImageService, UrlToUIImageService>();
        factory.Add<IMultiplierEventEndOfMainProgressLevelSelectorService, MultiplierEventEndOfMainProgressLevelSelectorService>();
        factory.Add<IQuestDisplaySnapshotManager, QuestDisplaySnapshotManager>();
    }
}
