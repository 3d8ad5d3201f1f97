public partial class PlayfieldDataDB
{
    private const string NUM_GAMES_KEY = "num_games";

    /// <summary>A factor on payouts for players who have won or lost much lately.</summary>
    public float GetDynamicMargin() => GetDynMarginCfg()?.mod ?? 1;

    /// <summary>The band that holds for the player now.</summary>
    public DynamicMarginCfg? GetDynMarginCfg()
    {
        if (!useDynamicMargin || PlayerData.GetPlayerData().GetCoins() < minCoinsForDynamicMargin
            || Services.Of<ILorvaneApp>().GetUnlockedLevel(MAIN_TRACK_ID) < minLevelForDynamicMargin)
            return null;
        var games = FlagInventory.Inst.GetTotalNumEvents(NUM_GAMES_KEY, 0, minGamesDayRangeForDynamicMargin);
        if (games < minGamesForDynamicMargin || games > maxGamesForDynamicMargin && !useInfinityForMaxGamesForDynamicMargin)
            return null;
        var netCoins = FlagInventory.Inst.GetTotalNumEvents(NET_COINS_KEY, 0, netCoinsDayRangeForDynamicMargin);
        return Array.Find(dynamicMarginCfgs, band => band.minNetCoins <= netCoins && (band.useInfinityForMax || netCoins <= band.maxNetCoins));
    }
}
