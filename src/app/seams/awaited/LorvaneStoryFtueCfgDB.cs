/// <summary>
/// An empty asset of its own type, not derived from LorvaneFtueCfgDB.
/// </summary>
[NotBuilt]
public class LorvaneStoryFtueCfgDB : DataAsset;
