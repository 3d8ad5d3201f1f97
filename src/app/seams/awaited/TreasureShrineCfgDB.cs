/// <summary>
/// An asset without shrine settings, which SeamReport counts as not built.
/// </summary>
[NotBuilt]
public class TreasureShrineCfgDB : DataAsset;
