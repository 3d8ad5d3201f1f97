/// <summary>Remembers what the last game dealt into its stock.</summary>
[GameService]
public interface IStockCardsAnalyticHelper
{
    void StoreStockCardsDealtForLaterGameEndAnaltyic(FastList<Card> stockCardsActuallyDealt);

    string LastGamesStockCardsDealtDefferedAnalticData();
}
