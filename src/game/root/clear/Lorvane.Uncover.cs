using static Card;

/// <summary>What turns up when a card leaves the table.</summary>
public partial class Lorvane
{
    public void FlipOpenCoveredCards(Card card) => FlipOpenCoveredCardsStateMachineService.Inst.FlipOpenCoveredCards(card, UncoverCards);

    public void FlipOpenCoveredCards(IInGameCard card) => FlipOpenCoveredCards((Card)card);

    private void UncoverCards(Card card, bool wasCleared)
    {
        CheckIfActiveBoostersWillClearMultipleCards(card.cardsCoveredByThisCard);
        foreach (var covered in card.cardsCoveredByThisCard.ToArray())
        {
            // A card that has lain open since earlier must not turn up again.
            if (covered.cardsCoveringThisCard.Remove(card) && covered.cardsCoveringThisCard.Count == 0)
                Uncover(covered, card);
        }
        if (wasCleared)
            Services.Of<IHiddenRewardManager>().CardCleared(card);
    }

    private void Uncover(Card covered, Card leaving)
    {
        if (covered.cardType == CardType.MiniMoku)
        {
            HideUndoAndClearUndoCollection();
            covered.FlipToFaceUpMiniMokuCard(miniMokuCountDownTimerInSeconds, isGamePausedFn);
        }
        else
            covered.FlipToFaceUp("Lorvane.FlipOpenCoveredCards", leaving.cardType.ToString());

        if (covered.cardType.IsMokuCard() && TryActivateMokuCardOnPlayfield(covered, myLastInteractedWastePileCards ?? coreGame.WastePileCards()))
            return;
        FlipOpenHazardCard(covered, true, true);
        if (!covered.cardType.IsNonInterative())
            coreGame.PlayfieldCards().AddCardToPlayablePlayField(covered);
    }
}
