/*
 * Registers the implementations behind the scrolling maps. They belong together:
 * UiDependencyManager is built on the map manager, which in turn needs the config wrapper and the
 * retriever.
 */
using GenericScrollableBackground;

public partial class LorvaneFactory
{
    private static partial void AddGenericScrollableBackgroundFactories(IServiceFactory factory)
    {
        factory.Add<IScrollableBackgroundConfigWrapper, ScrollableBackgroundConfigWrapper>();
        factory.Add<IScrollableBackgroundSyncNamespaceRetriever, ScrollableBackgroundSyncNamespaceRetriever>();
        factory.Add<IScrollableBackgroundManager, ScrollableBackgroundManager>();
        factory.Add<IUiDependencyManager, UiDependencyManager>();
    }
}
