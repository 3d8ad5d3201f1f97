/// <summary>
/// Holds the race's sprites in an asset whose public fields Unity fills, and shows them to other
/// code through the read-only properties of the interface.
/// </summary>
public interface IClubRaceSpriteCollection
{
    ClubRaceSpriteCollection.ShieldSprite[] ShieldSprites { get; }

    ClubRaceSpriteCollection.HazardSprite[] HazardSprites { get; }

    Sprite? TravelSprite { get; }

    Sprite? AttackSprite { get; }

    Sprite? RepairSprite { get; }

    Sprite[] TierSprites { get; }
}

/// <summary>The race's pictures of what its server names.</summary>
public class ClubRaceSpriteCollection : ValidatedScriptableObjectWithAssetRefs, IClubRaceSpriteCollection
{
    /// <summary>
    /// Order matters for the first entry, which GetDefaultShieldSprite takes as the default.
    /// </summary>
    public ShieldSprite[] shieldSprites = [];
    /// <summary>
    /// Unity stores the entries under this field's name, so a plain rename would lose them in
    /// existing assets.
    /// </summary>
    public HazardSprite[] hazardSprite = [];
    public Sprite? travelSprite;
    public Sprite? attackSprite;
    public Sprite? repairSprite;

    /// <summary>For each reward tier, the lowest first.</summary>
    public Sprite[] tierSprites = [];

    public ShieldSprite[] ShieldSprites => shieldSprites;

    public HazardSprite[] HazardSprites => hazardSprite;

    public Sprite? TravelSprite => travelSprite;

    public Sprite? AttackSprite => attackSprite;

    public Sprite? RepairSprite => repairSprite;

    public Sprite[] TierSprites => tierSprites;

    /// <summary>
    /// Without this attribute Unity wouldn't save the array's entries in the asset.
    /// </summary>
    [Serializable]
    public class ShieldSprite
    {
        public string shieldId = "";
        public Sprite? sprite;
    }

    [Serializable]
    public class HazardSprite
    {
        public string hazardId = "";
        public Sprite? sprite;
        public Color bgColor;
    }
}
