/// <summary>One path of the backend. Its request methods build requests; nothing is sent before the request is called.</summary>
public abstract partial class Endpoint
{
    private string? cachedUrl;
    private INetworkEndpointHandler _network = null!;
    private ZOZNetworkRequestServiceInspector? networkInspector;

    /// <summary>Relative to the backend's address, or absolute; read once.</summary>
    public abstract string? Url { get; }

    /// <summary>The key under which the index service knows this endpoint, if it does.</summary>
    public virtual string? IndexServiceKey => null;

    protected IEnvironmentSelector environmentSelector { get; private set; } = null!;

    protected IBuildType buildType { get; private set; } = null!;

    protected INetworkEndpointHandler network => networkInspector ?? _network;

    public static E Create<E>(INetworkEndpointHandler network, IEnvironmentSelector envSelector, IBuildType buildType) where E : Endpoint, new() =>
        new() { _network = network, environmentSelector = envSelector, buildType = buildType };

    public string? GetEndPointUrl() => cachedUrl ??= Url;

    public void RegisterImporter<TJson, TValue>(Func<TJson, TValue> importer) => network.RegisterImporter(importer);

    /// <summary>Hears of the requests that are built from now on.</summary>
    public void RegisterListener(ApiListenerDelegate listener) =>
        (networkInspector ??= new ZOZNetworkRequestServiceInspector(_network)).RequestCompleted += listener;

    public void UnregisterListener(ApiListenerDelegate listener)
    {
        if (networkInspector != null)
            networkInspector.RequestCompleted -= listener;
    }

    /// <summary>A request that only asks. The part, if any, stands for {0} in the path.</summary>
    protected EndpointExecutor<T> Getting<T>(QueryParams? query = null, string? part = null)
    {
        var request = new EndpointExecutor<T>(this, network) { queryParams = query ?? [] };
        if (part != null)
            request.urlSubstitutions.Add(part);
        return request;
    }

    protected EndpointExecutor<T> Posting<T>(object? body, QueryParams? query = null, string? part = null)
    {
        var request = Getting<T>(query, part);
        request.requestMethod = RequestMethod.POST;
        request.body = body;
        return request;
    }
}

/// <summary>An endpoint that never hears of a debug time.</summary>
public abstract class ZOZEndpoint : Endpoint
{
    public new class EndpointExecutor<TResp, TInner>(Endpoint endpoint, INetworkEndpointHandler network,
        Func<IEndpointResponse<TResp>, IEndpointResponse<TInner>>? responseMutator) : Endpoint.EndpointExecutor<TResp, TInner>(endpoint, network, responseMutator)
    {
        protected override void MakeServerCall(string? url, Action<IEndpointResponse<TResp>> handler, RetryPolicy retryPolicy, DateTime? debugTime,
            RequestOptions requestOptions) => base.MakeServerCall(url, handler, retryPolicy, null, requestOptions);
    }

    public new class EndpointExecutor<T>(Endpoint endpoint, INetworkEndpointHandler network) : EndpointExecutor<T, T>(endpoint, network, null);
}

/// <summary>An endpoint whose answers say beside their result whether they worked.</summary>
public abstract class AuthEndpoint : Endpoint
{
    public class ServerResponse<T>
    {
        public string? status;
        public string? error;
        public T? model;
    }

    public new class EndpointExecutor<T>(Endpoint endpoint, INetworkEndpointHandler network)
        : EndpointExecutor<ServerResponse<T>, T>(endpoint, network, ConvertInnerResponse)
    {
        private static IEndpointResponse<T> ConvertInnerResponse(IEndpointResponse<ServerResponse<T>> raw)
        {
            if (!raw.Success)
                return EndpointResponse<T>.Fail(raw.Exception!, raw);
            var answer = raw.response;
            return "ok".Equals(answer?.status, StringComparison.OrdinalIgnoreCase)
                ? EndpointResponse<T>.Success(answer!.model, raw)
                : EndpointResponse<T>.Fail(new Exception(answer?.error ?? ""), raw);
        }
    }
}

public enum RequestMethod
{
    GET,
    POST,
}

[Flags]
public enum RequestOptions
{
    None = 0,
    WarnIfResponseIsNotGZipped = 1,

    /// <summary>An error answer that has a body counts as an answer.</summary>
    UseWebExceptionResponse = 2,
    UseVersion2Signature = 4,
    CompressPayload = 8,
}
