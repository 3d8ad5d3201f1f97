/// <summary>The three booster slots during a game.</summary>
public class BoosterHUD : Component
{
    private const int Slots = 3;

    public GameObject? BoosterHUDGO;
    public PowerUp[] boosterButtons = [];
    public GameObject[] boosterButtonsLayoutGrpObjects = [];

    public static BoosterHUD? Inst { get; protected set; }

    /// <summary>
    /// Evaluated anew at each use, so a slot destroyed in the meantime is left out.
    /// </summary>
    private IEnumerable<PowerUp> Existing => boosterButtons.Where(static slot => slot.Exists());

    /// <summary>
    /// Inst is read when the callback runs, not when it is handed over, so an instance created by
    /// the loading is the one passed on.
    /// </summary>
    public static void LoadAndCall(Action<BoosterHUD> action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<BoosterHUD>(static () => Inst.Exists(), () => action(Inst!), callOnFailure, activityIndicator);

    public void Show()
    {
        if (BoosterHUDGO.Exists() && !BoosterHUDGO.ActiveSelf)
            BoosterHUDGO.SetActive(true);
    }

    public void Hide()
    {
        // An already hidden HUD returns here and leaves the slots' callbacks untouched.
        if (!BoosterHUDGO.Exists() || !BoosterHUDGO.ActiveSelf)
            return;
        BoosterHUDGO.SetActive(false);
        // Drops all listeners of the first three slots; whoever wants counter updates must assign
        // them again after the next Show.
        foreach (var slot in boosterButtons.Take(Slots))
            slot.onPowerUpCounterUpdate = null;
    }

    public void UpdateBoosterCounters()
    {
        foreach (var slot in Existing)
            slot.UpdateBoosterCounter();
    }

    public void UpdateBoosterCountForType(PowerUp.PowerUpType type)
    {
        // Updates every slot of the type, not just the first.
        foreach (var slot in Existing.Where(slot => slot.type == type))
            slot.UpdateBoosterCounter();
    }

    public void ToggleBoosterButtons(bool flag)
    {
        foreach (var slot in Existing)
            slot.boosterButton.OrNull()?.Interactable = flag;
    }

    /// <summary>Whether a slot holds the booster, used or not.</summary>
    public bool IsPowerUpActive(PowerUp.PowerUpType type) => boosterButtons.Any(slot => slot.type == type);

    /// <summary>The time that was bought is running.</summary>
    public void MoreTime_SetPowerUpPurchasedShow()
    {
        if (Existing.FirstOrDefault(static slot => slot.type == PowerUp.PowerUpType.MoreTime) is not { } slot)
            return;
        slot.SetPowerUpActive(false);
        slot.RunShowCheckButton();
    }

    public void EmulateMoreTimePowerUpClicked()
    {
        try
        {
            // Visibility is checked before each click, so once a click hides the HUD, no further
            // slot is clicked. An exception is logged and ends the loop.
            foreach (var slot in Existing.Where(static slot => slot.type == PowerUp.PowerUpType.MoreTime))
                if (BoosterHUDGO.Exists() && BoosterHUDGO.ActiveSelf)
                    slot.OnClickPowerUpButton(null);
        }
        catch (Exception e)
        {
            HOKU.Error("Exception in BoosterHUD.EmulateMoreTimePowerUpClicked", HOKU.Topic.MISC, e);
        }
    }

    protected override void OnCreated()
    {
        // The first living instance stays registered; a later one does not replace it.
        if (!Inst.Exists())
            Inst = this;
        GameObject.GetComponentInParent<Canvas>(true)?.Root.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        // A second instance that goes away must not clear the registered one.
        if (Inst == this)
            Inst = null;
    }
}
