/*
 * Carries one exchange from its settings to an answer and reports once how it ended.
 * GetResponseAsync calls Send, which builds the message, passes it through the door under a time
 * limit and wraps the answer in an HttpClientResponse; failures and statuses from 300 on become a
 * WebRequestException. The outcome goes through End, where the first result wins, whether it comes
 * from the exchange or from Abort. Settings must be made before GetResponseAsync, as they are read
 * when it starts.
 */
using System.Globalization;
using System.Net;
using Halcyra.Utils.Events;

namespace Halcyra.Networking;

/// <summary>A request through the <see cref="NetworkDoor"/>.</summary>
internal sealed class HttpClientRequest(Uri requestUri) : IHttpWebRequest, IObservableWebRequest
{
    /// <summary>
    /// Milliseconds, so 100 seconds; used only until the answer begins, when no timeout was set.
    /// </summary>
    private const int UsualTimeout = 100_000;

    private readonly CancellationTokenSource abort = new();
    private readonly Lock gate = new();
    private ObservedWebRequestResult? end;
    private Action<ObservedWebRequestResult, IWebRequest>? endHandlers;
    private int? timeout;

    /// <summary>An answer that came as an error goes with its request: nobody may have taken it.</summary>
    private IWebResponse? refusal;

    public event Action<ObservedWebRequestResult, IWebRequest> OnRequestOrResponseEnd
    {
        add
        {
            lock (gate)
                if (end == null)
                {
                    endHandlers += value;
                    return;
                }
            // Told outside the lock; end is set once and not cleared, so reading it here needs no
            // lock.
            Tell(value, end.Value);
        }
        remove
        {
            lock (gate)
                endHandlers -= value;
        }
    }

    public Uri RequestUri => requestUri;

