public interface IClubRace_CfgDB
{
    bool FeatureEnabled { get; }

    bool FeatureEnabledV1_1 { get; }

    string MinVersionForV1_1 { get; }

    bool AttackFeatureEnabled { get; }

    string DecoScene { get; }

    ClubRaceLevelsConfig[] LevelsConfigs { get; }

    bool ResendPendingStars { get; }

    string[] ClubABTestsForFeatureOn { get; }

    bool FilterFeatureByClubABTest { get; }

    LazyAsset? SpriteCollectionBundleRef { get; }
}

/// <summary>The switches of the race, and what its games are dealt from.</summary>
public class ClubRace_CfgDB : DataAsset, IClubRace_CfgDB
{
    public bool featureEnabled;
    public bool featureEnabledV1_1;

    /// <summary>The oldest program that may take part in the newer race.</summary>
    public string minVersionForV1_1 = "";
    public bool attackFeatureEnabled;

    /// <summary>The scenery behind the cards.</summary>
    public string decoScene = "";
    public bool resendPendingStars = true;

    /// <summary>Tests of clubs whose "enrolled" have the race.</summary>
    public string[] clubABTestsForFeatureOn = [];

    /// <summary>Only clubs in one of those tests have it.</summary>
    public bool filterFeatureByClubABTest;
    public LazyAsset? spriteCollectionBundleRef;
    public ClubRaceLevelsConfig[] ClubRaceLevelsConfigs = [];

    public bool FeatureEnabled => featureEnabled;

    public bool FeatureEnabledV1_1 => featureEnabledV1_1;

    public string MinVersionForV1_1 => minVersionForV1_1;

    public bool AttackFeatureEnabled => attackFeatureEnabled;

    public string DecoScene => decoScene;

    public ClubRaceLevelsConfig[] LevelsConfigs => ClubRaceLevelsConfigs;

    public bool ResendPendingStars => resendPendingStars;

    public string[] ClubABTestsForFeatureOn => clubABTestsForFeatureOn;

    public bool FilterFeatureByClubABTest => filterFeatureByClubABTest;

    public LazyAsset? SpriteCollectionBundleRef => spriteCollectionBundleRef;
}

[Serializable]
public class ClubRaceLevelsConfig : LevelConfig;
