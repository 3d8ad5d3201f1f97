/// <summary>
/// Holds no unlock steps; the type alone is declared here.
/// </summary>
[NotBuilt]
public class UnlockFtueConfig : DataAsset;
