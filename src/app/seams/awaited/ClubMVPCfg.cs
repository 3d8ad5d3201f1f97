/// <summary>
/// Declares no members; the mark keeps it visible in SeamReport.
/// </summary>
[NotBuilt]
public class ClubMVPCfg : DataAsset;
