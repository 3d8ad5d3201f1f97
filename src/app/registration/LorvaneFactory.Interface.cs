public partial class LorvaneFactory
{
    /// <summary>
    /// Users ask for the interface; the class behind it is named only in this registration.
    /// </summary>
    private static partial void AddScreenRelatedFactories(IServiceFactory factory) =>
        factory.Add<IUiFullScreenManager, UiFullScreenManager>();

    private static partial void AddViewControllerFactories(IServiceFactory factory) =>
        factory.Add<IViewManager, ViewManager>();
}
