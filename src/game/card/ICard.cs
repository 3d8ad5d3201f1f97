/// <summary>A card as the rules, the dealers and the simulations see it.</summary>
public interface ICard : IComparable<ICard>
{
    Card.FaceValue FaceValue { get; }

    Card.Suit Suit { get; }

    Card.CardType CardType { get; }

    /// <summary>One rank, or two for a split card. The array belongs to the card, which rewrites it at the next call.</summary>
    Card.FaceValue[] FaceValues();

    Card.Suit[] Suits();

    Card.FaceValue GetMaxFaceValue();

    int GetMaxColorOrderSuit();

    bool DecreaseFaceValues();

    bool IncreaseFaceValues();

    bool SuitsMatch(Card.Suit suit);

    bool FaceValuesMatch(Card.FaceValue faceValue);

    /// <summary>A numbered card that has no value yet.</summary>
    bool IsUnassigned();

    void PredetermineCard(ICardDealer cardDealer);

    void SetCardValueToUndecided();

    IReadOnlyList<ICard> CardsCoveredByThisCard { get; }

    IReadOnlyList<ICard> CardsCoveringThisCard { get; }
}

public interface ILogicalInGameCard : ICard
{
    bool FaceUp { get; }
}
