public interface IKangarooCardWasteCardsModifier
{
    bool TryDecreaseTopWasteCardsFaceValues();

    bool TryIncreaseTopWasteCardsFaceValues();
}

/// <summary>Moves the ranks of the cards that can be played on, whichever pile they lie on.</summary>
public sealed class KangarooCardWasteCardsModifier(ILorvaneApp lorvaneApp) : IKangarooCardWasteCardsModifier
{
    public bool TryDecreaseTopWasteCardsFaceValues() => Change(static card => card.DecreaseFaceValues(), nameof(TryDecreaseTopWasteCardsFaceValues));

    public bool TryIncreaseTopWasteCardsFaceValues() => Change(static card => card.IncreaseFaceValues(), nameof(TryIncreaseTopWasteCardsFaceValues));

    private bool Change(Func<ICard, bool> step, string caller)
    {
        var cards = lorvaneApp.GetCurrentFaceUpWasteOrHoldCards();
        if (cards.Count == 0)
            HOKU.Error($"KangarooCardWasteCardsModifier {caller} faceUpWasteCards.Count == 0", HOKU.Topic.SOLITAIRE_GAME);
        return cards.Count(card => card != null && card.CardType.IsMatchableNumberedCard() && step(card)) > 0;
    }
}
