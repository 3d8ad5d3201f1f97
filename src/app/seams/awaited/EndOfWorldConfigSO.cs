/// <summary>
/// Holds no settings; IEndOfWorldManager declares the screen calls separately.
/// </summary>
[NotBuilt]
public class EndOfWorldConfigSO : DataAsset;
