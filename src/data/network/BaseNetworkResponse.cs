/// <summary>The answer that the older request services hand to their callers.</summary>
public partial class BaseNetworkResponse
{
    public bool success;
    public string? error;
    public object? response;
    public string? responseString;
    public Dictionary<string, string> responseHeaders = new(StringComparer.OrdinalIgnoreCase);
    public System.Net.HttpStatusCode StatusCode;

    public Dictionary<string, string> ResponseHeaders => responseHeaders;
}
