public partial class LorvaneFactory
{
    private static partial void AddPictureServices(IServiceFactory factory)
    {
        factory.Add<IUrlToUIImageSpriteMemoryCache, UrlToUIImageSpriteMemoryCache>();
        // PortraitUrlToUIImage looks this up for each request; requests can share a download only
        // through the same instance.
        factory.Add<IPortraitUrlToUIImageQueueManager, PortraitUrlToUIImageQueueManager>();
        factory.Add<IUrlImagePreCacheService, UrlImagePreCacheService>();
    }
}
