/// <summary>
/// Lists no prerequisites; only the type of the asset is declared.
/// </summary>
[NotBuilt]
public class PlaytestFeaturePrereqsCfg : DataAsset;
