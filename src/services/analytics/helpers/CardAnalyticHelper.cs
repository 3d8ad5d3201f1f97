/// <summary>Counts the cards of a game for its events.</summary>
public interface ICardAnalyticHelper
{
    Dictionary<string, int> CardCountsByTypeDetailed(List<Card> cards);

    Dictionary<string, int> CardCountsByType(FastList<Card> cards);

    string CardCountsByHazardsSeen(List<Card> myClearedCards, FastList<Card> cardsVisible, Dictionary<string, Card.CardType> hazardsDealt);
}

/// <summary>A card that cannot be read ends a count; what was counted holds.</summary>
public sealed class CardAnalyticHelper : ICardAnalyticHelper
{
    private const string NAME_AND_COUNT_SEPARATOR = ":";
    private const string LIST_SEPARATOR = ", ";

    /// <summary>Each card counts once for its value and once for its suit.</summary>
    public Dictionary<string, int> CardCountsByTypeDetailed(List<Card> cards) =>
        Count(nameof(CardCountsByTypeDetailed), cards.SelectMany(static card => new[] { card.faceValue.ToString(), card.suit.ToString() }));

    public Dictionary<string, int> CardCountsByType(FastList<Card> cards) =>
        Count(nameof(CardCountsByType), cards.Select(static card => card.cardType.ToString()));

    /// <summary>
    /// Gives a text such as "A:2, B:1", sorted by name, or an empty one if no dealt hazard was
    /// seen.
    /// </summary>
    public string CardCountsByHazardsSeen(List<Card> myClearedCards, FastList<Card> cardsVisible, Dictionary<string, Card.CardType> hazardsDealt)
    {
        // Cards are matched by name, and the type counted is the one noted at the deal, not the
        // card's present one. A card that is in both lists counts twice.
        var seen = Count(nameof(CardCountsByHazardsSeen), myClearedCards.Concat(cardsVisible)
            .Where(card => hazardsDealt.ContainsKey(card.Name)).Select(card => hazardsDealt[card.Name].ToString()));
        return string.Join(LIST_SEPARATOR,
            seen.OrderBy(static one => one.Key, StringComparer.CurrentCulture).Select(static one => one.Key + NAME_AND_COUNT_SEPARATOR + one.Value));
    }

    /// <summary>
    /// The names arrive as a lazy sequence, so the cards are read inside the try below. Turning
    /// them into a list before the call would let a failing card throw past it.
    /// </summary>
    private static Dictionary<string, int> Count(string operation, IEnumerable<string> names)
    {
        var counts = new Dictionary<string, int>();
        try
        {
            foreach (var name in names)
                counts[name] = counts.GetValueOrDefault(name) + 1;
        }
        catch (Exception exception)
        {
            HOKU.Error($"{nameof(CardAnalyticHelper)}.{operation}", HOKU.Topic.MISC, exception);
        }
        // After a failure this holds the names counted so far, and the error is only logged, so a
        // caller cannot tell a partial count from a full one.
        return counts;
    }
}
