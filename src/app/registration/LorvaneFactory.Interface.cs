public partial class LorvaneFactory
{
    static partial void AddScreenRelatedFactories(IServiceFactory factory) =>
        factory.Add<IUiFullScreenManager, UiFullScreenManager>();

    static partial void AddViewControllerFactories(IServiceFactory factory) =>
        factory.Add<IViewManager, ViewManager>();
}
