/// <summary>When the system runs out of memory, the game may be ended at any moment, so what it has to report goes out at once.</summary>
public static class LowMemoryEvent
{
    private const string Name = "low_memory_event";

    static LowMemoryEvent()
    {
        Subscribe();
        FrameSystems.AddReset(Subscribe);
    }

    /// <summary>Makes sure that the notice is heard from now on.</summary>
    public static void Register()
    {
    }

    private static void Subscribe() => Application.MemoryLow += OnLowMemoryEvent;

    private static void OnLowMemoryEvent()
    {
        MigrationExperimentService.TryRunTrialFromLocator<IAnalyticsMigrationExperiment>(
            AnalyticsMigrationExperimentNames.Engine,
            static () => Locator.Inst.GetRequiredService<ILorvaneAnalyticsV2Service>().SendEngineEvent(Name),
            static () => LorvaneAnalyticsV3.LocatorInst.Events.EngineEvent.Send(Name));
        Locator.Inst.GetRequiredService<IInstrumentationService>().LowMemoryEvent();
        LorvaneAnalyticsV2.ImmediatelySendPendingAnalyticEvents();
    }
}
