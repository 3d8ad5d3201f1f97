public partial class LorvaneFactory
{
    static partial void AddAnalyticsFactories(IServiceFactory factory)
    {
        factory.AddFactory<ILevelAnalyticHelper>(static _ => new LevelAnalyticHelper());
        factory.AddFactory<IFTUEAnalyticHelper>(static _ => new FTUEAnalyticHelper());
        factory.AddFactory<IBenefitUIAnalyticHelper>(static _ => new BenefitAnalyticHelper());
        factory.AddFactory<ITempAnalyticHelper>(static _ => new TempAnalyticHelper());
        factory.AddFactory<IUIAnalyticHelper>(static _ => new UIAnalyticHelper());
    }
}
