/// <summary>What lies behind the pre-game screen, a different one for each kind of game.</summary>
public sealed class PreGameBackgroundView : MonobehaviorView, IPreGameBackgroundView
{
    public Transform backgroundParent = null!;

    private readonly Dictionary<IBackgroundIdentifier, GameObject> backgroundPrefabs = [];
    private IPreGameBackgroundController? controller;

    public void SetBackground()
    {
        DeactivateAllBackgrounds();
        TryToActivateBackground();
    }

    public void DeactivateAllBackgrounds()
    {
        foreach (var background in backgroundPrefabs.Values)
            background.SetActive(false);
    }

    /// <summary>One that still has to come appears when it is there.</summary>
    public void TryToActivateBackground()
    {
        if (controller == null)
            return;
        if (backgroundPrefabs.TryGetValue(controller.GetBackgroundIdentifierToApply(), out var background) && background.Exists())
            background.SetActive(true);
        else
            controller.DetectAndPreloadBackground(InstantiateBackground, true);
    }

    protected override void RegisterController()
    {
        controller = Locator.Inst.GetRequiredService<IPreGameBackgroundController>();
        controller.RegisterView(this);
        // The screen that wakes it has asked already.
        SetBackground();
    }

    private void InstantiateBackground(IBackgroundIdentifier identifier, GameObject template)
    {
        // It may come when the screen is gone, or stands for another game.
        if (!this.Exists()
            || !identifier.Equals(controller!.GetBackgroundIdentifierToApply()) && backgroundPrefabs.Values.Any(static other => other.ActiveSelf))
            return;
        DeactivateAllBackgrounds();
        if (!backgroundPrefabs.TryGetValue(identifier, out var background) || !background.Exists())
            backgroundPrefabs[identifier] = background = Instantiate(template, backgroundParent);
        background.SetActive(true);
    }
}
