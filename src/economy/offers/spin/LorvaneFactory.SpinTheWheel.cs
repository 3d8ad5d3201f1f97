public partial class LorvaneFactory
{
    /// <summary>
    /// Binds the wheel's interfaces to their classes; the wheel's view asks for the first three as
    /// required services when it builds its controller.
    /// </summary>
    private static partial void AddSpinTheWheelFactories(IServiceFactory factory)
    {
        factory.Add<ISpinTheWheelFeatureConfig, SpinTheWheelFeatureConfigWrapper>();
        factory.Add<ISpinTheWheelRewardManager, SpinTheWheelRewardManager>();
        factory.Add<ISpinTheWheelPurchaseHandler, SpinTheWheelPurchaseHandler>();
        factory.Add<ISpinTheWheelSliceTextFormatter, SpinTheWheelSliceTextFormatter>();
    }
}
