/// <summary>
/// An asset without race settings, which SeamReport reports as not built.
/// </summary>
[NotBuilt]
public class ClubRace_CfgDB : DataAsset;
