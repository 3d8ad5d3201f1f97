using System.Collections.Specialized;

/// <summary>Waits on this machine for the browser to bring a login back.</summary>
public interface IHttpListener
{
    void Start();

    bool IsListening { get; }

    /// <summary>No port was free.</summary>
    bool IsFatalError { get; }

    int Port { get; }

    void Stop();

    /// <summary>Called on the listener's own thread.</summary>
    event Func<NameValueCollection, LocalAuthResponse>? OnRequestQueryReceived;
}

/// <summary>What the browser shows then: the page, or another address in its place.</summary>
public sealed class LocalAuthResponse
{
    public string Body = "";
    public string RedirectUrl = "";
}
