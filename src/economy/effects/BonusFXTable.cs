public partial class FXEntry
{
    public GameObject? particleSystemPrefab;
    public bool noAutoDestroy;
    public float minRange;
    public float maxRange;
    public int absMinRange;
}

/// <summary>The coin effects, by the size of the win.</summary>
[NotBuilt]
public partial class BonusFXTable : DataAsset
{
    /// <summary>
    /// Starts as an empty array, so a loop over it needs no null check.
    /// </summary>
    public FXEntry[] fxEntries = [];

    /// <summary>
    /// Gives null for any value and reads no entries, so callers must manage without an effect
    /// object.
    /// </summary>
    public GameObject? InstantiateParticleSystem(float value, long absoluteValue, Vector3 position, float particleScale,
        int entryOverride = -1, Transform? parent = null) => null;
}
