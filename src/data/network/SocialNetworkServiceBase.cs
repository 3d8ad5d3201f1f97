using System.Collections;

/// <summary>The base of feature services that ask the server with retries.</summary>
public abstract class SocialNetworkServiceBase(IUpdateMgrService updateMgrService)
{
    /// <summary>With a colon and the server's own words it is what callers hear of a refusal.</summary>
    public static readonly string SERVER_SIDE_ERROR = "SERVER_SIDE_ERROR";

    protected readonly IUpdateMgrService updateMgrService = updateMgrService;

    private string serviceName = "";

    /// <summary>Names the service where a failure is logged.</summary>
    public virtual string ServiceName
    {
        get => serviceName;
        set => serviceName = value;
    }

    /// <summary>The time that the server shall take for the present; none is its own.</summary>
    protected virtual DateTime? PrepareDebugDateTime(DateTime? overrideTime) => null;

    /// <summary>What the log files a failure under.</summary>
    protected virtual HOKU.Topic Topic => HOKU.Topic.NONE;

    /// <summary>
    /// Asks with retries. The handler hears once, on the main thread, and also when the run is stopped. What the server refuses comes as a success with
    /// <see cref="SERVER_SIDE_ERROR"/>, and with what it said besides.
    /// </summary>
    /// <param name="source">Names the request in the log.</param>
    protected void Ask<T>(string source, Action<Response, T?>? handler, Func<IEndpointExecutor<T>> request) where T : FeatureReply =>
        updateMgrService.StartSequence(DoAsk(source, handler, request));

    /// <summary>What the handler hears of a reply that never came.</summary>
    protected virtual string NameNetworkError(Exception? exception) => $"Network error: {exception?.Message}";

    /// <summary>Ends once the state has its response. A stopped run leaves the request under way.</summary>
    protected IEnumerator DoExecuteRequest<T>(IEndpointExecutor<T> endpointExecutor, RequestState<T> requestState, DateTime? debugDateTime = null)
    {
        endpointExecutor.Call(reply => Keep(requestState, reply), requestState.retryPolicy, PrepareDebugDateTime(debugDateTime));
        while (requestState.response == null)
            yield return null;
    }

    private IEnumerator DoAsk<T>(string source, Action<Response, T?>? handler, Func<IEndpointExecutor<T>> request) where T : FeatureReply
    {
        var whenStopped = new RunAfterCurrentCoroutine(failure =>
            handler?.Invoke(failure == null ? new Response(Result.CANCEL) : new Response(Result.FAILURE, failure.Message), null));
        yield return whenStopped;
        var state = new RequestState<T>();
        yield return DoExecuteRequest(request(), state);
        var (response, reply) = Judge(source, state.response!);
        handler?.Invoke(response, reply);
        whenStopped.Cancel();
    }

    private (Response Response, T? Reply) Judge<T>(string source, IEndpointResponse<T> response) where T : FeatureReply
    {
        if (!response.Success)
        {
            HOKU.Error(ServiceName + " network error", Topic, source);
            return (new Response(Result.FAILURE, NameNetworkError(response.Exception)), null);
        }
        if (response.response is not { } reply)
        {
            HOKU.Error(ServiceName + " returned a null object or an exception de-serializing response", Topic, source);
            return (new Response(Result.SUCCESS, "null object returned"), null);
        }
        if (string.IsNullOrEmpty(reply.error))
            return (new Response(Result.SUCCESS), reply);
        HOKU.Error(ServiceName + " server returned an error", Topic, source, reply.error);
        return (new Response(Result.SUCCESS, $"{SERVER_SIDE_ERROR}:{reply.error}"), reply);
    }

    private void Keep<T>(RequestState<T> state, IEndpointResponse<T> reply)
    {
        state.response = reply;
        if (!reply.Success)
            HOKU.Error($"{ServiceName} network request failed after {state.retryPolicy.GetMaxRetryCount()} try(ies)", HOKU.Topic.NONE);
    }

    public enum Result
    {
        SUCCESS = 0,
        FAILURE = 1,
        CANCEL = 2,
        INVALID_ACCESS_TOKEN = 3,
    }

    /// <summary>Success means that an answer came; the server agreed only if there is no error either.</summary>
    public sealed record Response(Result networkResult, string error = "");

    /// <summary>One request and, in the end, its response.</summary>
    public class RequestState<T>
    {
        public RetryPolicy retryPolicy = new(3, -1, 1.5f);
        public IEndpointResponse<T>? response;
    }
}

/// <summary>The reply of a feature's server, which says why it refused.</summary>
public class FeatureReply : ZOZMetaDataModel
{
    public string? error;
}
