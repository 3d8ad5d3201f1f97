/// <summary>
/// Looks up a prize match game by its id and tells its largest coin prize, without exposing the
/// config asset. An unknown id or an unloaded config gives an error and an empty config instead of
/// null, whose largest coin prize is 0.
/// </summary>
public interface IPrizeMatchRewardInfoConfig
{
    int GetMaxCoinValue();
}

public interface IPrizeMatchConfig
{
    IPrizeMatchRewardInfoConfig GetConfig(string id);
}

public sealed class PrizeMatchConfigWrapper : LiveOpsScriptableObjectConfigWrapper<PrizeMatchConfigDB>, IPrizeMatchConfig
{
    protected override PrizeMatchConfigDB? GlobalConfigObject => PrizeMatchConfigDB.Inst;

    public IPrizeMatchRewardInfoConfig GetConfig(string id)
    {
        if (IsLoaded(true) && Array.Find(GlobalConfigObject!.prizeMatchConfigs, game => game.prizeMatchId == id) is { } found)
            return found;
        HOKU.Error("Could not find prize match config with id = {info1}", HOKU.Topic.PRIZE_MATCH, id);
        return new PrizeMatchRewardInfoConfig();
    }
}
