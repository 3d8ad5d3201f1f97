/// <summary>
/// Adds nothing to DataAsset; the mark makes SeamReport name it.
/// </summary>
[NotBuilt]
public class BingoFormationDBCfg : DataAsset;
