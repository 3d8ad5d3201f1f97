public class LiveOpsResponse
{
    public bool HasUpdate;
    public string? Json;
    public string? Signature;
}
