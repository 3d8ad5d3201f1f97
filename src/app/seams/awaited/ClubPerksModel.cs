/// <summary>
/// A plain class without state; unlike the perk configurations, it is no DataAsset.
/// </summary>
[NotBuilt]
public class ClubPerksModel;
