public interface IInstrumentationCrashlytics
{
    void UpdateCrashlyticsMemoryData(MemoryUsage mu);

    void UpdateCrashlyticsAndroidBrowserData(IReadOnlyDictionary<string, string> browserNamesVersions);

    void UpdateSessionLengthData(TimeSpan ts);

    void Log(string message);
}

/// <summary>Adds the figures to later crash reports.</summary>
public sealed class InstrumentationCrashlytics(ICrashlyticsService? crashlytics) : IInstrumentationCrashlytics
{
    public void UpdateCrashlyticsMemoryData(MemoryUsage mu) => Instrumentation.Guard(nameof(UpdateCrashlyticsMemoryData), () =>
    {
        crashlytics?.SetCustomKey(nameof(mu.PlatformRealMemoryInMB), $"{mu.PlatformRealMemoryInMB}");
        crashlytics?.SetCustomKey(nameof(mu.MonoHeapSizeInMB), $"{mu.MonoHeapSizeInMB}");
        crashlytics?.SetCustomKey(nameof(mu.EngineHeapSizeInMB), $"{mu.EngineHeapSizeInMB}");
    });

    public void UpdateCrashlyticsAndroidBrowserData(IReadOnlyDictionary<string, string> browserNamesVersions) =>
        Instrumentation.Guard(nameof(UpdateCrashlyticsAndroidBrowserData), () =>
        {
            foreach (var (name, version) in browserNamesVersions)
                crashlytics?.SetCustomKey($"AndroidBrowser:{name}", version);
        });

    public void UpdateSessionLengthData(TimeSpan ts) =>
        Instrumentation.Guard(nameof(UpdateSessionLengthData), () => crashlytics?.SetCustomKey("SessionLengthInSeconds", $"{ts.TotalSeconds}"));

    public void Log(string message) => Instrumentation.Guard(nameof(Log), () => crashlytics?.Log(message));
}
