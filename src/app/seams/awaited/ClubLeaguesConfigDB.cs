/// <summary>
/// A data asset that declares no league data, marked for SeamReport.
/// </summary>
[NotBuilt]
public class ClubLeaguesConfigDB : DataAsset;
