/// <summary>
/// A data asset without inbox settings, marked for SeamReport.
/// </summary>
[NotBuilt]
public class InboxCfg : DataAsset;
