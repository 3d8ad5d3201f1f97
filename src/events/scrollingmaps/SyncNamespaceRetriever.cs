/*
 * Maps a game source to the record in which that event keeps the player's progress. Only
 * Vidoruvurev has one; other sources, Unknown included, log an error and give null, which
 * ScrollableBackgroundManager turns into an exception.
 */
namespace GenericScrollableBackground;

public interface IScrollableBackgroundSyncNamespaceRetriever
{
    IScrollableBackgroundSyncNamespace? GetSyncNameSpaceByGameSource(ScrollableBackgroundGameSource gameSource);
}

/// <summary>Finds the document of the event that a map belongs to.</summary>
public sealed class ScrollableBackgroundSyncNamespaceRetriever(ICustomLogger logger, IVidoruvurevSyncNamespace vidoruvurevSyncNamespace)
    : IScrollableBackgroundSyncNamespaceRetriever
{
    public IScrollableBackgroundSyncNamespace? GetSyncNameSpaceByGameSource(ScrollableBackgroundGameSource gameSource)
    {
        // An event added to ScrollableBackgroundGameSource needs its own branch here before its
        // map can be initialised, since InitBackgroundData reads the record at once.
        if (gameSource == ScrollableBackgroundGameSource.Vidoruvurev)
            return vidoruvurevSyncNamespace;
        logger.ErrorLog("ScrollableBackgroundSyncNamespaceRetriever::GetSyncNameSpaceByGameSource() - not implemented for " + gameSource);
        return null;
    }
}
