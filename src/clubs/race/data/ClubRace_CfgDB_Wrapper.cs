/// <summary>The race's settings. Pictures are there once <see cref="GetSpriteCollectionAsync"/> has given them.</summary>
public interface IClubRace_CfgDB_Wrapper
{
    bool FeatureEnabled();

    bool FeatureEnabledV1_1();

    string MinVersionForV1_1();

    bool AttackFeatureEnabled();

    bool DataLoaded { get; }

    string GetDecoSceneName();

    ClubRaceSpriteCollection.ShieldSprite? GetShieldSprite(string? shieldId);

    ClubRaceSpriteCollection.ShieldSprite? GetDefaultShieldSprite();

    ClubRaceSpriteCollection.HazardSprite? GetHazardSprite(string? hazardId);

    Sprite? GetTravelSprite();

    Sprite? GetAttackSprite();

    Sprite? GetRepairSprite();

    Sprite? GetTierSprite(int index);

    ClubRaceLevelsConfig[] GetLevelConfigs();

    bool ResendPendingStars();

    string[] ClubABTestsForFeatureOn();

    bool FilterFeatureByClubABTest();

    IClubRaceSpriteCollection? SpriteCollection { get; }

    /// <summary>One look at the load, which the first look starts: null until it is over.</summary>
    IClubRaceSpriteCollection? GetSpriteCollectionAsync();
}

public sealed class ClubRace_CfgDB_Wrapper : LiveOpsScriptableObjectConfigWrapper<IClubRace_CfgDB>, IClubRace_CfgDB_Wrapper
{
    private const string Enrolled = "enrolled";

    public IClubRaceSpriteCollection? SpriteCollection { get; private set; }

    /// <summary>
    /// False also when the settings are loaded but the feature is off for this club, so it doesn't
    /// tell the two cases apart.
    /// </summary>
    public bool DataLoaded => IsLoaded(true) && FeatureEnabled();

    protected override IClubRace_CfgDB? GlobalConfigObject => LorvaneGlobals.Inst?.clubRaceCfgDB;

    public bool FeatureEnabled()
    {
        // GlobalConfigObject is used without a null check, so missing settings throw here; the
        // catch logs that and the race counts as off. Errors from the club lookup end the same
        // way.
        try
        {
            // The club is looked up only if the filter is on. With it off, an enabled feature is
            // on for everyone; with it on and no tests listed, for nobody.
            return GlobalConfigObject!.FeatureEnabled && (!FilterFeatureByClubABTest() || IsClubInTest());
        }
        catch (Exception error)
        {
            HOKU.Error(nameof(FeatureEnabled), HOKU.Topic.CLUB_RACE, error);
            return false;
        }
    }

    /// <summary>
    /// FeatureEnabled must come first: it is true only if the settings are there, and the unchecked
    /// access after it relies on that.
    /// </summary>
    public bool FeatureEnabledV1_1() => FeatureEnabled() && GlobalConfigObject!.FeatureEnabledV1_1;

    public string MinVersionForV1_1() => GlobalConfigObject?.MinVersionForV1_1 ?? "";

    public bool AttackFeatureEnabled() => FeatureEnabled() && GlobalConfigObject!.AttackFeatureEnabled;

    public string GetDecoSceneName() => GlobalConfigObject?.DecoScene ?? "";

    /// <summary>
    /// The first entry with the id wins. An unknown id gives null, as do sprites that aren't loaded
    /// yet.
    /// </summary>
    public ClubRaceSpriteCollection.ShieldSprite? GetShieldSprite(string? shieldId) =>
        SpriteCollection?.ShieldSprites.FirstOrDefault(one => one.shieldId == shieldId);

    public ClubRaceSpriteCollection.ShieldSprite? GetDefaultShieldSprite() => SpriteCollection?.ShieldSprites.FirstOrDefault();

    public ClubRaceSpriteCollection.HazardSprite? GetHazardSprite(string? hazardId) =>
        SpriteCollection?.HazardSprites.FirstOrDefault(one => one.hazardId == hazardId);

    public Sprite? GetTravelSprite() => SpriteCollection?.TravelSprite;

    public Sprite? GetAttackSprite() => SpriteCollection?.AttackSprite;

    public Sprite? GetRepairSprite() => SpriteCollection?.RepairSprite;

    /// <summary>
    /// An index outside the array gives null: with 3 sprites, both 3 and -1 do.
    /// </summary>
    public Sprite? GetTierSprite(int index) => SpriteCollection?.TierSprites.ElementAtOrDefault(index);

    public ClubRaceLevelsConfig[] GetLevelConfigs() => GlobalConfigObject?.LevelsConfigs ?? [];

    /// <summary>
    /// Missing settings mean no resending, although a new settings asset has it switched on.
    /// </summary>
    public bool ResendPendingStars() => GlobalConfigObject?.ResendPendingStars ?? false;

    public string[] ClubABTestsForFeatureOn() => GlobalConfigObject?.ClubABTestsForFeatureOn ?? [];

    public bool FilterFeatureByClubABTest() => GlobalConfigObject?.FilterFeatureByClubABTest ?? false;

    public IClubRaceSpriteCollection? GetSpriteCollectionAsync()
    {
        // Once stored, the collection is returned without asking for the asset again. Without
        // settings or a reference no load starts, and the answer stays null.
        if (SpriteCollection == null && GlobalConfigObject?.SpriteCollectionBundleRef is { } reference
            && reference.GetAssetAsync<ClubRaceSpriteCollection>(out var loaded))
            SpriteCollection = loaded;
        return SpriteCollection;
    }

    /// <summary>
    /// A player without a club is in no test; for a club, one matching test is enough.
    /// </summary>
    private bool IsClubInTest() => Services.Of<IClubsCachedDataCenter>().GetMyClub() is { } club
        && Array.Exists(ClubABTestsForFeatureOn(), test => club.IsInClubCohort(test, Enrolled));
}
