/// <summary>
/// A data asset without icons, so it has no lookup to offer.
/// </summary>
[NotBuilt]
public class PregameEventIconCfgDb : DataAsset;
