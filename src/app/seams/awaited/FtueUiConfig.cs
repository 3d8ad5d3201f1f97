/// <summary>
/// Implements IFtueUiConfig, but its mark stops SeamReport from counting that service as answered.
/// </summary>
[NotBuilt]
public class FtueUiConfig : DataAsset, IFtueUiConfig;
