/// <summary>
/// Reads one feature flag; RegisterMissing supplies an answer where no builder exists.
/// </summary>
[GameService]
public interface IDadideZevuzConfigWrapper
{
    bool IsFeatureFlagEnabled();
}
