/// <summary>Where the backend's services and the stores' pages are.</summary>
public interface ILorvaneUrls
{
    /// <summary>What the path of every backend request is added to.</summary>
    string ZOZNetworkRequestBase { get; }

    string CurrentTime { get; }

    string LiveOps { get; }

    string AnalyticsEndpoint { get; }

    string AmazonAppPage { get; }

    string AndroidAppPage { get; }

    string IosAppPage { get; }

    Uri Index { get; }

    Uri IndexService { get; }
}

public interface IGameUrl
{
    string Url { get; }

    Uri Uri { get; }
}
