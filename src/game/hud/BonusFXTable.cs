/// <summary>One effect, for wins from so many to so many percent of the bet.</summary>
public class FXEntry
{
    public GameObject? particleSystemPrefab;

    /// <summary>The effect goes by itself.</summary>
    public bool noAutoDestroy;
    public float minRange;
    public float maxRange;

    /// <summary>The least amount of coins.</summary>
    public int absMinRange;
}

/// <summary>The coin effects, by the size of the win.</summary>
public class BonusFXTable : DataAsset
{
    private const float Frame = 1 / 30f;

    public FXEntry[] fxEntries = [];

    /// <summary>Above all ranges the last entry that begins low enough counts.</summary>
    public FXEntry? GetEntry(float value, long absoluteValue)
    {
        return Array.Find(fxEntries, entry => Begins(entry) && value <= entry.maxRange) ?? Array.FindLast(fxEntries, Begins);

        bool Begins(FXEntry entry) => entry.minRange <= value && (absoluteValue < 1 || absoluteValue >= entry.absMinRange);
    }

    /// <summary>The larger the scale, the nearer to the camera, and so the larger it looks.</summary>
    public GameObject? InstantiateParticleSystem(float value, long absoluteValue, Vector3 position, float particleScale,
        int entryOverride = -1, Transform? parent = null)
    {
        var entry = fxEntries.ElementAtOrDefault(entryOverride) ?? GetEntry(value, absoluteValue);
        if (entry == null || !entry.particleSystemPrefab.Exists())
            return null;
        var effect = parent.Exists() ? Instantiate(entry.particleSystemPrefab, parent) : Instantiate(entry.particleSystemPrefab);
        var eye = Camera.Main.OrNull()?.Transform.Position ?? Vector3.zero;
        effect.Transform.Position = eye + (position - eye) / particleScale;
        if (!entry.noAutoDestroy)
            Destroy(effect, Math.Max((effect.GetComponentInChildren<ParticleSystem>(true)?.Effect.Duration ?? 0) - Frame, Frame));
        return effect;
    }
}
