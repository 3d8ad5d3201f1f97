/// <summary>The client of the game's backend.</summary>
public interface IIntegratedNetwork
{
    void Initialize();

    bool IsReady { get; }

    /// <summary>The one endpoint object of its class, made on first use.</summary>
    E Api<E>() where E : Endpoint, new();

    void ApiRegisterListener<E>(ApiListenerDelegate listener) where E : Endpoint, new();

    void ApiUnregisterListener<E>(ApiListenerDelegate listener) where E : Endpoint, new();

    INetworkStatusDetector NetworkStatusDetector { get; }

    IWebRequestFactory WebRequestFactory { get; }
}

/// <summary>Hears of each request that an endpoint sent: its method, address without the base, body and answer.</summary>
public delegate void ApiListenerDelegate(RequestMethod method, string url, object? postObject, IEndpointResponse response);
