/// <summary>
/// Adds no loading settings to DataAsset; only its type is new.
/// </summary>
[NotBuilt]
public class SideLoading_CfgDB : DataAsset;
