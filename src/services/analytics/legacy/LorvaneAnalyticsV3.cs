using LorvaneEvents;

/// <summary>Holds the newer form of events.</summary>
public sealed class LorvaneAnalyticsV3(EventDefinitions events)
{
    public static LorvaneAnalyticsV3 LocatorInst => Locator.Inst.GetRequiredService<LorvaneAnalyticsV3>();

    public EventDefinitions Events { get; } = events;
}
