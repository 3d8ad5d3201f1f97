/// <summary>
/// Splits what a flying card's view offers by caller: the game rules, the controller that picks the
/// flyers' states, and the handler that forwards animation reports.
/// </summary>
public interface IHazardFlyingCardView : IComparable<IHazardFlyingCardView>
{
    Card? Card { get; }

    /// <summary>Before its latest move.</summary>
    Card[] LastCardsCoveredByThisCard { get; set; }

    void EnableFlyingCardGOs(Card card, bool enable);

    void FlipToFaceDown();

    void PlayFlyingCardHazardDisplay();

    void PlayFlyersSfx();

    void StopFlyersSfx();
}

public interface IHazardFlyingCardView_ForController
{
    Card? Card { get; }

    void SetCardFlyersHide();

    void SetCardFlyersHideIdle();

    void SetCardFlyersShow();

    /// <summary>
    /// With isFromUndo the flyers are put back before the state plays.
    /// </summary>
    void SetCardFlyersShowIdle(bool isFromUndo);

    void SetFlyingOscillateFxDisabled();

    void SetFlyingOscillateFxEnabled();
}

public interface IHazardFlyingCardView_ForAnimCallbackHandler
{
    /// <summary>
    /// Ends the sound that SetCardFlyersHide began.
    /// </summary>
    void OnFlyersStartHiding();

    void OnFlyersShowFinish();

    void OnFlyersHideFinish();
}
