/// <summary>
/// Declares no notifications; only the asset type is available.
/// </summary>
[NotBuilt]
public class LorvaneNotificationCfg : DataAsset;
