namespace Halcyra.Networking;

/// <summary>One exchange with a server, whatever carries it.</summary>
public interface IWebRequest : IDisposable
{
    Uri RequestUri { get; }

    string Method { set; }

    string ContentType { set; }

    /// <summary>Milliseconds; −1 is no limit.</summary>
    int Timeout { set; }

    Uri? Proxy { set; }

    IDictionary<string, string> Headers { get; }

    byte[]? Body { set; }

    /// <summary>The way in which the request travels.</summary>
    NetworkMode Mode { get; }

    /// <summary>Throws a <see cref="WebRequestException"/> for statuses from 300 on as well as for a broken connection.</summary>
    Task<IWebResponse> GetResponseAsync();

    void Abort();
}

public interface IHttpWebRequest : IWebRequest
{
    string UserAgent { set; }

    string Accept { set; }

    string Host { set; }

    DateTime IfModifiedSince { set; }
}

/// <summary>Tells once how its request ended. Who subscribes later is told at once.</summary>
public interface IObservableWebRequest
{
    event Action<ObservedWebRequestResult, IWebRequest> OnRequestOrResponseEnd;
}

public enum ObservedWebRequestResult
{
    Canceled,
    Succeeded,
    Failed,
}

public interface IWebResponse : IDisposable
{
    Stream GetResponseStream();

    WebHeadersDictionary Headers { get; }

    /// <summary>−1 when the server did not tell.</summary>
    long ContentLength { get; }

    bool SupportsHeaders { get; }
}

public interface IHttpWebResponse : IWebResponse
{
    int StatusCode { get; }
}

/// <summary>How a web request fails; with the answer, when the server gave one.</summary>
public sealed class WebRequestException(string message, NetworkExceptionStatus status, IWebResponse? response = null, Exception? cause = null)
    : Exception(message, cause)
{
    public NetworkExceptionStatus Status => status;

    public IWebResponse? Response => response;
}
