/// <summary>
/// Switches one picture slot between a downloaded image and the one the template came with. The
/// constructor notes the template's sprite and material, DownloadOrSetDefault picks the source by
/// the address, and OnDoneDownloading passes the width to the listener. The panel's controller
/// polls IsDownloading to learn whether it must go on waiting.
/// </summary>
public interface IUrlToImgState
{
    bool IsDownloading { get; }

    bool ImageMissing();
}

/// <summary>One picture of a panel: that of an address, or the template's own.</summary>
public sealed class UrlToImgState : IUrlToImgState
{
    private readonly UrlToUIImage? urlToImg;
    private readonly Image? image;
    private readonly Sprite? origSprite;
    private readonly Material? origMaterial;
    private int imageTextureWidth;

    /// <summary>Called with the width in pixels, also for the template's own picture.</summary>
    public Action<int>? onFinishedImageDownload;

    public UrlToImgState(UrlToUIImage? urlToImg)
    {
        if (!urlToImg.Exists())
            return;
        this.urlToImg = urlToImg;
        image = urlToImg.GetComponent<Image>();
        (origSprite, origMaterial) = (image?.Sprite, image?.Material);
        urlToImg.onDoneDownloading += OnDoneDownloading;
    }

    /// <summary>Stays true when the download fails.</summary>
    public bool IsDownloading { get; private set; }

    /// <summary>
    /// False for a slot without an Image component, since there is nothing that could lack a
    /// sprite.
    /// </summary>
    public bool ImageMissing() => image.Exists() && !image.Sprite.Exists();

    public void DownloadOrSetDefault(string? url)
    {
        if (string.IsNullOrEmpty(url))
        {
            SetDefault();
            onFinishedImageDownload?.Invoke(imageTextureWidth);
        }
        else if (urlToImg.Exists())
        {
            // Set before the call, so that a download that finishes at once can still set it back
            // to false.
            IsDownloading = true;
            urlToImg.DownloadImage(url);
        }
    }

    public void SetDefault()
    {
        IsDownloading = false;
        if (image.Exists())
            (image.Sprite, image.Material) = (origSprite, origMaterial);
        if (urlToImg.Exists())
            urlToImg.url = null;
    }

    private void OnDoneDownloading()
    {
        IsDownloading = false;
        // A downloaded picture is drawn without the template's material, which SetDefault puts
        // back.
        image.OrNull()?.Material = null;
        imageTextureWidth = urlToImg!.imgTextureWidth;
        onFinishedImageDownload?.Invoke(imageTextureWidth);
    }
}
