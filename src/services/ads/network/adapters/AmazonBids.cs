namespace Brontal.Ads;

/// <summary>Amazon bids along with the requests of another network, for those kinds of ads that are configured so.</summary>
/// <param name="through">The name of that network in native calls.</param>
internal sealed class AmazonBids(DemandConfig served, ProviderType provider, string bridge, string through, params AdType[] types)
{
    private readonly DemandConfig demand = new(ProviderType.AMAZON);
    private readonly HashSet<AdType> servedTypes = [];

    /// <summary>What the native methods are called by.</summary>
    public string Library => $"Amazon{through}";

    /// <summary>Looks whether any of it is configured and there. The library is asked last.</summary>
    public bool Start(bool isDebug)
    {
        servedTypes.UnionWith(types.Where(type =>
            demand.IsAdTypeEnabled(type) && served.IsAdTypeEnabled(type) && demand[type]!.ServingProvider == provider
            && NativeCalls.Call<bool>(bridge, $"existsAmazon{through}Mediator")));
        if (servedTypes.Count > 0)
            NativeCalls.Call(bridge, $"init{Library}", demand.ApiKey, isDebug);
        return servedTypes.Count > 0;
    }

    public void SetDataSharingConsentStatus(string privacyString)
    {
        if (servedTypes.Count > 0)
            NativeCalls.Call(bridge, $"setDataSharingConsentStatus{Library}", privacyString);
    }

    /// <summary>Where the ad is asked for; nothing for a request without Amazon, as all are for children.</summary>
    public string? SlotOf(AdType type) =>
        servedTypes.Contains(type) && CorePackage.ConsentApi?.IsGranted(PlayerConsentData.Coppa) != true ? demand[type]!.SlotUuid : null;
}
