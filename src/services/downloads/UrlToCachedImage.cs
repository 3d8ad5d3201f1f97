/// <summary>Shows the picture of an address.</summary>
[NotBuilt]
public partial class UrlToCachedImage : Component
{
    public string? url;

    /// <summary>
    /// Starts no download and returns null for any address, so callers must be ready for a missing
    /// handle.
    /// </summary>
    public CoroutineHandle? DownloadImage(string? url = null) => null;
}

[NotBuilt]
public partial class UrlToUIImage : UrlToCachedImage
{
    public int imgTextureWidth;

    public event Action? onDoneDownloading
    {
        add { }
        remove { }
    }

    /// <summary>
    /// Reports failure before returning; onSuccess is not called.
    /// </summary>
    public static void GetSprite(string url, Action<Sprite?>? onSuccess, Action? onFailure, object? owner) => onFailure?.Invoke();
}
