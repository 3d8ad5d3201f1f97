/// <summary>
/// Exposes the power streak switch as a service, separately from the EventHubFeatureConfig asset.
/// </summary>
[GameService]
public interface IEventHubFeatureConfig
{
    bool IsPowerStreakEventEnabled();
}
