/// <summary>Leads to the next tribute, and tells how many there are.</summary>
public class ClubPerkTributeButtonController : Component
{
    public const string CONTEXT_PERK_MAIN = "PerkMain", CONTEXT_RESULTS = "Results";

    /// <summary>
    /// Counted down in OnStep, so spawns, volcano changes and tributes taken elsewhere reach the
    /// badge without an event.
    /// </summary>
    private const float SecondsBetweenLooks = 1;

    public string context = "";
    public GameObject? badgeGO;
    public Label? badgeTextUI;
    public BetterButton? btn;

    private float secondsToLook;

    public void RefreshButtonState()
    {
        // Asking for the next location may itself spawn tributes that are due, so the count below
        // has to be read after it.
        var hasTributes = ClubPerkTributeManager.Inst.NextTributeLocation != null;
        badgeGO!.SetActive(hasTributes);
        if (hasTributes)
            badgeTextUI!.Text = $"{ClubPerkTributeManager.Inst.AvailableTributeCount}";
    }

    public void SetClickable(bool clickable) => btn!.Interactable = clickable;

    public CoroutineHandle? OnClicked()
    {
        // Without club points the click leads nowhere and returns null, and the intro lesson stays
        // unfinished.
        if (!Services.Of<ISolitaireFeatureAvailability>().AreClubPointsAvailable())
            return null;
        // Who finds the way needs no lesson about it.
        Services.Of<ILorvaneFtueController>().FinishCategory("TRIBUTE_INTRO");
        // Only the results context is told apart; any other text, the empty default included, goes
        // to the island UI.
        return context == CONTEXT_RESULTS ? LorvaneResults.Inst.OrNull()?.OnFindTributeButtonClick() : ClubPerkIslandUIController.Inst?.OnTributeButtonClicked();
    }

    protected override void OnEnabled() => RefreshButtonState();

    protected override void OnStep()
    {
        secondsToLook -= Clock.Delta;
        if (secondsToLook > 0)
            return;
        secondsToLook = SecondsBetweenLooks;
        RefreshButtonState();
    }
}
