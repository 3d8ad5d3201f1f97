namespace Halcyra.Networking;

/// <summary>Puts each request in the detector's mode and tells the detector how it went.</summary>
public sealed class WebRequestFactory(INetworkStatusDetector networkStatusDetector) : IWebRequestFactory
{
    private const int FreshAfterFailure = 10;

    private int freshRequests;

    public WebRequestFactory(NetworkStatusDetector.Config config) : this(new NetworkStatusDetector(config))
    {
    }

    /// <summary>Off, requests go out plainly and nobody counts them.</summary>
    public bool AdaptiveWebRequestEnabled { get; set; } = true;

    /// <summary>How long an answer may stand still before it has failed.</summary>
    public TimeSpan LongestSilence { get; init; } = TimeSpan.FromSeconds(30);

    public INetworkStatusDetector NetworkStatusDetector { get; } = Validation.CheckNotNull(networkStatusDetector, nameof(networkStatusDetector));

    public Uri? Proxy { private get; set; }

    public IWebRequest Create(Uri requestUri)
    {
        var request = new HttpClientRequest(requestUri)
        {
            Proxy = Proxy,
            Mode = AdaptiveWebRequestEnabled ? NetworkStatusDetector.CurrentMode : NetworkMode.Default,
            // After a failure the next ones get new connections, with addresses looked up anew.
            IsFresh = freshRequests > 0,
            LongestSilence = LongestSilence,
        };
        if (freshRequests > 0)
            freshRequests--;
        request.OnRequestOrResponseEnd += Ended;
        return request;
    }

    public IDownloadClient CreateDownloadClient(string url, IDataReceiver dataReceiver, IDownloadTrackerEvents downloadTracker) =>
        HttpDownloadClient.Download(url, dataReceiver, downloadTracker, this);

    private void Ended(ObservedWebRequestResult result, IWebRequest request)
    {
        if (result == ObservedWebRequestResult.Failed)
            freshRequests = FreshAfterFailure;
        if (AdaptiveWebRequestEnabled)
            MainThread.Post(() => NetworkStatusDetector.NotifyRequestResult(request, result));
    }
}
