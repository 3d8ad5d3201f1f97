/// <summary>
/// A data asset without steps, and not derived from FtueCfgDB.
/// </summary>
[NotBuilt]
public class LorvaneFtueCfgDB : DataAsset;
