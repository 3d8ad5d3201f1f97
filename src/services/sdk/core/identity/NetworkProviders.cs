/*
 * Holds the last known network state and announces it to subscribers. Neither class looks at the
 * network by itself after construction: others report through the Changed methods, which store the
 * value and then raise the event. Reachability announces each report, telephony only real changes.
 */
namespace Brontal;

/// <summary>Whether a network was up at the last look.</summary>
public sealed class NetworkReachabilityProvider(IEngineFacade engineFacade)
{
    public event Action<Reachability>? OnNetworkReachabilityChanged;

    public Reachability NetworkReachability { get; private set; } = engineFacade.InternetReachability;

    public bool IsNetworkReachable() => NetworkReachability != Reachability.NotReachable;

    public static string GetNetworkState(Reachability reachability) => reachability switch
    {
        Reachability.NotReachable => "none",
        Reachability.ReachableViaMobile => "cell",
        Reachability.ReachableViaNetwork => "wifi",
        _ => "undefined",
    };

    public void NetworkReachabilityChanged(Reachability reachability)
    {
        // Stored before the event because ProvidersServiceBehaviour calls IsNetworkReachable from
        // its handler.
        NetworkReachability = reachability;
        OnNetworkReachabilityChanged?.Invoke(reachability);
    }
}

/// <summary>The kind of network, in the device's own words.</summary>
public sealed class TelephonyStatusProvider
{
    public event Action<string>? OnTelephonyStatusChanged;

    public string? TelephonyStatus { get; private set; }

    public void TelephonyStatusChanged(string? telephonyStatus)
    {
        // An empty report keeps the last known status, so once set it never returns to null.
        if (string.IsNullOrEmpty(telephonyStatus) || telephonyStatus == TelephonyStatus)
            return;
        TelephonyStatus = telephonyStatus;
        OnTelephonyStatusChanged?.Invoke(telephonyStatus);
    }
}
