/// <summary>When the system runs out of memory, the game may be ended at any moment, so what it has to report goes out at once.</summary>
public static class LowMemoryEvent
{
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
            "AnalyticsMigration_Engine",
            static () => Locator.Inst.GetRequiredService<ILorvaneAnalyticsV2Service>().SendEngineEvent("low_memory_event"),
            SendNewerEvent);
        Locator.Inst.GetRequiredService<IInstrumentationService>().LowMemoryEvent();
        LorvaneAnalyticsV2.ImmediatelySendPendingAnalyticEvents();
    }

    [NotBuilt]
    private static void SendNewerEvent()
    {
    }
}
