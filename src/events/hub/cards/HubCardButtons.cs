/// <summary>Lets one template of buttons serve the cards of all kinds.</summary>
public class HubCardButtons : Component
{
    private HubOptInCardView Card => GetComponent<HubOptInCardView>()!;

    public void Go() => Card.OnGoClicked();

    public void Collect() => Card.OnCollectClicked();

    public void Dismiss() => Card.OnDismissClicked();

    /// <summary>Over the table of a running game a boat only tells how far its event is.</summary>
    protected override void OnFirstStep()
    {
        if (InfoBubbleUIController.IsShowingBoat)
            Card.SetButtonGroupActive(false);
    }
}
