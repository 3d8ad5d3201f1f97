[GameService]
public interface IStarRewardsConfig;

[GameService]
public interface IStarRewardsSpecialEventConfig
{
    bool HasEventEndDate();

    DateTime GetEventEndDate();
}
