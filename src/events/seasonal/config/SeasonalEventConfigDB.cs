/// <summary>The seasonal events: when each runs, how it looks, what its levels pay and which rewards wait on the way. Rows name each other by their ids.</summary>
public class SeasonalEventConfigDB : DataAsset
{
    public SeasonalEventCalendarEntryConfig[] seasonalEventCalendar = [];
    public SeasonalEventMilestoneConfig[] seasonalEventMilestones = [];
    public SeasonalEventGeneralConfig[] seasonalEventConfigs = [];
    public SeasonalEventPointsConfig[] seasonalEventPointsConfigs = [];
    public SeasonalEventScavengerHuntConfig[] seasonalEventScavengerHuntConfigs = [];
}
