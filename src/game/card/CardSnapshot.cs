/// <summary>The place of a card and what it covered, as it was.</summary>
public interface ICardSnapshot
{
    Card Card { get; }

    Vector3 LocalPosition { get; }

    Quaternion LocalRotation { get; }

    Card[] CardsCoveredByThisCard { get; }
}

public sealed class CardSnapshot(Card card, Vector3 localPosition, Quaternion localRotation, Card[] cardsCoveredByThisCard) : ICardSnapshot
{
    public Card Card { get; } = card;

    public Vector3 LocalPosition { get; } = localPosition;

    public Quaternion LocalRotation { get; } = localRotation;

    public Card[] CardsCoveredByThisCard { get; } = cardsCoveredByThisCard;
}