    public IDictionary<string, string> Headers { get; } = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);

    public string Method { private get; set; } = "GET";

    public byte[]? Body { private get; set; }

    public Uri? Proxy { private get; set; }

    /// <summary>
    /// The limit holds for the whole exchange. Without one, or with a negative one, the exchange lasts as long as the other side is at it: its answer
    /// begins in the usual time, and never stands still for too long.
    /// </summary>
    public int Timeout
    {
        // Null stands for no limit of its own, so −1 becomes null, while 0 stays a limit that runs
        // out at once.
        set => timeout = value < 0 ? null : value;
    }

    /// <summary>
    /// Matters only without a timeout; it then limits each single read of the body.
    /// </summary>
    public TimeSpan LongestSilence { get; init; } = TimeSpan.FromSeconds(30);

    public NetworkMode Mode { get; init; }

    /// <summary>
    /// Becomes part of the Route, for which RealNetwork keeps no connection for reuse.
    /// </summary>
    public bool IsFresh { get; init; }

    public string ContentType
    {
        set => Headers["Content-Type"] = value;
    }

    public string UserAgent
    {
        set => Headers["User-Agent"] = value;
    }

    public string Accept
    {
        set => Headers["Accept"] = value;
    }

    public string Host
    {
        set => Headers["Host"] = value;
    }

    public DateTime IfModifiedSince
    {
        // The "R" format writes GMT without converting, hence the conversion first: 14:00 local
        // time at two hours ahead of UTC is sent as 12:00 GMT. A value of unspecified kind is
        // taken as local.
        set => Headers["If-Modified-Since"] = value.ToUniversalTime().ToString("R", CultureInfo.InvariantCulture);
    }

    public async Task<IWebResponse> GetResponseAsync()
    {
        try
        {
            var response = await Send();
            // Reported once the answer has begun; a body that breaks off later does not change the
            // result.
            End(ObservedWebRequestResult.Succeeded);
            return response;
        }
        catch (Exception error)
        {
            // A 404 or a 302 counts as Succeeded although the caller gets an exception; a 503, a
            // timeout or a broken connection counts as Failed.
            End(error switch
            {
                WebRequestException { Status: NetworkExceptionStatus.RequestCanceled } => ObservedWebRequestResult.Canceled,
                // Who refuses or doesn't know something has been reached.
                WebRequestException { Response: IHttpWebResponse { StatusCode: < 500 } } => ObservedWebRequestResult.Succeeded,
                _ => ObservedWebRequestResult.Failed,
            });
            throw;
        }
    }

    public void Abort()
    {
        // Comes before the cancelling, so that Canceled is recorded before the failing exchange
        // can report its own end. After an answer has come, End does nothing, but the cancelling
        // still cuts off its body.
        End(ObservedWebRequestResult.Canceled);
        abort.Cancel();
    }

    public void Dispose()
    {
        refusal?.Dispose();
        abort.Dispose();
    }

    private async Task<IWebResponse> Send()
    {
        using var message = Message();
        // Not disposed on success: the response takes it over, and through it both the timer and
        // Abort reach the body.
        var limit = CancellationTokenSource.CreateLinkedTokenSource(abort.Token);
        limit.CancelAfter(timeout ?? UsualTimeout);
        HttpResponseMessage answer;
        try
        {
            answer = await NetworkDoor.Send(message, limit.Token);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or IOException)
        {
            // Abort is asked first, because it cancels the linked limit too and would otherwise
            // pass for a timeout.
            var status = abort.IsCancellationRequested ? NetworkExceptionStatus.RequestCanceled
                : limit.IsCancellationRequested ? NetworkExceptionStatus.Timeout
                : StatusOf(error);
            limit.Dispose();
            throw new WebRequestException(WordsFor(status), status, null, error);
        }
        // Stops the timer that watched for the beginning of the answer; the link to Abort stays. A
        // timeout that was set keeps running through the body.
        if (timeout == null)
            limit.CancelAfter(System.Threading.Timeout.Infinite);
        var response = new HttpClientResponse(answer, limit, timeout == null ? LongestSilence : null);
        // Ambiguous is 300, so a 304 to IfModifiedSince also arrives as an exception.
        if (answer.StatusCode < HttpStatusCode.Ambiguous)
            return response;
        refusal = response;
        throw new WebRequestException($"The remote server returned an error: ({(int)answer.StatusCode}) {answer.ReasonPhrase}.",
            NetworkExceptionStatus.ProtocolError, response);
    }

    private HttpRequestMessage Message()
    {
        var message = new HttpRequestMessage(new HttpMethod(Method), requestUri) { Content = Body == null ? null : new ByteArrayContent(Body) };
        // RealNetwork picks the connections by this option. ForceIPv4AndHttp (3) contains
        // ForceIPv4 (1) and sets the first value; ForceHttp (2) does not.
        message.Options.Set(Route.Key, new Route(Mode.HasFlag(NetworkMode.ForceIPv4), IsFresh, Proxy));
        // The message refuses headers that describe a body, such as Content-Type; they go to the
        // content, and are dropped when there is no Body.
        foreach (var (name, value) in Headers)
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    /// <summary>By these words the game knows what has happened, and they have their texts for the player.</summary>
    private static string WordsFor(NetworkExceptionStatus status) => status switch
    {
        NetworkExceptionStatus.Timeout => IntegratedNetwork.TIME_OUT_ERROR,
        NetworkExceptionStatus.RequestCanceled => ZOZNetworkError.CANCELED,
        _ => ZOZNetworkError.NO_INTERNET,
    };

    /// <summary>
    /// Anything but an HttpRequestException, such as an IOException, gives null here and ends as
    /// UnknownError.
    /// </summary>
    private static NetworkExceptionStatus StatusOf(Exception error) => (error as HttpRequestException)?.HttpRequestError switch
    {
        HttpRequestError.NameResolutionError => NetworkExceptionStatus.NameResolutionFailure,
        HttpRequestError.ConnectionError => NetworkExceptionStatus.ConnectFailure,
        HttpRequestError.SecureConnectionError => NetworkExceptionStatus.SecureChannelFailure,
        HttpRequestError.ProxyTunnelError => NetworkExceptionStatus.RequestProhibitedByProxy,
        HttpRequestError.ResponseEnded => NetworkExceptionStatus.ConnectionClosed,
        HttpRequestError.InvalidResponse or HttpRequestError.HttpProtocolError => NetworkExceptionStatus.ServerProtocolViolation,
        _ => NetworkExceptionStatus.UnknownError,
    };

    private void End(ObservedWebRequestResult result)
    {
        Action<ObservedWebRequestResult, IWebRequest>? handlers;
        lock (gate)
        {
            if (end != null)
                return;
            // The handlers are taken out under the lock and called after it, so they run once and
            // hold up nobody who subscribes meanwhile.
            end = result;
            (handlers, endHandlers) = (endHandlers, null);
        }
        Tell(handlers, result);
    }

    private void Tell(Action<ObservedWebRequestResult, IWebRequest>? handlers, ObservedWebRequestResult result) =>
        EventHelpers.FireEvent(handlers, [result, this]);
}
