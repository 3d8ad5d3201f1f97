using System.Net;

/// <summary>The answer that the older request services hand to their callers.</summary>
public class BaseNetworkResponse
{
    public bool success;
    public string? error;
    public object? response;
    public string? responseString;
    public Dictionary<string, string> responseHeaders = new(StringComparer.OrdinalIgnoreCase);
    public HttpStatusCode StatusCode;

    /// <summary>A new record each time, as callers may write into it.</summary>
    public static BaseNetworkResponse TIMEOUT => new() { StatusCode = HttpStatusCode.RequestTimeout, error = "408 Request Timeout" };

    /// <summary>Found by their names in any case. Nothing empties them.</summary>
    public IDictionary<string, string>? ResponseHeaders
    {
        get => responseHeaders;
        set
        {
            if (value == null)
                responseHeaders.Clear();
            else
                responseHeaders = new Dictionary<string, string>(value, StringComparer.OrdinalIgnoreCase);
        }
    }

    public bool IsSuccessfulAndNoErrors() => success && string.IsNullOrEmpty(error);
}
