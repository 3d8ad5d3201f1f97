public partial class LorvaneFactory
{
    static partial void AddAnalyticsFactories(IServiceFactory factory)
    {
        factory.Add<ILevelAnalyticHelper, LevelAnalyticHelper>();
        factory.Add<IFTUEAnalyticHelper, FTUEAnalyticHelper>();
        factory.Add<IBenefitUIAnalyticHelper, BenefitAnalyticHelper>();
        factory.Add<ITempAnalyticHelper, TempAnalyticHelper>();
        factory.Add<IUIAnalyticHelper, UIAnalyticHelper>();
    }
}
