/// <summary>Stands between the backend's client and its callers.</summary>
public interface IHalcyraNetworkRequestFilter
{
    /// <summary>Holds each request back while it is true.</summary>
    bool ShouldBlockRequests();

    /// <summary>True when the handler is not to hear of this response.</summary>
    bool TryFilterResponse<T>(IEndpointResponse<T> response, Action<IEndpointResponse<T>>? handler);
}
