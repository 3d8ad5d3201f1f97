/// <summary>
/// Declares no multiplier, so there is no factor to read here.
/// </summary>
[NotBuilt]
public class MultiplierEventConfig : DataAsset;
