namespace Brontal;

/// <summary>Asks again what the player's data may be used for when he comes back, when another player does, and when the network returns.</summary>
public sealed class ProvidersServiceBehaviour(
    IEngineFacade engineFacade,
    UserIdProvider userId,
    DataSharingConsentProvider dataSharing,
    NetworkReachabilityProvider reachability) : AbstractServiceBehaviour(engineFacade)
{
    public override int Priority => CorePackage.PackageInfo.Priority;

    public override void Start()
    {
        TryRefresh();
        userId.OnUserIdChanged += _ => TryRefresh();
        reachability.OnNetworkReachabilityChanged += _ =>
        {
            if (reachability.IsNetworkReachable())
                TryRefresh();
        };
    }

    public override void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
            TryRefresh();
    }

    public override void OnPauseChanged(bool paused)
    {
        if (!paused)
            TryRefresh();
    }

    private void TryRefresh()
    {
        if (dataSharing.AutoRefreshEnabled)
            dataSharing.TryTriggerRefresh();
    }
}
