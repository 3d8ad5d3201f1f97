/// <summary>
/// Names an asset type for references and adds no event data.
/// </summary>
[NotBuilt]
public class ClubPerksEventsCfg : DataAsset;
