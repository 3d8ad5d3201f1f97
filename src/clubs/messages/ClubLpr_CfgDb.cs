/// <summary>For how long members may stay away, and where that is explained.</summary>
[Serializable]
public class ClubLprCfg
{
    public int inactivePeriodDays;

    /// <summary>Web pages, or "help:" and a page of the game's own help.</summary>
    public string moreInfoUrl = "";
    public string managementInfoUrl = "";
    public string clubABTestName = "";
    public string clubABTestCohort = "";

    public int InactivePeriodDays => inactivePeriodDays;

    public string MoreInfoUrl => moreInfoUrl;

    public string ManagementInfoUrl => managementInfoUrl;
}

public class ClubLpr_CfgDb : DataAsset
{
    public bool featureEnabled;
    public ClubLprCfg[] clubLprConfigs = [];

    /// <summary>The first that is meant for one of the club's cohorts.</summary>
    public ClubLprCfg? GetConfig(ClubModel? club) => featureEnabled ? club?.abTests?.Select(test =>
        Array.Find(clubLprConfigs, one => one.clubABTestName == test.Key && one.clubABTestCohort == test.Value)).FirstOrDefault(static one => one != null) : null;
}

public interface IClubLpr_CfgDb_Wrapper
{
    bool IsFeatureEnabled { get; }

    ClubLprCfg? GetConfig(ClubModel? club);
}

public sealed class ClubLpr_CfgDb_Wrapper : IClubLpr_CfgDb_Wrapper
{
    public bool IsFeatureEnabled => LorvaneGlobals.Inst?.clubLpr_CfgDb?.featureEnabled == true;

    public ClubLprCfg? GetConfig(ClubModel? club) => LorvaneGlobals.Inst?.clubLpr_CfgDb?.GetConfig(club);
}
