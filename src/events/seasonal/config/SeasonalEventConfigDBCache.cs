/// <summary>Copies of the table's rows, made when they are first asked for, and made anew after each change of the live configuration.</summary>
public sealed class SeasonalEventConfigDBCache
{
    public static bool cloneLiveOps = true;

    private SeasonalEventCalendarEntryConfig[]? calendar;
    private SeasonalEventMilestoneConfig[]? milestones;
    private SeasonalEventGeneralConfig[]? configs;
    private SeasonalEventPointsConfig[]? points;
    private SeasonalEventScavengerHuntConfig[]? hunts;

    public SeasonalEventCalendarEntryConfig[]? SeasonalEventCalendar =>
        Copy(ref calendar, Table?.seasonalEventCalendar, static row => row.Clone());

    public SeasonalEventMilestoneConfig[]? SeasonalEventMilestones => Copy(ref milestones, Table?.seasonalEventMilestones, static row => row.Clone());

    public SeasonalEventGeneralConfig[]? SeasonalEventConfigs => Copy(ref configs, Table?.seasonalEventConfigs, static row => row.Clone());

    public SeasonalEventPointsConfig[]? SeasonalEventPointsConfigs => Copy(ref points, Table?.seasonalEventPointsConfigs, static row => row.Clone());

    public SeasonalEventScavengerHuntConfig[]? SeasonalEventScavengerHuntConfigs =>
        Copy(ref hunts, Table?.seasonalEventScavengerHuntConfigs, static row => row.Clone());

    private static SeasonalEventConfigDB? Table => LorvaneGlobals.Inst?.seasonalEventConfigDB;

    public void ClearCache() => (calendar, milestones, configs, points, hunts) = (null, null, null, null, null);

    private static T[]? Copy<T>(ref T[]? kept, T[]? rows, Converter<T, T> clone) =>
        !cloneLiveOps || rows == null ? rows : kept ??= Array.ConvertAll(rows, clone);
}
