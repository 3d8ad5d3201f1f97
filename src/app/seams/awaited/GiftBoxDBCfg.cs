/// <summary>
/// Holds no boxes; the type exists for references and for SeamReport.
/// </summary>
[NotBuilt]
public class GiftBoxDBCfg : DataAsset;
