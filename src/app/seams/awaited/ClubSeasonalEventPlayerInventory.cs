/// <summary>
/// An empty class that keeps no items, listed by SeamReport.
/// </summary>
[NotBuilt]
public class ClubSeasonalEventPlayerInventory;
