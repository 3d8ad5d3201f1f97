/*
 * Fetches a picture into the file cache ahead of its use, without building a texture or sprite.
 * PreCacheImage starts DoPreCacheImage as a sequence, which ends at once with success where the
 * picture is own content or its cached file is still usable. Otherwise it downloads, writes the
 * file and reports the outcome, each step waiting for the one before.
 */
using System.Collections;
using System.Globalization;

// Pictures that somebody will want later.
public partial class UrlToUIImage
{
    public static bool IsImageAlreadyPrecached(string url, int cacheExpiration) =>
        IsOwnContent(url) || CanUseCache(GetCachePath(url), cacheExpiration);

    /// <summary>Nobody is called without an address.</summary>
    /// <param name="cacheReason">Names the feature in the reports.</param>
    public static CoroutineHandle? PreCacheImage(string? url, int cacheExpiration, Action? onSuccess, Action? onFailure, string cacheReason) =>
        string.IsNullOrEmpty(url) ? null : UpdateMgr.Inst.StartSequence(DoPreCacheImage(url, GetCachePath(url), onSuccess, onFailure, cacheExpiration, cacheReason));

    /// <param name="path">The file for it.</param>
    internal static IEnumerator DoPreCacheImage(string url, string path, Action? onSuccess, Action? onFailure, int cacheExpiration, string cacheReason)
    {
        // Declared ahead of the handler, which captures it: the handler also runs when the
        // sequence ends before a download exists, hence the null check there.
        ImageDownload? download = null;
        // Registered before any work so that it covers every later exit. Fail calls onFailure
        // itself and the sequence then ends without an exception, so this adds no second call.
        yield return new RunAfterCurrentCoroutine(failure =>
        {
            download?.Dispose();
            LogFailure("DoPreCacheImage exception", failure);
            if (failure != null)
                onFailure?.Invoke();
        });
        if (IsOwnContent(url) || CanUseCache(path, cacheExpiration))
        {
            onSuccess?.Invoke();
            yield break;
        }
        // Taken after the cache check: pictures found there send no analytics event.
        var startTime = Clock.Time;
        yield return download = new ImageDownload(url, timeoutInSecs, retries, ImageDownload.DownloadType.WebRequest);
        var request = download.EngineWebRequest;
        if (request.Error.Length > 0)
        {
            Fail("failure", "UrlToUIImage.DoPreCacheImage: Failed to download image");
            yield break;
        }
        var data = new ThreadData(path, request.Data);
        yield return DoSaveFile(data);
        // Both are checked, since a save can end without having finished or finish with an error.
        if (!data.isDone || data.error.Length > 0)
        {
            Fail("failure saving file", "UrlToUIImage.DoPreCacheImage: Failed cache image for url");
            yield break;
        }
        RecordPreCacheAnalytic("success", cacheReason, url, request.Data.Length, startTime);
        onSuccess?.Invoke();

        void Fail(string status, string message)
        {
            RecordPreCacheAnalytic(status, cacheReason, url, 0, startTime);
            onFailure?.Invoke();
            HOKU.Error(message, HOKU.Topic.IMAGE_CACHE, url, request.Error);
        }
    }

    /// <summary>
    /// The size is sent in whole kilobytes, rounded down: 2500 bytes give 2, and 1000 give 0. The
    /// invariant culture keeps a point as the decimal mark in the seconds.
    /// </summary>
    private static void RecordPreCacheAnalytic(string status, string cacheReason, string url, int dataLength, double startTime) =>
        UIAnalyticHelper.SendLegacyUIEvent("liveops_download", cacheReason, "precache", status, url, dataLength / 1024,
            attr36: (Clock.Time - startTime).ToString(CultureInfo.InvariantCulture));
}
