namespace Halcyra.Networking;

/// <summary>Sends requests over HTTP, signed and in the mode that works.</summary>
public interface INetwork
{
    IWebRequestFactory WebRequestFactory { get; }

    INetworkStatusDetector NetworkStatusDetector { get; }

    TaskWithCancel<INetworkResponse<T>> MakeRequest<T>(INetworkRequest<T> request);
}

/// <summary>Sets a request up and gives it its body.</summary>
public interface IRequestHandler
{
    Uri Uri { get; }

    void SendRequest(IRequest request);
}

/// <summary>Makes a result of an answer.</summary>
public interface IResponseHandler<T>
{
    Task<T> HandleResponse(IWebResponse response, CancellationToken cancel);
}

public interface INetworkRequest<T> : IRequestHandler, IResponseHandler<T>;

/// <summary>What a request handler may do.</summary>
public interface IRequest
{
    void SetMethod(string? method);

    /// <summary>Milliseconds; −1 is no limit.</summary>
    void SetTimeout(int milliseconds);

    void SetHeaders(IEnumerable<KeyValuePair<string, string>>? headers);

    void SetContentType(string? contentType);

    void SetAccept(string accept);

    void SetIfModifiedSince(DateTime date);

    void SetHost(string host);

    void SetSendGZipCompressed();

    void SetAutomaticallyDecompressResponse();

    void SetUserAgent(string userAgent);

    /// <summary>Signs the body, then packs it if that is wanted. It comes last, and once.</summary>
    void Send(byte[] bytes);
}

public interface INetworkResponse
{
    ResponseData Data { get; }
}

public interface INetworkResponse<out T> : INetworkResponse
{
    T Result { get; }
}

/// <summary>The options of a request.</summary>
public record struct RequestParams
{
    public string? ContentType;
    public Dictionary<string, string>? Headers;

    /// <summary>−1 is no limit.</summary>
    public int? TimeoutInMilliSecs;
    public string? Accept;
    public bool SendGZipCompressed;
    public bool DontDecompressResponse;
    public string? Host;
    public DateTime? IfModifiedSince;
}

/// <summary>What each answer tells beside its result.</summary>
public record struct ResponseData
{
    public int StatusCode;
    public WebHeadersDictionary Headers;
    public long ResponseTimeMilliseconds;
    public long DataTransferTimeMilliseconds;
    public long TotalRequestTimeMilliseconds;
}
