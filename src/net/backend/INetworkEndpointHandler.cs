/// <summary>Brings prepared requests to the backend and their answers back.</summary>
public interface INetworkEndpointHandler
{
    bool IsReady { get; }

    /// <summary>Tells the whole program how to read a <typeparamref name="TValue"/> from JSON.</summary>
    void RegisterImporter<TJson, TValue>(Func<TJson, TValue> importer);

    void Initialize();

    /// <summary>Returns at once; the handler is called once, later.</summary>
    void NetworkRequest<T>(RequestMethod requestMethod, string url, object? body, Action<IEndpointResponse<T>>? handler, RetryPolicy retryPolicy,
        DateTime? debugTime, RequestOptions requestOptions);
}
