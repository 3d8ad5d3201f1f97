public static class ICardExtensions
{
    /// <summary>Whether the card covers no other.</summary>
    public static bool IsBottomCard(this ICard card) => card.CardsCoveredByThisCard.Count == 0;

    /// <summary>What the card lies on itself, without cards that it only covers through another.</summary>
    public static IEnumerable<ICard> CardsDirectlyBelow(this ICard card) => card.CardsCoveredByThisCard
        .Where(covered => !card.CardsCoveredByThisCard.Any(between => covered.CardsCoveringThisCard.Contains(between)));

    /// <summary>By the highest rank, then by suit.</summary>
    public static int CompareByRank(this ICard card, ICard? other)
    {
        if (other is null)
            return 1;
        var byRank = card.GetMaxFaceValue().CompareTo(other.GetMaxFaceValue());
        return byRank != 0 ? byRank : card.GetMaxColorOrderSuit().CompareTo(other.GetMaxColorOrderSuit());
    }

    public static Card.ColorType GetCardColorType(this ICard card) => card.Suit switch
    {
        Card.Suit.Spade or Card.Suit.Club => Card.ColorType.Black,
        Card.Suit.Heart or Card.Suit.Diamond => Card.ColorType.Red,
        _ => Card.ColorType.None,
    };

    public static bool SuitsMatch(this ICard card, Card.Suit[] suits)
    {
        foreach (var suit in suits)
            if (card.SuitsMatch(suit))
                return true;
        return false;
    }

    public static bool FaceValuesMatch(this ICard card, Card.FaceValue[] faceValues)
    {
        foreach (var faceValue in faceValues)
            if (card.FaceValuesMatch(faceValue))
                return true;
        return false;
    }

    public static int SuitCount(this ICard card, Card.Suit suit) => card.Suits().Count(one => one == suit);

    public static int FaceValueCount(this ICard card, Card.FaceValue faceValue) => card.FaceValues().Count(one => one == faceValue);
}
