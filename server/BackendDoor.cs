using System.Net;

namespace Server;

/// <summary>
/// The way from the program's <see cref="HttpClient"/>s to the backend, inside the process. It never answers inside the
/// call: a caller with a synchronisation context, the game's main thread, gets the reply after that context has turned.
/// </summary>
public sealed class BackendDoor(Backend backend) : HttpMessageHandler
{
    private readonly Lazy<HttpMessageInvoker> network = new(() => new HttpMessageInvoker(new SocketsHttpHandler { UseCookies = false }));

    /// <summary>Hosts that are really asked over the network. All others end at the backend.</summary>
    public ISet<string> RealHosts { get; } = new HashSet<string>(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Works the answer out on the caller's thread when its context turns, instead of beside it,
    /// so that a run that is stepped frame by frame always goes the same way.
    /// </summary>
    public bool InStep { get; init; }

    /// <summary>What goes wrong on the way; null for nothing.</summary>
    public Func<Request, Trouble?>? Weather { get; set; }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage message, CancellationToken cancel)
    {
        if (RealHosts.Contains(message.RequestUri!.Host)) return await network.Value.SendAsync(message, cancel).ConfigureAwait(false);

        var context = SynchronizationContext.Current;
        var request = await Read(message, cancel).ConfigureAwait(false);
        var trouble = Weather?.Invoke(request);
        var reply = await Turn(context, () => trouble is { Unreachable: true } ? null : backend.Answer(request)).WaitAsync(cancel).ConfigureAwait(false);
        if (trouble is { Delay.Ticks: > 0 }) await Task.Delay(trouble.Delay, cancel).ConfigureAwait(false);
        if (reply == null) throw new HttpRequestException(HttpRequestError.ConnectionError, "No connection to " + request.Origin.Host);
        if (trouble is { LosesReply: true }) throw new HttpRequestException(HttpRequestError.ResponseEnded, "The connection broke before the reply came.");
        return Write(reply, message);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing && network.IsValueCreated) network.Value.Dispose();
        base.Dispose(disposing);
    }

    private async Task<T> Turn<T>(SynchronizationContext? context, Func<T> work)
    {
        if (context == null) return await Task.Run(work).ConfigureAwait(false);
        if (InStep) return await RunIn(context, work).ConfigureAwait(false);
        var beside = Task.Run(work);
        await RunIn(context, () => true).ConfigureAwait(false);
        return await beside.ConfigureAwait(false);
    }

    private static Task<T> RunIn<T>(SynchronizationContext context, Func<T> work)
    {
        var done = new TaskCompletionSource<T>();
        context.Post(_ =>
        {
            // Without a context of its own, what waits for the result goes on right here and not on some other thread.
            var own = SynchronizationContext.Current;
            SynchronizationContext.SetSynchronizationContext(null);
            try
            {
                done.SetResult(work());
            }
            catch (Exception error)
            {
                done.SetException(error);
            }
            finally
            {
                SynchronizationContext.SetSynchronizationContext(own);
            }
        }, null);
        return done.Task;
    }

    private static async Task<Request> Read(HttpRequestMessage message, CancellationToken cancel)
    {
        var address = message.RequestUri!;
        var request = new Request(message.Method.Method, new Uri(address.GetLeftPart(UriPartial.Authority)), address.PathAndQuery)
        {
            Body = message.Content == null ? [] : await message.Content.ReadAsByteArrayAsync(cancel).ConfigureAwait(false),
        };
        foreach (var header in message.Headers.Concat(message.Content?.Headers.AsEnumerable() ?? []))
            request.Headers[header.Key] = string.Join(", ", header.Value);
        return request;
    }

    private static HttpResponseMessage Write(Reply reply, HttpRequestMessage message)
    {
        var response = new HttpResponseMessage((HttpStatusCode)reply.Status) { RequestMessage = message, Content = new ByteArrayContent(reply.Body) };
        foreach (var (name, value) in reply.Headers)
            if (!response.Headers.TryAddWithoutValidation(name, value)) response.Content.Headers.TryAddWithoutValidation(name, value);
        // Content tells its length only to who asks for it, but the game reads it among the headers.
        response.Content.Headers.ContentLength = reply.Body.Length;
        return response;
    }
}
