using System.Diagnostics;

namespace Halcyra.Networking;

public sealed class Network : INetwork, IDisposable
{
    private readonly ISignatureProvider? signatureProvider;
    private readonly HashSet<TaskWithCancel> pendingRequests = [];
    private bool alreadyDisposed;

    /// <summary>Without a provider, requests go out unsigned; without a test address, the status detector cannot test.</summary>
    public Network(ISignatureProvider? signatureProvider, Uri? testNetworkStatusUri = null)
        : this(signatureProvider, new WebRequestFactory(new NetworkStatusDetector.Config(testNetworkStatusUri)))
    {
    }

    public Network(ISignatureProvider? signatureProvider, IWebRequestFactory webRequestFactory)
    {
        this.signatureProvider = signatureProvider;
        WebRequestFactory = Validation.CheckNotNull(webRequestFactory, nameof(webRequestFactory));
    }

    public IWebRequestFactory WebRequestFactory { get; }

    public INetworkStatusDetector NetworkStatusDetector => WebRequestFactory.NetworkStatusDetector;

    public TaskWithCancel<INetworkResponse<T>> MakeRequest<T>(INetworkRequest<T> request)
    {
        var task = new TaskWithCancel<INetworkResponse<T>>(cancel => Exchange(request, cancel));
        lock (pendingRequests)
            pendingRequests.Add(task);
        task.Task.ContinueWith(_ =>
        {
            lock (pendingRequests)
                pendingRequests.Remove(task);
        }, TaskScheduler.Default);
        return task;
    }

    /// <summary>Calls off what is under way.</summary>
    public void Dispose()
    {
        if (alreadyDisposed)
            return;
        alreadyDisposed = true;
        TaskWithCancel[] pending;
        lock (pendingRequests)
            pending = [.. pendingRequests];
        foreach (var task in pending)
            task.Cancel();
    }

    private async Task<INetworkResponse<T>> Exchange<T>(INetworkRequest<T> handler, CancellationToken cancel)
    {
        var start = Stopwatch.GetTimestamp();
        using var webRequest = WebRequestFactory.Create(handler.Uri);
        using var abort = cancel.Register(webRequest.Abort);
        var request = new OutgoingRequest(webRequest, signatureProvider);
        handler.SendRequest(request);
        request.EnsureSendCalled();

        var asked = Stopwatch.GetTimestamp();
        using var response = await Answer(webRequest, cancel);
        var arrived = Stopwatch.GetTimestamp();
        var result = await handler.HandleResponse(response, cancel);
        cancel.ThrowIfCancellationRequested();
        return new NetworkResponse<T>(result, new ResponseData
        {
            StatusCode = (response as IHttpWebResponse)?.StatusCode ?? 200,
            Headers = response.Headers,
            ResponseTimeMilliseconds = (long)Stopwatch.GetElapsedTime(asked, arrived).TotalMilliseconds,
            DataTransferTimeMilliseconds = (long)Stopwatch.GetElapsedTime(arrived).TotalMilliseconds,
            TotalRequestTimeMilliseconds = (long)Stopwatch.GetElapsedTime(start).TotalMilliseconds,
        });
    }

    private static async Task<IWebResponse> Answer(IWebRequest webRequest, CancellationToken cancel)
    {
        try
        {
            return await webRequest.GetResponseAsync();
        }
        catch (WebRequestException error)
        {
            cancel.ThrowIfCancellationRequested();
            throw await Converted(error);
        }
    }

    /// <summary>Takes the server's answer along, as far as it can be read.</summary>
    private static async Task<NetworkException> Converted(WebRequestException error)
    {
        if (error.Response == null)
            return new NetworkException(error.Message, error.Status, null, error);
        using var answer = error.Response;
        var data = new ResponseData { StatusCode = (answer as IHttpWebResponse)?.StatusCode ?? 0, Headers = answer.Headers };
        var body = new MemoryStream();
        try
        {
            await using var stream = answer.GetResponseStream();
            await new LimitedStream(ResponseDecompressor.DecompressStream(answer, stream)).CopyToAsync(body);
        }
        catch (Exception broken) when (broken is IOException or HttpRequestException or OperationCanceledException or ObjectDisposedException or InvalidDataException)
        {
            // What came until then is worth keeping.
        }
        return new NetworkException(error.Message, error.Status, new NetworkResponse<byte[]>(body.ToArray(), data), error);
    }
}

internal sealed record NetworkResponse<T>(T Result, ResponseData Data) : INetworkResponse<T>;
