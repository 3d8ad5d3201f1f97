/// <summary>The welcome pictures that come with the game. As a validator it accepts only themes that have one.</summary>
public class SplashScreenInBuildDb : ValidatedScriptableObjectWithAssetRefs, ISplashScreenConfigValidator
{
    public Entry[] entries = [];

    private Dictionary<string, Sprite?> cachedLookup = [];

    public Sprite? GetSplashTextureById(string? id) => cachedLookup.GetValueOrDefault(id ?? "");

    public bool IsValid(ISplashScreenConfig config) => GetSplashTextureById(config.Id).Exists();

    /// <summary>The welcome is over; its pictures may go.</summary>
    public void Unload()
    {
        entries = [];
        cachedLookup = [];
        // A restart reads it anew.
        DestroyNow(this);
    }

    protected override void OnLoaded()
    {
        cachedLookup = new Dictionary<string, Sprite?>(entries.Length);
        foreach (var entry in entries)
            cachedLookup[entry.id] = entry.texture;
    }

    [Serializable]
    public class Entry
    {
        public string id = "";
        public Sprite? texture;
    }
}
