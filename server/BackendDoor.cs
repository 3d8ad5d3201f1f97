using System.Net;

namespace Server;

/// <summary>
/// The way from the program's <see cref="HttpClient"/>s to the backend, inside the process. It never answers inside the
/// call: a caller with a synchronisation context, the game's main thread, gets the reply when that context turns, and not a turn later.
/// </summary>
public sealed class BackendDoor(Backend backend) : HttpMessageHandler
{
    private const int FramesPerSecond = 60;

    private readonly Lazy<HttpMessageInvoker> network = new(() => new HttpMessageInvoker(new SocketsHttpHandler { UseCookies = false }));

    /// <summary>Hosts that are really asked over the network. All others end at the backend.</summary>
    public ISet<string> RealHosts { get; } = new HashSet<string>(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Works the answer out on the caller's thread when its context turns, instead of beside it,
    /// so that a run that is stepped frame by frame always goes the same way.
    /// </summary>
    public bool InStep { get; init; }

    /// <summary>For tests that listen to what is answered.</summary>
    internal Backend Backend => backend;

    /// <summary>What goes wrong on the way; null for nothing.</summary>
    public Func<Request, Trouble?>? Weather { get; set; }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage message, CancellationToken cancel)
    {
        if (RealHosts.Contains(message.RequestUri!.Host)) return await network.Value.SendAsync(message, cancel).ConfigureAwait(false);

        var context = SynchronizationContext.Current;
        var request = await Read(message, cancel);
        var trouble = Weather?.Invoke(request);
        var reply = await Turn(context, () => trouble is { Unreachable: true } ? null : trouble?.Instead ?? backend.Answer(request)).WaitAsync(cancel);
        if (trouble is { Delay.Ticks: > 0 }) await Wait(context, trouble.Delay, cancel);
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
        if (context == null) return await Task.Run(work);
        if (InStep) return await RunIn(context, work);
        var beside = Task.Run(work);
        await RunIn(context, () => true);
        return await beside;
    }

    /// <summary>In step it takes as many frames as there would be in that time, however fast they follow each other.</summary>
    private async Task Wait(SynchronizationContext? context, TimeSpan delay, CancellationToken cancel)
    {
        if (context == null || !InStep)
        {
            await Task.Delay(delay, cancel);
            return;
        }
        for (var frames = delay.TotalSeconds * FramesPerSecond; frames > 0; frames--)
            await RunIn(context, () => true).WaitAsync(cancel);
    }

    private static Task<T> RunIn<T>(SynchronizationContext context, Func<T> work)
    {
        var done = new TaskCompletionSource<T>();
        context.Post(_ =>
        {
            try
            {
                done.SetResult(work());
            }
            catch (Exception error)
            {
                done.SetException(error);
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
