/// <summary>
/// Has no feature flag to read; only the asset type is declared.
/// </summary>
[NotBuilt]
public class ClubLeaguesFeatureConfig : DataAsset;
