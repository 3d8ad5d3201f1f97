public interface IPlayfieldData
{
    int DefaultEntryCost { get; }

    int DefaultSecondsGivenForTimeStar { get; }

    int BaselineStockCardCount { get; }

    int StockCardCount { get; }

    int PosMechStockMinus { get; }

    ScoringTable? ScoringTable { get; }

    float MoreStocksBaseMultiOfLevelCost();

    float MoreStocksAddMultiOfLevelCost();
}
