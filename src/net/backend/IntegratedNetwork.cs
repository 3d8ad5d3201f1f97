[NotBuilt]
public partial class IntegratedNetwork
{
    /// <summary>What callers compare a response's error with.</summary>
    public const string TIME_OUT_ERROR = "408 Request Timeout";
    public const string CANCELLED_FOR_RESTART_ERROR = "Cancelled for Restart";
}
