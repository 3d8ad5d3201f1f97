// What the start-up sets on the device: each step is one call.

public sealed class SSSetAndroidSustainedPerformanceMode : InstantStep
{
    /// <summary>
    /// Switched off explicitly, whatever the setting was before.
    /// </summary>
    protected override void Run() => AndroidSustainedPerformanceMode.Enabled = false;
}

/// <summary>Loads what an interrupted level still owes the player.</summary>
public sealed class SSPurchaseRecovery : InstantStep
{
    protected override void Run() => PurchaseRecovery.Initialize();
}

public sealed class SSScreenTimeouter : InstantStep
{
    /// <summary>
    /// The component sits on a new object named after its type, and nothing here keeps a reference
    /// to it.
    /// </summary>
    protected override void Run() => new GameObject(nameof(ScreenTimeouter)).AddComponent<ScreenTimeouter>();
}

public sealed class SSOutOfDiskSpace : InstantStep
{
    /// <summary>
    /// Each run of the step makes another object, as with the screen timeouter.
    /// </summary>
    protected override void Run() => new GameObject(nameof(OutOfDiskSpace)).AddComponent<OutOfDiskSpace>();
}

public sealed class SSInitializeApplicationState : InstantStep
{
    protected override void Run()
    {
        EnvironmentSelector.MarkAsAlreadyVisted();
        // The quality override runs after this, so a frame rate set there would win.
        Clock.TargetFrameRate = 60;
        QualitySettingsConfigurator.OverrideEngineQualitySettings();
    }
}

public sealed class SSNetworkOptimizer(IIntegratedNetwork integratedNetwork) : InstantStep
{
    protected override void Run()
    {
        // A detector that is null or cannot be switched fails the pattern and is left alone.
        if (integratedNetwork.NetworkStatusDetector is IEnableable detector)
            detector.Enabled = true;
    }
}
