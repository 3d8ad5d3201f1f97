using System.Collections;

/// <summary>
/// Shows the picture of an address and keeps it in a file for the next time. Addresses come from elsewhere: a picture that is late, broken
/// or gone leaves its place empty, is tried again when it is next wanted, and holds nobody up.
/// </summary>
public abstract partial class UrlToCachedImage : Component
{
    public const int timeoutInSecs = 20;

    /// <summary>Placeholders that servers send instead of an error are as small as this.</summary>
    protected const int PlaceholderSide = 8;

    public string? url;

    /// <summary>0 keeps files for ever.</summary>
    public int expirationInDays = 7;
    public ResizeOption resizeOption;

    /// <summary>Nothing is resized unless both are set.</summary>
    public int width;
    public int height;

    /// <summary>The file is written, but not read.</summary>
    public bool forceDownload;

    /// <summary>What is shown now.</summary>
    [NotStored]
    public string? currentUrl;

    /// <summary>The download under way.</summary>
    [NotStored]
    public CoroutineHandle? handle;

    public enum ResizeOption
    {
        None = 0,
        ResizeWhenBigger = 1,
        ForceResize = 2,
    }

    /// <summary>Who asks for another picture while one is on its way gets that one's handle; the other follows.</summary>
    public CoroutineHandle? DownloadImage(string? _url = null)
    {
        url = _url ?? url;
        return string.IsNullOrEmpty(url) ? null : handle ?? Begin(url);
    }

    protected abstract IEnumerator DoDownloadImage(string nextUrl);

    protected abstract void UnloadTexture();

    protected override void OnDestroyed()
    {
        handle?.StopIncludingAllWaitHandles();
        handle = null;
        UnloadTexture();
    }

    /// <summary>Called however the routine ended.</summary>
    protected void Ended(string lastUrl)
    {
        handle = null;
        if (this.Exists() && url != lastUrl)
            DownloadImage();
    }

    protected bool NeedsToResize(Texture tex) => width > 0 && height > 0 && resizeOption switch
    {
        ResizeOption.ForceResize => true,
        ResizeOption.ResizeWhenBigger => tex.Width > width || tex.Height > height,
        _ => false,
    };

    protected static bool IsPicture(Texture? tex) => tex is { Width: not PlaceholderSide } or { Height: not PlaceholderSide };

    private CoroutineHandle Begin(string nextUrl)
    {
        var begun = UpdateMgr.Inst.StartSequence(DoDownloadImage(nextUrl));
        handle = begun.IsDone ? null : begun;
        return begun;
    }
}
