using System.Collections;

namespace Brontal.Analytics;

/// <summary>Brings the collector's side up, and keeps what waits whenever the program might end.</summary>
public sealed class AnalyticsServiceBehaviour(
    IEngineFacade engineFacade,
    BatchBuilderService builder,
    RegisterService registration,
    AutomaticFlushService automaticFlush,
    AnalyticsEventApi events,
    StandardProperties properties,
    DeviceTokenProvider deviceToken) : AbstractServiceBehaviour(engineFacade)
{
    private const float PatienceForToken = 10;

    private Routine? waiting;

    public override int Priority => 20000;

    public override void Start()
    {
        registration.Start();
        events.TrackDeviceProperties("sys.standard_properties", properties.GetStandardProperties());
        automaticFlush.Start();
        events.TrackSystemEvent("sys.device_properties",
            Device.GraphicsName, Device.ProcessorName, Device.UniqueId, Device.MemorySize, Device.GraphicsMemorySize, Device.Model, $"{Device.Type}",
            Device.ProcessorCount, 0, Device.GraphicsVendor, 0, 0, "OpenGLCore", 0, false, Screen.Width, Screen.Height, Screen.Density, false, "Windowed");
        events.TrackSystemEvent("sys.sdk_packages", "engine", Environment.Version.ToString(), NativeInfo.GetPackageName(), BrontalSdkPackageSetupRepository.GetPackages());
        events.TrackAppOpen();
    }

    public override void OnPauseChanged(bool paused)
    {
        if (paused)
            builder.Flush(allowSend: false);
        else
            builder.SendPersistedBatches();
    }

    public override void OnQuitting() => builder.Flush(allowSend: false);

    /// <summary>What was stored meanwhile follows as soon as something new gets through.</summary>
    public void HandleReachabilityChanged(Reachability now)
    {
        if (now == Reachability.NotReachable)
            return;
        EngineFacade.StopRoutine(waiting);
        waiting = EngineFacade.StartRoutine(SendWhenRegistered());
    }

    private IEnumerator SendWhenRegistered()
    {
        yield return new WaitUntilWithTimeout(() => deviceToken.DeviceToken != null, PatienceForToken);
        builder.Flush(builder.SendPersistedBatches);
    }
}
