/// <summary>What follows from a level's own values, the player's benefits and the server's tuning.</summary>
public partial class PlayfieldData
{
    /// <summary>
    /// A level's number on its track counts from 1, so 0 here means that the place has not been
    /// looked up yet. The track id cannot serve as that mark, because 0 is the id of the main
    /// track.
    /// </summary>
    private short cachedLevelNum;
    private short cachedTrackId;
    private byte cachedIslandId;

    public int LevelNum
    {
        get
        {
            FindPlace();
            return cachedLevelNum;
        }
        set
        {
            // The lookup has to come before the write. A number written first would make FindPlace
            // take the place as known, and the track id would stay at 0 without having been looked
            // up.
            FindPlace();
            cachedLevelNum = (short)value;
        }
    }

    public int TrackId
    {
        get
        {
            FindPlace();
            return cachedTrackId;
        }
        set
        {
            // Without this lookup, the next read of either value could still run it and overwrite
            // the track id assigned here.
            FindPlace();
            cachedTrackId = (short)value;
        }
    }

    public int IslandId
    {
        // 0 means not looked up yet. Without an island manager or a matching island the answer is
        // 1, which is then kept like any other. Setting a new track or level number does not clear
        // it, but assigning 0 makes the next read look again.
        get => cachedIslandId != 0 ? cachedIslandId
            : cachedIslandId = (byte)(IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(TrackId, LevelNum, true)?.islandID ?? 1);
        set => cachedIslandId = (byte)value;
    }

    public int DefaultEntryCost => entryCost;

    public int DefaultSecondsGivenForTimeStar => timeStarRequirement;

    public int BaselineStockCardCount
    {
        get => stockCardCount;
        set => stockCardCount = value;
    }

    /// <summary>
    /// A tuned count wins over the level's own one. BaselineStockCardCount reads and writes only
    /// the own one, so what is set there may not show here.
    /// </summary>
    public int StockCardCount => TunedStockCardCount() ?? stockCardCount;

    public int PosMechStockMinus => posMechStockMinus;

    /// <summary>The moku cards that the stock gets, in the order in which they find their places. Only benefits give golden ones.</summary>
    public IReadOnlyList<(Card.CardType Type, int Least, int Most, int Chance)> StockMokus =>
    [
        (Card.CardType.MokuVolcano, mokuVolcanoMin, mokuVolcanoMax, mokuVolcanoChance),
        (Card.CardType.MokuRed, mokuRedMin, mokuRedMax, mokuRedChance),
        (Card.CardType.MokuBlack, mokuBlackMin, mokuBlackMax, mokuBlackChance),
        (Card.CardType.MokuGolden, 0, 0, 0),
        (Card.CardType.MokuBlossom, mokuBlossomMin, mokuBlossomMax, mokuBlossomChance),
        (Card.CardType.MokuWild, mokuWildMin, mokuWildMax, mokuWildChance),
    ];

    public ScoringTable? ScoringTable => scoringTable.Exists() ? scoringTable : LorvaneGlobals.Inst.OrNull()?.scoringTable;

    public float MoreStocksBaseMultiOfLevelCost() => moreStocksBaseMultiOfLevelCost;

    public float MoreStocksAddMultiOfLevelCost() => moreStocksAddMultiOfLevelCost;

    /// <summary>Decimal, so that a factor of 0.1 is a tenth and a half coin goes to the even side.</summary>
    public long GetEntryCost(bool applyBenefit)
    {
        // The base cost, the benefit and the level's multiplier are multiplied first and rounded
        // once at the end. A cost of 25 with a benefit of 0.1 and a multiplier of 1 gives 2.5 and
        // so 2, while 35 gives 3.5 and so 4.
        decimal cost = Locator.Inst.GetRequiredService<IPlayfieldBaseEntryCost>().GetCost(this);
        if (applyBenefit && BenefitManager.Inst.TryGetTotalBenefit(BenefitType.MULT_ENTRY_COST, out var benefit, useCache: false))
            cost *= (decimal)benefit.percVal;
        return (long)Math.Round(cost * (decimal)entryCostMultiplier);
    }

    /// <summary>
    /// The benefit is added as a count, not multiplied: the default of 75 with a countVal of 10
    /// gives 85.
    /// </summary>
    public int GetTimeStarReq(bool applyBenefit) =>
        applyBenefit && BenefitManager.Inst.TryGetTotalBenefit(BenefitType.ADD_GAME_TIMER, out var benefit, useCache: true)
            ? timeStarRequirement + benefit.countVal
            : timeStarRequirement;

    /// <summary>The price of something that gets dearer with each use in a game.</summary>
    public static long GetRepeatableCost(long entryCost, float baseMultiplierForAction, float addMultiplierForAction, int currentActionCount) =>
        (long)(entryCost * ((decimal)baseMultiplierForAction + (decimal)addMultiplierForAction * currentActionCount));

    /// <summary>
    /// A level number of 0 leaves the place marked as unknown, so the next read looks it up again.
    /// </summary>
    public void SetCachedTrackIdAndLevelNum(int trackId, int levelNum) => (cachedTrackId, cachedLevelNum) = ((short)trackId, (short)levelNum);

    private void FindPlace()
    {
        if (cachedLevelNum != 0)
            return;
        // This lookup may build the database's level cache, which already writes a place into this
        // level. The result is then stored once more.
        var levelNum = PlayfieldDataDB.FindPlace(this, out var trackId);
        SetCachedTrackIdAndLevelNum(trackId, levelNum);
    }

    /// <summary>The tuning is that of the level being played, whichever level asks.</summary>
    private static int? TunedStockCardCount()
    {
        // A failure in the tuning must not break reading the stock count. It is logged, and null
        // makes StockCardCount use the level's own number.
        try
        {
            if (Locator.Inst.GetService<ILevelAutoTunerFeatureConfig>()?.IsLevelAutoTunerFeatureActive() != true
                || Locator.Inst.GetService<ILorvaneApp>() is not { } app || Locator.Inst.GetService<ILevelAutoTunerLocalCache>() is not { } cache)
                return null;
            var current = app.GetCurrentTrackAndLevel();
            return cache.HasCachedLevelConfig(current.trackId, current.level)
                ? cache.FindCachedLevelConfig(current.trackId, current.level)?.numStockCards
                : null;
        }
        catch (Exception e)
        {
            HOKU.Error("Exception in PlayfieldData::StockCardCount using LevelAutoTunerLocalCache to adjust stock card count, count was not adjusted",
                HOKU.Topic.PLAYFIELD_DATA, e);
            return null;
        }
    }
}
