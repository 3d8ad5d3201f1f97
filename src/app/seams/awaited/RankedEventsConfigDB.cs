/// <summary>
/// An empty asset for SeamReport to list, without event entries.
/// </summary>
[NotBuilt]
public class RankedEventsConfigDB : DataAsset;
