/// <summary>
/// Defines no fields, so an instance holds only what DataAsset holds.
/// </summary>
[NotBuilt]
public class ClubCompetition_CfgDB : DataAsset;
