/*
 * Runs one routine that waits for the identifiers and then lets RetryEngine repeat Try, which asks
 * the collector for a token and hands it to DeviceTokenProvider. The field routine is set by Start
 * and never cleared, so it also tells that Start was called.
 */
using System.Collections;

namespace Brontal.Analytics;

/// <summary>Introduces the device to the collector at every start, and whenever the network returns while it has no token yet.</summary>
public sealed class RegisterService
{
    private const float PauseWithoutNetwork = 5;

    private readonly IEngineFacade engineFacade;
    private readonly NetworkReachabilityProvider reachability;
    private readonly DeviceTokenProvider deviceToken;
    private readonly CollectorRestApi collector;
    private readonly StandardProperties properties;
    private readonly RetryEngine retries;
    private Routine? routine;

    public RegisterService(
        IEngineFacade engineFacade, NetworkReachabilityProvider reachability, DeviceTokenProvider deviceToken, CollectorRestApi collector,
        StandardProperties properties, AnalyticsRemoteConfig config)
    {
        (this.engineFacade, this.reachability, this.deviceToken) = (engineFacade, reachability, deviceToken);
        (this.collector, this.properties) = (collector, properties);
        // The delays are read once, here; later changes of the configuration don't reach this
        // engine.
        retries = new RetryEngine(new RetryPolicy(BackOffStrategies.Exponential)
        {
            BaseDelay = TimeSpan.FromSeconds(config.RegisterRetryBaseDelay),
            MaxDelay = TimeSpan.FromSeconds(config.RegisterRetryMaxDelay),
            FastFirst = true,
        });
        reachability.OnNetworkReachabilityChanged += HandleReachabilityChanged;
    }

    /// <summary>
    /// A second call does nothing, even when the routine has ended.
    /// </summary>
    public void Start() => routine ??= engineFacade.StartRoutine(Register());

    private void HandleReachabilityChanged(Reachability now)
    {
        // The handler is attached in the constructor, so changes can come before Start; those are
        // left to it.
        if (now == Reachability.NotReachable || routine == null || deviceToken.DeviceToken != null)
            return;
        // Stopped first, so that two registrations don't run side by side; the new one begins its
        // attempts afresh.
        engineFacade.StopRoutine(routine);
        routine = engineFacade.StartRoutine(Register());
    }

    private IEnumerator Register()
    {
        deviceToken.DeviceTokenChanged(deviceToken.DeviceToken);
        // Try collects the properties anew at each attempt, so identifiers that come after this
        // wait still reach later attempts.
        yield return properties.WaitForIdentifiers();
        yield return retries.RunRoutine(Try);
    }

    private IEnumerator Try(Action<RoutineResult> tell)
    {
        // Without a network no request is made; the pause keeps the attempt from ending at once.
        if (!reachability.IsNetworkReachable())
        {
            yield return new WaitForSeconds(PauseWithoutNetwork);
            yield break;
        }
        yield return collector.Register(properties.ForRegistration(), (result, token) =>
        {
            if (result != RoutineResult.OK)
                ZBLogger.LogWarning("Can't register the device to obtain the device token");
            // The provider gets the token before RetryEngine hears the result.
            deviceToken.DeviceTokenChanged(token);
            tell(result);
        });
    }
}
