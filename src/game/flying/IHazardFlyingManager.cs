public interface IHazardFlyingManager
{
    bool AreThereActiveFlyingCards { get; }

    void CardWasMatched(Card card);

    /// <summary>Each active flying card flies to the place of the one before it, the first to that of the cleared card.</summary>
    void MoveFlyingCards(ICardSnapshot snapshot);
}

public interface IHazardFlyingManagerContractOnlyForFlyingCard
{
    bool IsFeatureEnabled { get; }

    void AddFlyingCard(IHazardFlyingCardView flyingCard);

    void RemoveFlyingCard(IHazardFlyingCardView flyingCard);
}
