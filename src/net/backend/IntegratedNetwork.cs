/// <summary>The game's client of its own backend.</summary>
public sealed class IntegratedNetwork : IIntegratedNetwork, IDisposable
{
    /// <summary>What callers compare a response's error with.</summary>
    public const string TIME_OUT_ERROR = "408 Request Timeout";
    public const string CANCELLED_FOR_RESTART_ERROR = "Cancelled for Restart";

    /// <summary>How the times of events are written to the server.</summary>
    public const string SERVER_DATE_FORMAT = "yyyy-MM-dd'T'HHmmss'Z'";

    private readonly Dictionary<Type, Endpoint> cachedApiEndpoints = [];
    private readonly IEnvironmentSelector environmentSelector;
    private readonly IBuildType buildType;
    private readonly INetworkEndpointHandler networkEndpointHandler;
    private readonly INetwork network;
    private readonly ISystemProxySettingsProvider proxySettings;
    private readonly bool ownsNetworkEndpointHandler;
    private bool alreadyDisposed;

    public IntegratedNetwork(Uri networkRequestBaseUri, Uri testUri, IEnvironmentSelector environmentSelector, IBuildType buildType,
        ISignatureProvider? signatureProvider, IHalcyraNetworkRequestFilter? filter, IPlayerData playerData, ISystemProxySettingsProvider proxySettings)
        : this(CreateNetwork(testUri, signatureProvider), networkRequestBaseUri, environmentSelector, buildType, filter, playerData, proxySettings)
    {
    }

    public IntegratedNetwork(INetwork network, Uri zozNetworkRequestBaseUrl, IEnvironmentSelector environmentSelector, IBuildType buildType,
        IHalcyraNetworkRequestFilter? filter, IPlayerData playerData, ISystemProxySettingsProvider proxySettings)
        : this(network, environmentSelector, buildType, new HalcyraNetworkEndpointHandler(network, zozNetworkRequestBaseUrl, playerData, filter), proxySettings) =>
        ownsNetworkEndpointHandler = true;

    /// <summary>The handler stays its owner's: it is neither initialised nor disposed here.</summary>
    public IntegratedNetwork(INetwork network, IEnvironmentSelector environmentSelector, IBuildType buildType, INetworkEndpointHandler handler,
        ISystemProxySettingsProvider proxySettings)
    {
        this.network = network;
        this.proxySettings = proxySettings;
        this.environmentSelector = environmentSelector;
        this.buildType = buildType;
        networkEndpointHandler = handler;
        // It subscribes to the detector and lives as long as that.
        _ = new LorvaneNetworkStatusDetector(network.NetworkStatusDetector);
        UpdateProxySetting(proxySettings.PROXY_URL);
        proxySettings.ProxyUrlChanged += UpdateProxySetting;
    }

    public bool IsReady => networkEndpointHandler.IsReady;

    public INetworkStatusDetector NetworkStatusDetector => network.NetworkStatusDetector;

    public IWebRequestFactory WebRequestFactory => network.WebRequestFactory;

    public static INetwork CreateNetwork(Uri testUri, ISignatureProvider? signatureProvider) => new Network(signatureProvider, testUri);

    public void Initialize()
    {
        if (ownsNetworkEndpointHandler)
            networkEndpointHandler.Initialize();
    }

    public E Api<E>() where E : Endpoint, new()
    {
        lock (cachedApiEndpoints)
        {
            if (!cachedApiEndpoints.TryGetValue(typeof(E), out var endpoint))
                cachedApiEndpoints[typeof(E)] = endpoint = Endpoint.Create<E>(networkEndpointHandler, environmentSelector, buildType);
            return (E)endpoint;
        }
    }

    public void ApiRegisterListener<E>(ApiListenerDelegate listener) where E : Endpoint, new() => Api<E>().RegisterListener(listener);

    public void ApiUnregisterListener<E>(ApiListenerDelegate listener) where E : Endpoint, new() => Api<E>().UnregisterListener(listener);

    /// <summary>A proxy that cannot be read leaves the one before in force.</summary>
    public void UpdateProxySetting(string? proxyUrl)
    {
        try
        {
            WebRequestFactory.Proxy = string.IsNullOrEmpty(proxyUrl) ? null : new Uri(HasScheme(proxyUrl) ? proxyUrl : "http://" + proxyUrl);
        }
        catch (Exception exception)
        {
            Log.Error("Could not set proxyUrl on webrequest factory." + exception.Message);
        }
    }

    public void Dispose()
    {
        if (alreadyDisposed)
            return;
        alreadyDisposed = true;
        if (ownsNetworkEndpointHandler)
            (networkEndpointHandler as IDisposable)?.Dispose();
        (network as IDisposable)?.Dispose();
        (NetworkStatusDetector as IDisposable)?.Dispose();
        proxySettings.ProxyUrlChanged -= UpdateProxySetting;
    }

    private static bool HasScheme(string url) =>
        url.StartsWith("http:", StringComparison.OrdinalIgnoreCase) || url.StartsWith("https:", StringComparison.OrdinalIgnoreCase);
}
