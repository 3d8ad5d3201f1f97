using System.Collections;

namespace Brontal;

/// <summary>Looks now and then whether a network is up, and of which kind it is.</summary>
public sealed class NetworkReachabilityServiceBehaviour(
    IEngineFacade engineFacade,
    NetworkReachabilityProvider reachability,
    TelephonyStatusProvider telephony,
    float refreshTime) : AbstractServiceBehaviour(engineFacade)
{
    public override int Priority => 10001;

    public override void Start() => EngineFacade.StartRoutine(Poll());

    private IEnumerator Poll()
    {
        // The first look is always told.
        Reachability? known = null;
        while (true)
        {
            if (EngineFacade.InternetReachability is var now && now != known)
                reachability.NetworkReachabilityChanged((known = now).Value);
            telephony.TelephonyStatusChanged(NativeInfo.GetNetworkType());
            yield return new WaitForSeconds(refreshTime);
        }
    }
}
