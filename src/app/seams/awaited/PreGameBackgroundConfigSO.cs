/// <summary>
/// Holds no backgrounds, and SeamReport reports it as not built.
/// </summary>
[NotBuilt]
public class PreGameBackgroundConfigSO : DataAsset;
