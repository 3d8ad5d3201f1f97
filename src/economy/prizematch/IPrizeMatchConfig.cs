public interface IPrizeMatchRewardConfig
{
    int GetMaxCoinValue();
}

[GameService]
public interface IPrizeMatchConfig
{
    IPrizeMatchRewardConfig? GetConfig(string id);
}
