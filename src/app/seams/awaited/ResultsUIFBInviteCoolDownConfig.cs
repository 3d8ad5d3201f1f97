/// <summary>
/// No cool-down length is declared here, only the asset type.
/// </summary>
[NotBuilt]
public class ResultsUIFBInviteCoolDownConfig : DataAsset;
