/// <summary>
/// An empty asset type; no timer length is declared here.
/// </summary>
[NotBuilt]
public class FreeCoinTimerCfg : DataAsset;
