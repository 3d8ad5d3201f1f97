namespace Halcyra.Networking;

/// <summary>The one place where web requests are made, each in the mode that works now.</summary>
public interface IWebRequestFactory
{
    INetworkStatusDetector NetworkStatusDetector { get; }

    Uri? Proxy { set; }

    IWebRequest Create(Uri requestUri);

    /// <summary>Starts to fetch a large file. The bytes go to the receiver, the news to both.</summary>
    IDownloadClient CreateDownloadClient(string url, IDataReceiver dataReceiver, IDownloadTrackerEvents downloadTracker);
}

public static class IWebRequestFactoryExtensions
{
    public static IHttpWebRequest CreateHttp(this IWebRequestFactory factory, Uri requestUri) => (IHttpWebRequest)factory.Create(requestUri);
}
