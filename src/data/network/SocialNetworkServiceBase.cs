/// <summary>The base of feature services that ask the server with retries.</summary>
[NotBuilt]
public abstract partial class SocialNetworkServiceBase(IUpdateMgrService updateMgrService)
{
    public static readonly string SERVER_SIDE_ERROR = "SERVER_SIDE_ERROR";

    protected readonly IUpdateMgrService updateMgrService = updateMgrService;

    public virtual string ServiceName { get; set; } = "";

    protected virtual DateTime? PrepareDebugDateTime(DateTime? overrideTime) => null;
}
