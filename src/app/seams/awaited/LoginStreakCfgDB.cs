/// <summary>
/// An asset without streak rewards, marked so that SeamReport counts it.
/// </summary>
[NotBuilt]
public class LoginStreakCfgDB : DataAsset;
