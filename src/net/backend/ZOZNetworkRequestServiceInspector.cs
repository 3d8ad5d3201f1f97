/// <summary>Tells listeners of each request that passes through it.</summary>
public sealed class ZOZNetworkRequestServiceInspector(INetworkEndpointHandler networkRequestService) : INetworkEndpointHandler
{
    public event ApiListenerDelegate? RequestCompleted;

    public bool IsReady => networkRequestService.IsReady;

    public void RegisterImporter<TJson, TValue>(Func<TJson, TValue> importer) => networkRequestService.RegisterImporter(importer);

    public void Initialize() => networkRequestService.Initialize();

    public void NetworkRequest<T>(RequestMethod requestMethod, string url, object? body, Action<IEndpointResponse<T>>? handler,
        RetryPolicy retryPolicy, DateTime? debugTime, RequestOptions requestOptions)
    {
        networkRequestService.NetworkRequest<T>(requestMethod, url, body, Answered, retryPolicy, debugTime, requestOptions);

        void Answered(IEndpointResponse<T> response)
        {
            if (handler == null)
                return;
            HandleResponse(requestMethod, url, body, response);
            handler(response);
        }
    }

    private void HandleResponse(RequestMethod method, string url, object? postObject, IEndpointResponse response)
    {
        try
        {
            RequestCompleted?.Invoke(method, url, postObject, response);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
