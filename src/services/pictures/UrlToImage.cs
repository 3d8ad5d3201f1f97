/*
 * Puts the picture of an address on a clone of the renderer's material, so that others who use the
 * same material don't change with it. DoDownloadImage runs Load, which fetches the texture, hands
 * it to Show and then saves the file. The component destroys the clone and its texture when they
 * are replaced or unloaded. GetTexture goes through Load too, but its texture goes to the caller
 * and is not tracked here.
 */
using System.Collections;
using Halcyra.Utils.Events;

/// <summary>Shows the picture of an address on the renderer beside it, with a material of its own.</summary>
public class UrlToImage : UrlToCachedImage
{
    public const string KEY_PREFEX = "UrlToImage_";

    private Renderer? theRenderer;
    private Material? savedSharedMaterial;
    private Material? currentMaterial;

    public event Action? onDoneDownloading;

    /// <summary>Hands a picture over without showing it, as large as it is.</summary>
    public CoroutineHandle? GetTexture(string? url, Action<Texture> onSuccess) =>
        string.IsNullOrEmpty(url) ? null : UpdateMgr.Inst.StartSequence(Load(url, onSuccess, false));

    protected override void OnCreated()
    {
        theRenderer = GetComponent<Renderer>();
        savedSharedMaterial = theRenderer?.Material;
    }

    protected override void OnFirstStep() => DownloadImage();

    protected override IEnumerator DoDownloadImage(string nextUrl)
    {
        // Comes first so that Ended clears the handle even after a failure. With a stale handle,
        // DownloadImage would keep returning it and start nothing.
        yield return new RunAfterCurrentCoroutine(_ => Ended(nextUrl));
        yield return Load(nextUrl, texture => Show(texture, nextUrl), true);
    }

    protected override void UnloadTexture()
    {
        if (currentMaterial == null)
            return;
        // OnDestroyed leads here as well, and the renderer may be gone by then; the clone must be
        // dropped all the same.
        if (theRenderer.Exists())
            theRenderer.Material = savedSharedMaterial!;
        DropMaterial();
        currentUrl = "";
    }

    private IEnumerator Load(string address, Action<Texture> take, bool resizes)
    {
        var (path, arrival) = (GetCachePath(address, KEY_PREFEX), new Arrival());
        yield return Fetch(address, path, arrival, true, resizes);
        // After a failed download take isn't called, so the old picture stays on show.
        if (arrival.Texture is not { } texture)
            yield break;
        // The picture is handed over before it is saved, so that packing and writing don't delay
        // it.
        take(texture);
        yield return null;
        yield return Save(arrival, path);
    }

    private void Show(Texture texture, string shownUrl)
    {
        // Somebody may have given the renderer another material since.
        if (currentMaterial == null || theRenderer!.Material != currentMaterial)
        {
            // The old clone goes, and the new one is made from whatever the renderer has now, so a
            // material set by other code keeps its look apart from the texture.
            DropMaterial();
            theRenderer!.Material = currentMaterial = theRenderer.Material.Clone();
        }
        else
        {
            // The clone is used again and only its texture changes; the old one is destroyed here
            // while the material still refers to it.
            SceneHelper.Destroy(currentMaterial.Texture);
        }
        currentMaterial.Texture = texture;
        currentUrl = shownUrl;
        // Fired last, so that listeners already find the new texture and currentUrl.
        EventHelpers.FireEvent(onDoneDownloading);
    }

    private void DropMaterial()
    {
        // The texture is reached through the material and so has to go first. Before the first
        // picture both are null.
        SceneHelper.Destroy(currentMaterial?.Texture);
        SceneHelper.Destroy(currentMaterial);
        currentMaterial = null;
    }
}
