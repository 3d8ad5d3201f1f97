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

    /// <summary>Ends once the state has its response. A stopped run leaves the request under way.</summary>
    protected IEnumerator DoExecuteRequest<T>(IEndpointExecutor<T> endpointExecutor, RequestState<T> requestState, DateTime? debugDateTime = null)
    {
        endpointExecutor.Call(reply => Keep(requestState, reply), requestState.retryPolicy, PrepareDebugDateTime(debugDateTime));
        while (requestState.response == null)
            yield return null;
    }

    private void Keep<T>(RequestState<T> state, IEndpointResponse<T> reply)
    {
        state.response = reply;
        if (!reply.Success)
            HOKU.Error($"{ServiceName} network request failed after {state.retryPolicy.GetMaxRetryCount()} try(ies)", HOKU.Topic.NONE);
    }

    /// <summary>One request and, in the end, its response.</summary>
    public class RequestState<T>
    {
        public RetryPolicy retryPolicy = new(3, -1, 1.5f);
        public IEndpointResponse<T>? response;
    }
}
