/// <summary>
/// An empty asset, which doesn't implement the service interface IEventHubFeatureConfig.
/// </summary>
[NotBuilt]
public class EventHubFeatureConfig : DataAsset;
