using System.Collections;

// Sprites for callers that show them elsewhere.
public partial class UrlToUIImage
{
    /// <summary>
    /// The sprite stays until this component makes its next one or goes, unless the memory cache keeps it. Nobody is called without an address.
    /// </summary>
    /// <param name="owner">As long as it exists, the memory cache keeps what it holds for it.</param>
    public virtual CoroutineHandle? GetSprite(string? _url, Action<Sprite>? onSuccess, Action<string>? onFailure, object? owner) =>
        Begin(_url, onSuccess, onFailure, owner, false);

    public virtual CoroutineHandle? GetSpriteWithoutSavingImageToStorage(string? _url, Action<Sprite>? onSuccess, Action<string>? onFailure,
        object? owner) => Begin(_url, onSuccess, onFailure, owner, true);

    protected virtual IEnumerator DoGetSprite(string url, Action<Sprite>? onSuccess, Action<string>? onFailure, object? owner,
        bool skipSavingImageToStorage, bool cacheSprite)
    {
        var memory = Locator.Inst.GetRequiredService<IUrlToUIImageSpriteMemoryCache>();
        if ((IsOwnContent(url) ? FindOwn(url) : memory.GetSprite(url, owner)) is { } known)
        {
            onSuccess?.Invoke(known);
            yield break;
        }
        if (IsOwnContent(url))
        {
            onFailure?.Invoke($"There is no picture {url}");
            yield break;
        }
        yield return new RunAfterCurrentCoroutine(failure =>
        {
            LogFailure("DoGetSprite exception", failure);
            if (failure != null)
                onFailure?.Invoke(failure.Message);
        });
        var arrival = new Arrival();
        yield return Fetch(url, GetCachePath(url), arrival, !skipSavingImageToStorage);
        if (arrival.Texture is not { } tex)
        {
            onFailure?.Invoke(!arrival.HasAnswer ? arrival.Error : arrival.IsPlaceholder ? "Texture load failed... " : "Texture null... ");
            yield break;
        }
        var sprite = DynmicallyCreateSprite(tex);
        if (cacheSprite)
            memory.CacheSpriteAndDeferEngineDestroy(url, sprite, owner);
        else
            myDynamicGenSprite = sprite;
        onSuccess?.Invoke(sprite);
        yield return null;
        yield return Save(arrival, GetCachePath(url));
    }

    private CoroutineHandle? Begin(string? address, Action<Sprite>? onSuccess, Action<string>? onFailure, object? owner, bool skipSaving) =>
        string.IsNullOrEmpty(address) ? null : UpdateMgr.Inst.StartSequence(DoGetSprite(address, onSuccess, onFailure, owner, skipSaving, false));
}
