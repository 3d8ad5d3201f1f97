/// <summary>
/// Tells EventLevelService whether levels are marked for a hunt at all.
/// </summary>
public interface IEventLevelConfig
{
    bool IsFeatureEnabled();
}
