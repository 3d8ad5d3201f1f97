/// <summary>
/// An asset without name change rules, listed through its mark.
/// </summary>
[NotBuilt]
public class ProfilePageNameChangeCfg : DataAsset;
