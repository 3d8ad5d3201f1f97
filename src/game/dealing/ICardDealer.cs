/// <summary>Decides which card comes next. There is one for each game.</summary>
public interface ICardDealer
{
    CardValue DealStockCard();

    CardValue DealPlayfieldCard();

    CardValue GetRandomCard();

    CardValue GetNextRandomCardFromQueue();

    void ResetTrackingOfRandomCards();

    void ResetDeck();
}

public interface ICardDealerFactory
{
    ICardDealer CreateDealer(ILorvaneGameState game, bool isEndOfWorld, int trackId, int endOfWorldLevelIndex, int currentLevelId,
        LevelStatusData levelStatus);
}
