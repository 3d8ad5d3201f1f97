namespace SmartDealer;

public interface IPredeterminedCardDealer
{
    void DetermineCards(IReadOnlyList<ICard> playfieldCards, IReadOnlyList<ICard> stockCards, ICardDealer dealer, bool isForSimulation);

    void CacheOriginallyUnassignedCards(IReadOnlyList<ICard> playfieldCards, IReadOnlyList<ICard> stockCards);

    void ResetCardsToUnassignedValues();
}

/// <summary>
/// Decides the values of a whole board ahead of play. On simulated cards the dealer draws and remembers them; on the real cards, met in
/// the same order, it then repeats them.
/// </summary>
public sealed class PredeterminedCardDealer : IPredeterminedCardDealer
{
    private List<ICard> originallyUnassignedCards = [];

    public void CacheOriginallyUnassignedCards(IReadOnlyList<ICard> playfieldCards, IReadOnlyList<ICard> stockCards) =>
        originallyUnassignedCards = [.. playfieldCards.Concat(stockCards).Where(static card => card.IsUnassigned())];

    public void DetermineCards(IReadOnlyList<ICard> playfieldCards, IReadOnlyList<ICard> stockCards, ICardDealer dealer, bool isForSimulation)
    {
        if (isForSimulation)
            dealer.ResetTrackingOfRandomCards();
        Determine(playfieldCards, dealer);
        Determine(stockCards, dealer);
    }

    public void ResetCardsToUnassignedValues()
    {
        foreach (var card in originallyUnassignedCards)
            card.SetCardValueToUndecided();
    }

    private static void Determine(IReadOnlyList<ICard> cards, ICardDealer dealer)
    {
        for (var i = 0; i < cards.Count; i++)
            if (cards[i].IsUnassigned())
                cards[i].PredetermineCard(dealer);
    }
}
