/// <summary>Keeps the sprites of downloaded pictures for all that show the same one, as long as an owner of them exists or a minute longer.</summary>
public interface IUrlToUIImageSpriteMemoryCache
{
    /// <summary>Null where there is none. The caller must not destroy what it gets.</summary>
    Sprite? GetSprite(string key, object? owner);

    /// <summary>The cache owns the sprite and its texture from here on, unless it has one of that key already.</summary>
    void CacheSpriteAndDeferEngineDestroy(string key, Sprite? sprite, object? owner);
}

public sealed class UrlToUIImageSpriteMemoryCache(ITimeUtils timeUtils, ISceneHelperWrapper sceneHelper) : IUrlToUIImageSpriteMemoryCache
{
    public static int ttlInSeconds = 60;
    public static int ttlInSecondsOwnerCache = 60;

    private readonly Dictionary<string, UrlToUIImageSpriteMemoryCacheState> sprites = [];

    public Sprite? GetSprite(string key, object? owner)
    {
        ExpireOldCache();
        return Renew(key, owner)?.sprite;
    }

    public void CacheSpriteAndDeferEngineDestroy(string key, Sprite? sprite, object? owner)
    {
        ExpireOldCache();
        if (string.IsNullOrEmpty(key))
            HOKU.Error("UrlToUIImageSpriteMemoryCache.CacheRequestIsValid nooping due to null or empty key", HOKU.Topic.URL_TO_IMAGE);
        else if (!sprite.Exists())
            HOKU.Error("UrlToUIImageSpriteMemoryCache.CacheRequestIsValid nooping due to null sprite", HOKU.Topic.URL_TO_IMAGE, key);
        else if (Renew(key, owner) == null)
        {
            sprites.Add(key, new UrlToUIImageSpriteMemoryCacheState(sprite, owner != null));
            Renew(key, owner);
        }
    }

    private UrlToUIImageSpriteMemoryCacheState? Renew(string key, object? owner)
    {
        if (!sprites.TryGetValue(key, out var state))
            return null;
        if (owner != null)
            state.weakRefs.Add(new WeakReference<object>(owner));
        state.expires = timeUtils.NowUTC.AddSeconds(state.ownerBased ? ttlInSecondsOwnerCache : ttlInSeconds);
        return state;
    }

    private void ExpireOldCache()
    {
        if (sprites.Count == 0)
            return;
        var now = timeUtils.NowUTC;
        foreach (var (key, state) in sprites.Where(entry => !entry.Value.HasOwner() && now > entry.Value.expires).ToArray())
        {
            sprites.Remove(key);
            if (state.sprite.Exists())
                sceneHelper.Destroy(state.sprite.Texture);
            else
                HOKU.Error("UrlToUIImageSpriteMemoryCache.EngineDestroy called with a null sprite", HOKU.Topic.URL_TO_IMAGE, key);
            sceneHelper.Destroy(state.sprite);
        }
    }

    private sealed class UrlToUIImageSpriteMemoryCacheState(Sprite sprite, bool ownerBased)
    {
        public readonly Sprite sprite = sprite;
        public readonly bool ownerBased = ownerBased;
        public readonly List<WeakReference<object>> weakRefs = [];
        public DateTime expires;

        /// <summary>Owners count only where the sprite came with one.</summary>
        public bool HasOwner()
        {
            weakRefs.RemoveAll(static weak => !weak.TryGetTarget(out var owner) || !owner.Exists());
            return ownerBased && weakRefs.Count > 0;
        }
    }
}
