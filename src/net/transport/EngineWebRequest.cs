using System.Net;
using System.Text;

namespace Halcyra.Networking;

/// <summary>
/// The plainest way to fetch something by its address: send it, look once a frame whether it is done, then read it. It takes the same
/// <see cref="NetworkDoor"/> as everybody else. Belongs to the main thread.
/// </summary>
public sealed class EngineWebRequest(Uri uri) : IDisposable
{
    private const string TimedOut = "Request timeout";

    private readonly CancellationTokenSource abort = new();
    private bool isDisposed;

    public Uri Uri => uri;

    public string Method { get; set; } = "GET";

    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    public byte[]? Body { get; set; }

    /// <summary>In seconds, for the whole exchange; 0 is no limit.</summary>
    public int Timeout { get; set; }

    /// <summary>Has the answer read as a picture, beside the game.</summary>
    public bool WantsTexture { get; set; }

    public bool IsDone { get; private set; }

    /// <summary>Empty when all went well.</summary>
    public string Error { get; private set; } = "";

    /// <summary>0 when there was no answer.</summary>
    public int ResponseCode { get; private set; }

    public IReadOnlyDictionary<string, string> ResponseHeaders { get; private set; } = new Dictionary<string, string>();

    public byte[] Data { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Data);

    /// <summary>Null where the answer is no picture. Whoever takes it owns it.</summary>
    public Texture? Texture { get; private set; }

    public event Action<EngineWebRequest>? Completed;

    public static EngineWebRequest Get(string url, int timeout = 0, bool wantsTexture = false)
    {
        var isAddress = Uri.TryCreate(url, UriKind.Absolute, out var address);
        var request = new EngineWebRequest(isAddress ? address! : new Uri("about:blank")) { Timeout = timeout, WantsTexture = wantsTexture };
        _ = request.Send();
        return request;
    }

    /// <summary>The task ends with the request and never fails: <see cref="Error"/> tells.</summary>
    public async Task Send()
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(abort.Token);
        if (Timeout > 0)
            limit.CancelAfter(TimeSpan.FromSeconds(Timeout));
        try
        {
            await Exchange(limit.Token);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or IOException or NotSupportedException
            or InvalidOperationException or InvalidDataException)
        {
            Error = abort.IsCancellationRequested ? "Request aborted" : limit.IsCancellationRequested ? TimedOut : error.Message;
        }
        if (isDisposed)
            return;
        IsDone = true;
        Completed?.Invoke(this);
    }

    /// <summary>Beside the game, as a large picture takes longer than a frame. Null for what is no picture.</summary>
    public static Task<Texture?> ReadPicture(byte[] data) => Task.Run(() =>
    {
        try
        {
            return ImageFile.Decode(data);
        }
        catch (InvalidDataException)
        {
            return null;
        }
    });

    public void Abort()
    {
        if (!isDisposed)
            abort.Cancel();
    }

    public void Dispose()
    {
        if (isDisposed)
            return;
        abort.Cancel();
        isDisposed = true;
        abort.Dispose();
    }

    private async Task Exchange(CancellationToken cancel)
    {
        if (uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps)
            throw new NotSupportedException($"Nothing can be fetched from {uri}");
        using var message = new HttpRequestMessage(new HttpMethod(Method), uri) { Content = Body == null ? null : new ByteArrayContent(Body) };
        foreach (var (name, value) in Headers)
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        using var answer = await NetworkDoor.Send(message, cancel);
        Data = await LimitedStream.ReadAll(await answer.Content.ReadAsStreamAsync(cancel), cancel);
        ResponseCode = (int)answer.StatusCode;
        ResponseHeaders = answer.Headers.Concat(answer.Content.Headers)
            .ToDictionary(static header => header.Key, static header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase);
        if (answer.StatusCode >= HttpStatusCode.Ambiguous)
            Error = $"HTTP/1.1 {ResponseCode} {answer.ReasonPhrase}";
        else if (WantsTexture)
            Texture = await ReadPicture(Data);
    }
}
