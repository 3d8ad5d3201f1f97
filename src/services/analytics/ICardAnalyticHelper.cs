/// <summary>Counts the cards of a game for its events.</summary>
[GameService]
public interface ICardAnalyticHelper
{
    Dictionary<string, int> CardCountsByTypeDetailed(List<Card> cards);

    Dictionary<string, int> CardCountsByType(FastList<Card> cards);

    string CardCountsByHazardsSeen(List<Card> myClearedCards, FastList<Card> cardsVisible, Dictionary<string,
        Card.CardType> hazardsDealt);
}
