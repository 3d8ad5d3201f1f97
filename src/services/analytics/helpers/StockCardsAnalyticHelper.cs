/*
 * Turns the stock cards of a deal into a short text and keeps it until it is asked for at the end
 * of the game. Storing starts a sequence on the update manager, which counts the cards through
 * ICardAnalyticHelper and fills the field that the getter returns. The text is therefore ready
 * only after that sequence has run.
 */
using System.Collections;

/// <summary>Remembers what the last game dealt into its stock.</summary>
public interface IStockCardsAnalyticHelper
{
    void StoreStockCardsDealtForLaterGameEndAnaltyic(FastList<Card> stockCardsActuallyDealt);

    string LastGamesStockCardsDealtDefferedAnalticData();
}

public sealed class StockCardsAnalyticHelper(IUpdateMgrService updateMgrService, ICardAnalyticHelper cardAnalyticHelper) : IStockCardsAnalyticHelper
{
    private string lastGamesStockCardsDealtDefferedAnalticData = "";

    /// <summary>The cards are counted a frame later, when the deal is over its busiest moment.</summary>
    public void StoreStockCardsDealtForLaterGameEndAnaltyic(FastList<Card> stockCardsActuallyDealt)
    {
        // Reset at once, so that a read before the sequence has finished does not return the
        // counts of the previous game.
        lastGamesStockCardsDealtDefferedAnalticData = "";
        updateMgrService.StartSequence(DoStoreStockCardsDealtForLaterGameEndAnaltyic(stockCardsActuallyDealt));
    }

    public string LastGamesStockCardsDealtDefferedAnalticData() => lastGamesStockCardsDealtDefferedAnalticData;

    private IEnumerator DoStoreStockCardsDealtForLaterGameEndAnaltyic(FastList<Card> cards)
    {
        // The list is read only after this pause, so it must still hold the dealt cards by then.
        yield return null;
        var counts = cardAnalyticHelper.CardCountsByType(cards);
        // No counts are reported as an error, but the method goes on and stores the empty result.
        if (counts.Count == 0)
            HOKU.Error($"{nameof(StockCardsAnalyticHelper)}.{nameof(DoStoreStockCardsDealtForLaterGameEndAnaltyic)} - No stock cards dealt collection",
                HOKU.Topic.MISC);
        // Counts of 2 for type A and 3 for type B give "A:2,B:3".
        lastGamesStockCardsDealtDefferedAnalticData = string.Join(",", counts.Select(static one => $"{one.Key}:{one.Value}"));
    }
}
