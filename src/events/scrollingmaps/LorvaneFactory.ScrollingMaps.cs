using GenericScrollableBackground;

public partial class LorvaneFactory
{
    static partial void AddGenericScrollableBackgroundFactories(IServiceFactory factory)
    {
        factory.Add<IScrollableBackgroundConfigWrapper, ScrollableBackgroundConfigWrapper>();
        factory.Add<IScrollableBackgroundSyncNamespaceRetriever, ScrollableBackgroundSyncNamespaceRetriever>()
            .With<IVidoruvurevSyncNamespace>(static _ => VidoruvurevSyncNamespace.Inst);
        factory.Add<IScrollableBackgroundManager, ScrollableBackgroundManager>();
        factory.Add<IUiDependencyManager, UiDependencyManager>();
    }
}
