/// <summary>Keeps the outside analytics switched as the app's configuration says.</summary>
public sealed class NetConfigurationAdapter(IVexoApplicationConfigNetConfig applicationConfig, ILorvaneToFirebaseAdapter firebaseAdapter) : IDisposable
{
    private bool isInitialized;

    public void Initialize()
    {
        // Both SSInitializeNetwork and MiscCoreStartupStep call this; without the guard the
        // handler would be subscribed twice.
        if (isInitialized)
            return;
        isInitialized = true;
        applicationConfig.OnConfigurationUpdated += HandleUpdated;
        // Server values that arrived before the subscription are applied here, without waiting for
        // the next update.
        if (applicationConfig.ConfiguredState == ConfiguredState.ServerValues)
            HandleUpdated(applicationConfig);
    }

    public void Dispose()
    {
        if (isInitialized)
            applicationConfig.OnConfigurationUpdated -= HandleUpdated;
        isInitialized = false;
    }

    /// <summary>
    /// The argument is not used; the value is read from the injected configuration.
    /// </summary>
    private void HandleUpdated(object configuration) => firebaseAdapter.AnalyticsEnabled = applicationConfig.AnalyticsEnabled;
}
