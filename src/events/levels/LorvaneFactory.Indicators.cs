public partial class LorvaneFactory
{
    static partial void AddMapIndicatorFactories(IServiceFactory factory)
    {
        factory.Add<IMapNodeIndicatorFactory, MapNodeIndicatorFactory>();
        factory.Add<IMapNodeIndicatorsController, MapNodeIndicatorsController>();
    }

    /// <summary>Each feature adds what it marks, in the order of <see cref="FeatureIndicatorType"/>.</summary>
    static partial void AddFeatureIndicatorFactories(IServiceFactory factory) => factory.AddFactory<IFeatureIndicatorManager>(static services =>
        new FeatureIndicatorManager([new WheelV2IndicatorLogic(services.GetRequiredService<IWheelV2IndicatorController>())]));
}
