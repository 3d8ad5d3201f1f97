/// <summary>Hazards, moku shows and the boomerang.</summary>
[NotBuilt("hazards")]
public partial class Lorvane
{
    public void ToggleBoomerangCardOverlayOnCurrentActiveCard(bool show)
    {
        // Only hiding has an effect. The check lets it be called again, or with no overlay there.
        if (!show && boomOverlayInstance.Exists())
            Destroy(boomOverlayInstance);
    }

    /// <summary>
    /// This overload takes no callback, so nothing is carried on from it.
    /// </summary>
    public void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController)
    {
    }

    /// <summary>
    /// The callback runs before this returns, so the caller must be ready for it when calling. It
    /// is invoked without a null check and has to be given.
    /// </summary>
    public void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController,
        Action afterBoomerangHitsVictomCard) => afterBoomerangHitsVictomCard();

    public void StartBoomerangSequence(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action afterBoomerangHitsVictomCard) => afterBoomerangHitsVictomCard();

    /// <summary>
    /// Whatever the name suggests, the callback runs at once, inside the call.
    /// </summary>
    public void StartBoomerangSequence_DelayedContinueCallback(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action delayedContinueCallback) => delayedContinueCallback();

    public void StartBoomerangSequence_DelayedContinueCallback(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action delayedContinueCallback) => delayedContinueCallback();

    /// <summary>
    /// The order is fixed: the hit comes first and the continuation second, both before this
    /// returns. If the first throws, the second is not reached.
    /// </summary>
    public void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController,
        Action afterBoomerangHitsVictomCard, Action delayedContinueCallback)
    {
        afterBoomerangHitsVictomCard();
        delayedContinueCallback();
    }

    /// <summary>
    /// Keeps the same order as the overload for Card, and both callbacks are required here too.
    /// </summary>
    public void StartBoomerangSequence(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action afterBoomerangHitsVictomCard, Action delayedContinueCallback)
    {
        afterBoomerangHitsVictomCard();
        delayedContinueCallback();
    }
}
