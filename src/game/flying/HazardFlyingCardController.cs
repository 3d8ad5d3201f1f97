/// <summary>
/// Links one card to its flyers: it shows or hides them through the view and adds the card to the
/// game's manager or removes it. EnableFlyingCardGOs sets the card up and, with the feature on,
/// subscribes to two events. From then on a cleared card stops its display and an undo brings it
/// back. Stopping leaves the subscription in place, which is what lets the undo be heard.
/// </summary>
public interface IHazardFlyingCardController
{
    void EnableFlyingCardGOs(GameObject? overlayObject, bool enable);

    void FlipToFaceDown();

    void PlayFlyingCardHazardDisplay();

    void RegisterForCardEvents();

    void UnregisterForCardEvents();
}

/// <summary>Tells the flyers of one card when to come and go, and the game's manager whether the card takes part.</summary>
public sealed class HazardFlyingCardController(IHazardFlyingCardView_ForController view, IHazardFlyingService hazardFlyingService, ILorvaneApp lorvaneApp)
    : IHazardFlyingCardController
{
    /// <summary>
    /// Guards both directions: subscribing twice would run each handler twice for one card.
    /// </summary>
    private bool isRegisteredForCardEvents;

    /// <summary>Each game has its own.</summary>
    private static IHazardFlyingManagerContractOnlyForFlyingCard Manager => HazardFlyingManager.Inst;

    /// <summary>
    /// The view passed in must implement both interfaces, or this cast throws.
    /// </summary>
    private IHazardFlyingCardView FlyingCard => (IHazardFlyingCardView)view;

    public void EnableFlyingCardGOs(GameObject? overlayObject, bool enable)
    {
        // Without a card nothing changes, the subscription included.
        if (view.Card is not { } card)
            return;
        if (card.frontRenderer.Exists())
            card.frontRenderer.Enabled = enable;
        if (card.backRenderer.Exists())
            card.backRenderer.Transform.Parent?.GameObject.SetActive(enable);
        // A disabled card loses its rank and suit and becomes a Joker of no suit. Enabling it
        // again doesn't bring the old values back.
        if (!enable)
        {
            (card.faceValue, card.suit) = (Card.FaceValue.Joker, Card.Suit.None);
            view.SetFlyingOscillateFxDisabled();
        }
        card.ShowRankAndSuit(enable, !enable);
        card.Init();
        overlayObject.ShowHolders(enable && HazardFlyingManager.IsEnabled);
        if (overlayObject.Exists())
            overlayObject.SetActive(HazardFlyingManager.IsEnabled);
        // Enabling while the feature is off unsubscribes, just as disabling does.
        if (enable && HazardFlyingManager.IsEnabled)
            RegisterForCardEvents();
        else
            UnregisterForCardEvents();
    }

    public void FlipToFaceDown() => StopDisplay(true);

    public void PlayFlyingCardHazardDisplay()
    {
        if (Manager.IsFeatureEnabled)
            ShowDisplay(false);
    }

    public void RegisterForCardEvents()
    {
        if (isRegisteredForCardEvents)
            return;
        isRegisteredForCardEvents = true;
        lorvaneApp.onClearedPlayfieldCard += OnClearedPlayfieldCard;
        hazardFlyingService.SubscribeToUndoPlayFieldCard(OnUndoPlayFieldCard);
    }

    public void UnregisterForCardEvents()
    {
        if (!isRegisteredForCardEvents)
            return;
        isRegisteredForCardEvents = false;
        lorvaneApp.onClearedPlayfieldCard -= OnClearedPlayfieldCard;
        hazardFlyingService.UnsubscribeToUndoPlayFieldCard(OnUndoPlayFieldCard);
    }

    private void OnClearedPlayfieldCard(Card card)
    {
        // The event comes for other cards too, so each controller picks out its own.
        if (card == view.Card)
            StopDisplay(false);
    }

    private void OnUndoPlayFieldCard(Card card)
    {
        if (card == view.Card)
            ShowDisplay(true);
    }

    private void ShowDisplay(bool isFromUndo)
    {
        // A card that was out of sight has left the events.
        RegisterForCardEvents();
        // An undo puts the flyers straight into their idle state and shows rank and suit again; a
        // first showing uses the view's other entrance.
        if (isFromUndo)
        {
            view.Card?.ShowRankAndSuit(true, false);
            view.SetFlyingOscillateFxEnabled();
            view.SetCardFlyersShowIdle(true);
        }
        else
            view.SetCardFlyersShow();
        Manager.AddFlyingCard(FlyingCard);
    }

    private void StopDisplay(bool isFromFlip)
    {
        view.SetFlyingOscillateFxDisabled();
        // A flip hides the idle flyers, while a cleared card takes the view's other way out.
        if (isFromFlip)
            view.SetCardFlyersHideIdle();
        else
            view.SetCardFlyersHide();
        // Cards also turn down after the game, which needs no new manager.
        if (HazardFlyingManager.FlyingHazardActive)
            Manager.RemoveFlyingCard(FlyingCard);
    }
}
