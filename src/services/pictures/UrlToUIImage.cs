using System.Collections;
using Halcyra.Utils.Events;

/// <summary>
/// Shows the picture of an address in the image beside it, or hands its sprite over. An address such as <c>content:hub/star</c> names a picture
/// of the game's own content: it is there at once, without network and file.
/// </summary>
public partial class UrlToUIImage : UrlToCachedImage
{
    public const string KEY_PREFIX = "UrlToUIImage_";
    private const string OwnContent = "content:";

    public bool autoDownload = true;
    public bool unloadFromMemoryOnDisable;

    [NotStored]
    public int imgTextureWidth;

    /// <summary>Made by this component, which also lets go of it.</summary>
    private Sprite? myDynamicGenSprite;
    private Image? m_ImageUI;

    public event Action? onDoneDownloading;

    public int ImageWidth => imgTextureWidth;

    public Image? ImageUI => m_ImageUI.Exists() ? m_ImageUI : this.Exists() ? m_ImageUI = GetComponent<Image>() : null;

    public static string GetCachePath(string url) => GetCachePath(url, KEY_PREFIX);

    protected override void OnFirstStep()
    {
        if (!ImageUI.Exists())
            HOKU.Error("it can't be null!", HOKU.Topic.NONE);
        if (autoDownload)
            DownloadImage();
    }

    protected override void OnDisabled()
    {
        if (unloadFromMemoryOnDisable)
            UnloadTexture();
    }

    protected override IEnumerator DoDownloadImage(string nextUrl)
    {
        yield return new RunAfterCurrentCoroutine(failure =>
        {
            LogFailure("DoDownloadImage exception", failure);
            Ended(nextUrl);
        });
        UnloadTexture();
        if (IsOwnContent(nextUrl))
        {
            if (FindOwn(nextUrl) is { } own)
                Show(own, nextUrl);
            else
                HOKU.Warn($"Failed to download image3: {nextUrl} error: there is no such picture", HOKU.Topic.NONE);
            yield return null;
            yield break;
        }
        var arrival = new Arrival();
        yield return Fetch(nextUrl, GetCachePath(nextUrl), arrival, true);
        if (arrival.Texture is not { } tex)
        {
            HOKU.Warn($"Failed to download image{(arrival.HasAnswer ? 3 : 2)}: {nextUrl} error: {arrival.Error}", HOKU.Topic.NONE);
            yield break;
        }
        // By now another picture may be wanted, or none.
        if (url == nextUrl)
            Show(myDynamicGenSprite = DynmicallyCreateSprite(tex), nextUrl);
        else
            SceneHelper.Destroy(tex);
        yield return null;
        yield return Save(arrival, GetCachePath(nextUrl));
    }

    protected override void UnloadTexture()
    {
        UnloadDynamicTexture(myDynamicGenSprite);
        myDynamicGenSprite = null;
        // It would go on being drawn as it was.
        m_ImageUI.OrNull()?.MarkVerticesDirty();
    }

    private static void UnloadDynamicTexture(Sprite? sprite)
    {
        if (!sprite.Exists())
            return;
        SceneHelper.Destroy(sprite.Texture);
        SceneHelper.Destroy(sprite);
    }

    private static bool IsOwnContent(string? url) => url?.StartsWith(OwnContent, StringComparison.Ordinal) == true;

    /// <summary>Addresses that are put together end like files.</summary>
    private static Sprite? FindOwn(string url) => Resources.Find<Sprite>(Path.ChangeExtension(url[OwnContent.Length..], null));

    private static void LogFailure(string message, Exception? failure)
    {
        if (failure != null)
            HOKU.Error(message, HOKU.Topic.IMAGE_CACHE, failure);
    }

    private void Show(Sprite sprite, string shownUrl)
    {
        // In the picture's own units, whatever scale it was drawn at for the content.
        imgTextureWidth = (int)MathF.Round(sprite.Size.x * Picture.InterfaceUnits);
        if (ImageUI is { } image)
        {
            image.Sprite = sprite;
            image.Material = null;
        }
        currentUrl = shownUrl;
        EventHelpers.FireEvent(onDoneDownloading);
    }

    private Sprite DynmicallyCreateSprite(Texture tex)
    {
        UnloadTexture();
        return new Sprite(tex, new Rect(0, 0, 1, 1), new Vector2(tex.Width, tex.Height)) { Name = tex.Name };
    }
}
