/// <summary>
/// Holds no event settings; IClubSeasonalEventDB is a separate service that it doesn't implement.
/// </summary>
[NotBuilt]
public class ClubSeasonalEventConfigDB : DataAsset;
