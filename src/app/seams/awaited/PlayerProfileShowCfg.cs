/// <summary>
/// A plain class without settings; unlike PlayerProfile_CfgDB, it isn't a DataAsset.
/// </summary>
[NotBuilt]
public class PlayerProfileShowCfg;
