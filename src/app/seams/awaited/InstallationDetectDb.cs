/// <summary>
/// Declares no detection data, only an asset type that SeamReport lists.
/// </summary>
[NotBuilt]
public class InstallationDetectDb : DataAsset;
