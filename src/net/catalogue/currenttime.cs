using System.Globalization;

/// <summary>The backend's signed time.</summary>
public class currenttime : ZOZEndpoint
{
    private const string Path = "/rest/currenttime";

    public override string Url => new GameUrl(LorvaneUrls.LORVANELEADERBOARD_BASEURL_DEV + Path, LorvaneUrls.LORVANELEADERBOARD_BASEURL + Path,
        environmentSelector, buildType, environmentSelector.LocalURL + Path).Url;

    /// <summary>With 0, the request carries the device's own time.</summary>
    public IEndpointExecutor<string> Get(long timestamp) => new EndpointExecutor<string>(this, network)
    {
        queryParams = { { "timestamp", (timestamp == 0 ? DateTime.Now.Ticks : timestamp).ToString(CultureInfo.InvariantCulture) } },
    };
}
