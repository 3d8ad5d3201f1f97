namespace Halcyra.Networking;

/// <summary>A request put together from one handler that sends and one that reads.</summary>
public class NetworkRequest<T>(IRequestHandler requestHandler, IResponseHandler<T> responseHandler) : INetworkRequest<T>
{
    public Uri Uri => requestHandler.Uri;

    public void SendRequest(IRequest request) => requestHandler.SendRequest(request);

    public Task<T> HandleResponse(IWebResponse response, CancellationToken cancel) => responseHandler.HandleResponse(response, cancel);
}

/// <summary>Sends JSON and gets text.</summary>
public class JsonRequest(Uri uri, string method, string? json, RequestParams requestParams)
    : NetworkRequest<string>(new JsonRequestHandler(uri, method, json, requestParams), new TextResponseHandler())
{
    public static JsonRequest Post(Uri uri, string json, RequestParams requestParams) => new(uri, "POST", json, requestParams);
}
