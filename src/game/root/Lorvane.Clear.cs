/// <summary>Whether a card can be cleared, and clearing it onto a waste pile.</summary>
[NotBuilt("clearing cards")]
public partial class Lorvane
{
    /// <summary>
    /// Answers false whatever the card and flags, so GetNumMatchablePFCards, which asks this for
    /// each playable card, comes to 0.
    /// </summary>
    public bool CheckCardClearable(Card card, bool doClear, bool powerUpClear, bool skipAminDelays) => false;

    public bool CheckCardClearableHelper(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile,
        bool doClear, bool powerUpClear, bool skipAminDelays) => false;

    public void ClearCardFromPFToWastePile(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition)
    {
    }

    public void ClearCardFromPFToWastePile(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition)
    {
    }

    public void RemoveCardFromMyPlayField(Card card)
    {
    }

    public void RemoveCardFromMyPlayField(IInGameCard card)
    {
    }

    public void RemoveMiniMokuCardsFromCollections(Card card)
    {
    }

    public void FlipOpenCoveredCards(Card card)
    {
    }

    public void FlipOpenCoveredCards(IInGameCard card)
    {
    }

    public bool IsThereSharkInPlayfield() => false;

    public bool IsThereSharkBaitInPlayfield() => false;

    public bool IsWildCardAtTopOfWaste() => false;

    public bool DoesTopWasteCardMatchType(Card.CardType cardType) => false;

    public void CheckPendingWildCard(bool powerUpClear)
    {
    }

    /// <summary>
    /// A constant answer. The camera and guide code compare ActiveGameType themselves instead of
    /// asking here.
    /// </summary>
    public bool IsActiveGameTypeVidoruvurev() => false;

    /// <summary>
    /// The table may be null, so callers have to be ready to score without one.
    /// </summary>
    public ScoringTable? GetScoringTable() => null;

    public void SetSpecialLastCardCleared(IInGameCard card)
    {
    }

    /// <summary>
    /// Returns without calling calculateAndAwardStreakBonus, so nothing that follows may depend on
    /// that callback having run.
    /// </summary>
    public void ProcessBombInteractionCallback(Card card, Action calculateAndAwardStreakBonus, bool isForBoomerang)
    {
    }

    public void ProcessBombInteractionCallback(IInGameCard card, Action calculateAndAwardStreakBonus, bool isForBoomerang)
    {
    }

    public void ProcessBombInteractionCallbackDelayed(Card card)
    {
    }

    /// <summary>
    /// The continuation runs inside this call, before it returns, so a caller must have its own
    /// state in order beforehand. A null onContinue is allowed and does nothing.
    /// </summary>
    public void GetRidOfWastePileCard(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile, Card? towardVictimCard,
        Card.PlayDropTopWasteAnimResults playDropTopWasteAnimResults, Action? onContinue) => onContinue?.Invoke();

    /// <summary>
    /// Keeps the same contract as the overload for Card: onContinue runs at once and may be null.
    /// </summary>
    public void GetRidOfWastePileCard(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile, IInGameCard? towardVictimCard,
        Card.PlayDropTopWasteAnimResults playDropTopWasteAnimResults, Action? onContinue) => onContinue?.Invoke();
}
