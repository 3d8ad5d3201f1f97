/*
 * Gets the texture of an address from a cache file that is still fresh, or else by download, and
 * reports through an Arrival that the caller creates. UrlToImage.Load shows the order: yield
 * Fetch, use the texture if there is one, then yield Save. Save writes only if Fetch has left a
 * ToSave function, which it does after a download but not after reading a file.
 */
using System.Collections;

// From the file if it holds a good picture, else from the address.
public abstract partial class UrlToCachedImage
{
    /// <summary>
    /// Counts all attempts: with 3, a failing address is asked once and then twice more.
    /// </summary>
    protected const int retries = 3;

    protected IEnumerator Fetch(string address, string path, Arrival arrival, bool saves, bool resizes = true)
    {
        if (!forceDownload && CanUseCache(path, expirationInDays))
        {
            var data = new ThreadData(path);
            yield return DoLoadFile(data);
            yield return Decode(data, arrival);
            // Without a texture the file was unreadable or no picture, and the routine goes on to
            // the download as if there had been no file.
            if (arrival.Texture != null)
                yield break;
        }
        yield return Download(address, arrival);
        if (arrival.Texture is not { } tex)
            yield break;
        tex.Name = address;
        var isResized = resizes && NeedsToResize(tex);
        if (isResized)
            yield return new TextureScaler().HighQualityReduction(tex, width, height);
        // An unchanged picture is stored byte for byte as it came; a resized one has to be encoded
        // anew. Encoder must be called before KeepsPixels is cleared below, since it takes hold of
        // the pixels now and packs them later.
        if (saves)
            arrival.ToSave = isResized ? Encoder(tex) : () => arrival.File;
        tex.KeepsPixels = false;
    }

    protected static IEnumerator Save(Arrival arrival, string path)
    {
        if (arrival.ToSave is not { } toSave)
            yield break;
        // Packing a large picture takes longer than a frame.
        var packing = Task.Run(toSave);
        while (!packing.IsCompleted)
            yield return null;
        // If packing failed, no file is written and the picture on show is not affected.
        if (packing.IsCompletedSuccessfully)
            yield return DoSaveFile(new ThreadData(path, packing.Result));
    }

    private IEnumerator Download(string address, Arrival arrival)
    {
        var download = new ImageDownload(address, timeoutInSecs, retries, ImageDownload.DownloadType.TextureRequest);
        // Registered before the wait, so that the request is released even if the routine is
        // stopped or fails halfway.
        yield return new RunAfterCurrentCoroutine(_ => download.Dispose());
        yield return download;
        var request = download.EngineWebRequest;
        (arrival.File, arrival.HasAnswer) = (request.Data, request.Error.Length == 0);
        // Three ways to end without a texture: a failed request leaves its error; an answer of 8
        // by 8 pixels leaves its text and sets IsPlaceholder; an answer that can't be read as a
        // picture leaves its text only.
        if (!arrival.HasAnswer)
            arrival.Error = request.Error;
        else if (IsPicture(request.Texture))
            arrival.Texture = request.Texture;
        else
            (arrival.Error, arrival.IsPlaceholder) = (request.Text, request.Texture != null);
    }

    /// <summary>A file that holds no picture goes.</summary>
    private static IEnumerator Decode(ThreadData data, Arrival arrival)
    {
        // ThreadLoad creates the array before it fills it, so after a failed read it may be partly
        // empty. The decoder gets no bytes at all then.
        var decoding = EngineWebRequest.ReadPicture(data.error.Length == 0 ? data.textureData : []);
        while (!decoding.IsCompleted)
            yield return null;
        if (IsPicture(decoding.Result))
        {
            arrival.Texture = decoding.Result;
            yield break;
        }
        if (data.error.Length > 0)
            HOKU.Error("LoadTextureFomFile error from ThreadData", HOKU.Topic.URL_TO_IMAGE, data.error);
        else
            HOKU.Error("LoadTextureFomFile failed to load image from path", HOKU.Topic.URL_TO_IMAGE, data.path);
        // Done after a failed read as well. If the file stayed, CanUseCache would choose it again
        // next time.
        DeleteFile(data.path);
    }

    private static Func<byte[]> Encoder(Texture tex)
    {
        // The texture drops its pixels once they are drawn.
        var (width, height, pixels) = (tex.Width, tex.Height, tex.Pixels!);
        return () => ImageFile.EncodePng(width, height, pixels);
    }

    protected sealed class Arrival
    {
        public Texture? Texture;
        public string Error = "";

        /// <summary>Something came, even if it was no picture.</summary>
        public bool HasAnswer;
        public bool IsPlaceholder;

        /// <summary>As it came.</summary>
        public byte[] File = [];

        /// <summary>Null for what came out of a file.</summary>
        public Func<byte[]>? ToSave;
    }
}
