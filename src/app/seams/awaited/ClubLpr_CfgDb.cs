/// <summary>
/// An asset type without content, which counts once in SeamReport's summary.
/// </summary>
[NotBuilt]
public class ClubLpr_CfgDb : DataAsset;
