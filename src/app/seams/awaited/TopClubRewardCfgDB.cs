/// <summary>
/// Declares no club rewards; references need only its type.
/// </summary>
[NotBuilt]
public class TopClubRewardCfgDB : DataAsset;
