/// <summary>The backend's signed time.</summary>
[NotBuilt]
public class currenttime : Endpoint
{
    public override string? Url => null;

    /// <summary>With 0, the request carries the device's own time.</summary>
    public IEndpointExecutor<string> Get(long timestamp) => throw new NotSupportedException("The backend's client is not built yet");
}
