/// <summary>
/// Starts caching a picture ahead of use, with the configured expiry in days and no callbacks, so
/// callers hear no outcome.
/// </summary>
public interface IUrlToUIImageService
{
    void PreCacheImage(string? url, string cacheReason);
}

public sealed class UrlToUIImageService : IUrlToUIImageService
{
    public void PreCacheImage(string? url, string cacheReason) => UrlToUIImage.PreCacheImage(url,
        Services.Of<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>().ImageCacheExpirationDays, null, null, cacheReason);
}
