namespace Halcyra.Networking;

/// <summary>Streams one file from a server to its receiver.</summary>
internal sealed class HttpDownloadClient : IDownloadClient
{
    private const int PieceSize = 65536;

    private readonly IWebRequestFactory factory;
    private readonly Uri uri;
    private readonly IDataReceiver receiver;
    private readonly IDownloadTrackerEvents tracker;
    private readonly CancellationTokenSource cancellation = new();
    private readonly Lock gate = new();
    private TaskCompletionSource? pause;

    private HttpDownloadClient(string url, IDataReceiver dataReceiver, IDownloadTrackerEvents downloadTracker, IWebRequestFactory factory)
    {
        Validation.CheckString(url, nameof(url));
        receiver = Validation.CheckNotNull(dataReceiver, nameof(dataReceiver));
        tracker = Validation.CheckNotNull(downloadTracker, nameof(downloadTracker));
        this.factory = factory;
        uri = new Uri(url);
        if (uri.Scheme is not ("http" or "https" or "file"))
            throw new ArgumentException("Expecting HTTP(s) or FILE Url Scheme", nameof(url));
    }

    public static HttpDownloadClient Download(string url, IDataReceiver dataReceiver, IDownloadTrackerEvents downloadTracker, IWebRequestFactory factory)
    {
        var client = new HttpDownloadClient(url, dataReceiver, downloadTracker, factory);
        _ = client.Run();
        return client;
    }

    public void Cancel() => cancellation.Cancel();

    public void Pause(bool pause)
    {
        lock (gate)
        {
            if (pause)
            {
                this.pause ??= new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
                return;
            }
            this.pause?.SetResult();
            this.pause = null;
        }
    }

    private async Task Run()
    {
        try
        {
            await Transfer();
            receiver.OnComplete();
        }
        catch (Exception error)
        {
            Action<IDownloadEvents> end = cancellation.IsCancellationRequested ? static events => events.OnCancel() : events => events.OnFailed(error);
            Tell(receiver, end);
            Tell(tracker, end);
            return;
        }
        Tell(tracker, static events => events.OnComplete());
    }

    private async Task Transfer()
    {
        if (uri.IsFile)
        {
            await using var file = File.OpenRead(uri.LocalPath);
            await Deliver(file, file.Length);
            return;
        }
        using var request = factory.Create(uri);
        using var abort = cancellation.Token.Register(request.Abort);
        using var response = await request.GetResponseAsync();
        cancellation.Token.ThrowIfCancellationRequested();
        await using var stream = response.GetResponseStream();
        await Deliver(stream, response.ContentLength);
    }

    private Task Deliver(Stream stream, long size)
    {
        receiver.OnStart(uri.AbsoluteUri, size);
        tracker.OnStart(uri.AbsoluteUri, size);
        // Files are written on a worker, never between two frames.
        return Task.Run(() => Read(stream, size));
    }

    private async Task Read(Stream stream, long size)
    {
        var piece = new byte[PieceSize];
        ulong total = 0;
        for (int count; (count = await stream.ReadAsync(piece, cancellation.Token)) > 0;)
        {
            total += (ulong)count;
            receiver.OnDataReceived(piece, count);
            tracker.OnActive(total, size < 1 ? 0 : (float)total / size);
            await Held();
            cancellation.Token.ThrowIfCancellationRequested();
        }
        if (size > 0 && total != (ulong)size)
            throw new EndOfStreamException($"Only {total} of {size} bytes came from {uri.Host}");
    }

    private Task Held()
    {
        lock (gate)
            return pause?.Task.WaitAsync(cancellation.Token) ?? Task.CompletedTask;
    }

    /// <summary>Who fails to take the news in keeps them from nobody else.</summary>
    private static void Tell(IDownloadEvents listener, Action<IDownloadEvents> news)
    {
        try
        {
            news(listener);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
