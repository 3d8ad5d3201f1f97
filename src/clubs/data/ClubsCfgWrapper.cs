/// <summary>
/// Derives the club version and the tutorial version from the global config, so that one setting
/// steers both.
/// </summary>
public interface IClubsCfgWrapper
{
    ClubsVersion ClubsVersion { get; }

    ClubsFtueVersion ClubsFtueVersion { get; }
}

/// <summary>Which generation of club screens and tutorials runs.</summary>
public class ClubsCfgWrapper : LiveOpsScriptableObjectConfigWrapper<IClubsCfg>, IClubsCfgWrapper
{
    public ClubsVersion ClubsVersion => GlobalConfigObject?.ClubsVersion ?? ClubsVersion.V1;

    /// <summary>
    /// Club V2 pairs with tutorial V3; anything else, a missing config included, gives V1.
    /// </summary>
    public ClubsFtueVersion ClubsFtueVersion => ClubsVersion == ClubsVersion.V2 ? ClubsFtueVersion.V3 : ClubsFtueVersion.V1;

    protected override IClubsCfg? GlobalConfigObject => ClubsCfg.Inst;
}
