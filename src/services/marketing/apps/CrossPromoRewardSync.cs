/// <summary>What the player is promised for trying another app, and whether he has had it.</summary>
public sealed class CrossPromoRewardSync : SyncDataPlayerNamespace
{
    private static CrossPromoRewardSync? inst;

    public SyncDictData games = new();

    public static CrossPromoRewardSync Inst => Loaded(ref inst);

    public CrossPromoPlayerData UpdatePromoData(string gameId, int rewardCoins)
    {
        var known = games.TryGetValue(gameId, out var found) ? found as CrossPromoPlayerData : null;
        var promo = known ?? new CrossPromoPlayerData(gameId);
        if (known != null && known.GetReward() == rewardCoins)
            return known;
        promo.SetReward(rewardCoins);
        games[gameId] = promo;
        Flush(null);
        return promo;
    }
}

public sealed class CrossPromoPlayerData : SyncClassBaseData
{
    public SyncPrimitiveData<string> gameId = new();
    public SyncPrimitiveData<int> rewardCoins = new();
    public SyncBoolData rewarded = new();

    public CrossPromoPlayerData()
    {
    }

    public CrossPromoPlayerData(string gameId) => this.gameId.Data = gameId;

    public int GetReward() => rewardCoins.Data;

    public void SetReward(int reward) => rewardCoins.Data = reward;

    public void GiveReward() => rewarded.Enabled = true;

    public bool IsRewarded() => rewarded.Enabled;
}
