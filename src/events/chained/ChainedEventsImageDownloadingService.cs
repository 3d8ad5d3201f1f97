/// <summary>Fetches the pictures of a chain before its card wants them.</summary>
public static class ChainedEventsImageDownloadingService
{
    private const string CACHE_REASON = "chained_events";

    /// <summary>
    /// Shared by all callers for as long as the program runs. A URL enters only when its download
    /// has succeeded, so a failed one is tried again on the next call.
    /// </summary>
    private static readonly HashSet<string> downloadsSet = [];

    /// <summary>
    /// Empty URLs may be passed on, since TryToDownloadImage skips them together with those already
    /// fetched.
    /// </summary>
    public static void TryDownloadImagesForActiveEvent(IChainedEventV2Config config)
    {
        string[] pictures = [config.BackgroundImageUrl, config.BackgroundSlot5ImageUrl, config.BackgroundSlot7ImageUrl, config.BadgeIconImageUrl,
            config.CollectionBadgeSeedImageUrl, .. config.CollectionBadgeImageUrls];
        Array.ForEach(pictures, TryToDownloadImage);
    }

    private static void TryToDownloadImage(string url)
    {
        if (url == "" || downloadsSet.Contains(url))
            return;
        UrlToUIImage.PreCacheImage(url, Services.Of<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>().ImageCacheExpirationDays,
            () => downloadsSet.Add(url), () => HOKU.Error("ChainedEventsImageDownloadingService => Failed to download image for url ", HOKU.Topic.CHAINED_EVENT, url), CACHE_REASON);
    }
}
