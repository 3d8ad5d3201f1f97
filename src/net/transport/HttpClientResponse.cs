namespace Halcyra.Networking;

/// <summary>An answer whose body still arrives. When its time is up, reading it fails.</summary>
internal sealed class HttpClientResponse : IHttpWebResponse
{
    private readonly HttpResponseMessage message;
    private readonly CancellationTokenSource limit;

    public HttpClientResponse(HttpResponseMessage message, CancellationTokenSource limit)
    {
        this.message = message;
        this.limit = limit;
        limit.Token.Register(message.Dispose);
        Headers = new WebHeadersDictionary(message.Headers.Concat(message.Content.Headers)
            .Select(static header => KeyValuePair.Create(header.Key, string.Join(", ", header.Value))));
    }

    public int StatusCode => (int)message.StatusCode;

    public WebHeadersDictionary Headers { get; }

    public long ContentLength => message.Content.Headers.ContentLength ?? -1;

    public bool SupportsHeaders => true;

    public Stream GetResponseStream() => message.Content.ReadAsStream();

    public void Dispose()
    {
        limit.Dispose();
        message.Dispose();
    }
}
