/*
 * Wraps an answer together with the limit it takes over from its request, so that cancelling the
 * limit closes the body.
 */
namespace Halcyra.Networking;

/// <summary>An answer whose body still arrives. When its time is up, reading it fails.</summary>
internal sealed class HttpClientResponse : IHttpWebResponse
{
    private readonly HttpResponseMessage message;
    private readonly CancellationTokenSource limit;
    private readonly TimeSpan? longestSilence;

    /// <param name="longestSilence">For a body that has no time of its own.</param>
    public HttpClientResponse(HttpResponseMessage message, CancellationTokenSource limit, TimeSpan? longestSilence)
    {
        (this.message, this.limit, this.longestSilence) = (message, limit, longestSilence);
        // Disposing the message is what makes a read under way fail, even one that does not watch
        // the token.
        limit.Token.Register(message.Dispose);
        Headers = new WebHeadersDictionary(message.Headers.Concat(message.Content.Headers)
            .Select(static header => KeyValuePair.Create(header.Key, string.Join(", ", header.Value))));
    }

    public int StatusCode => (int)message.StatusCode;

    public WebHeadersDictionary Headers { get; }

    /// <summary>
    /// Missing, for instance, when the body comes in chunks.
    /// </summary>
    public long ContentLength => message.Content.Headers.ContentLength ?? -1;

    public bool SupportsHeaders => true;

    public Stream GetResponseStream()
    {
        var body = message.Content.ReadAsStream();
        // Without a silence limit, the request's own timer is still running and covers the body.
        return longestSilence is { } silence ? new PatientStream(body, limit, silence) : body;
    }

    public void Dispose()
    {
        // Stops the timer; a PatientStream cannot be read after this.
        limit.Dispose();
        message.Dispose();
    }
}
