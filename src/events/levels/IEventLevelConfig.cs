[GameService]
public interface IEventLevelConfig
{
    bool IsFeatureEnabled();
}
