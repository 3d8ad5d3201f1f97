/// <summary>
/// One flag query as a service; the MokuBarConfig asset doesn't implement it.
/// </summary>
[GameService]
public interface IMokuBarConfigWrapper
{
    bool IsFeatureFlagEnabled();
}
