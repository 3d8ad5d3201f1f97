/*
 * Fetches an announcement's pictures ahead and counts how they fare. Preload starts a sequence
 * that waits a frame, resets both counters and hands each address to AnnouncementPreloader. A
 * success lowers both counters, a failure only imageDownloadCount, and
 * AllImagesFinishedDownloading fires when that one is at 0.
 */
using System.Collections;

public partial class AnnouncementCfg
{
    private const string CacheReason = "announcement_img";

    /// <summary>Fetches the pictures ahead, so that the announcement comes complete.</summary>
    public void Preload() => UpdateMgr.Inst.StartSequence(DoPreload());

    public void PreloadImage(string? url) => AnnouncementPreloader.TryPreloadAnnouncementImage(url, this);

    /// <summary>A picture that fails goes on counting as missing.</summary>
    public void PreloadImageInternal(string url) => UrlToUIImage.PreCacheImage(url, AnnouncementPreloader.ExpirationDays, () =>
    {
        // Lowered before OnDownloadEnded, so that whoever hears the event already finds the final
        // number of failures.
        imageDownloadOrErrorCount--;
        OnDownloadEnded();
    }, OnDownloadEnded, CacheReason);

    public void SendEventIfAllImagesDownloaded()
    {
        if (imageDownloadCount == 0)
            AllImagesFinishedDownloading?.Invoke();
    }

    private void OnDownloadEnded()
    {
        imageDownloadCount--;
        SendEventIfAllImagesDownloaded();
    }

    private IEnumerator DoPreload()
    {
        yield return null;
        imageDownloadCount = imageDownloadOrErrorCount = 0;
        foreach (var url in new[] { BgImgUrl, btnImgUrl, timerImgUrl, titleImgUrl, offerImgUrl }
            .Concat(GetAnncButtonCfgs().OfType<AnncButtonCfg>().Select(static button => button.btnImageUrl)))
            PreloadImage(url);
    }
}
