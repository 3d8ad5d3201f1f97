/// <summary>
/// An empty asset that doesn't implement the optional service ISeasonalEventConfig.
/// </summary>
[NotBuilt]
public class SeasonalEventConfigDB : DataAsset;
