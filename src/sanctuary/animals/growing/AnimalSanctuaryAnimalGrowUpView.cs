/// <summary>
/// Shows an animal's growth and leaves the timing to a controller. Init starts the controller,
/// which calls back through the interface to set the rarity, place both animals at their locators,
/// play the animations and finally destroy the view. Destruction in turn clears the controller.
/// </summary>
public interface IAnimalSanctuaryAnimalGrowUpView
{
    void SetRarity(string text);

    void CreateAnimalPrefab(IAnimalSanctuaryAnimalModel model, AnimalView prefab, Transform locator);

    void PlayAnimation(string name);

    void DestroyView();

    void ToggleCloseButtonInteractable(bool on);

    Transform YoungAnimalLocator { get; }

    Transform OldAnimalLocator { get; }
}

/// <summary>The moment in which an animal grows: what it was, and what it has become.</summary>
public class AnimalSanctuaryAnimalGrowUpView : Component, IAnimalSanctuaryAnimalGrowUpView
{
    public Transform youngAnimalLocator = null!;
    public Transform oldAnimalLocator = null!;
    public Animator? animator;
    public Label? rarityText;
    public BetterButton? closeButton;

    /// <summary>
    /// Made on first use and kept, so Init, the close click and the clean-up reach the same
    /// controller.
    /// </summary>
    private IAnimalSanctuaryAnimalGrowUpController Controller => field ??= Services.Make<AnimalSanctuaryAnimalGrowUpController>(this);

    public Transform YoungAnimalLocator => youngAnimalLocator;

    public Transform OldAnimalLocator => oldAnimalLocator;

    public void Init(IAnimalHabitatView habitatView, IAnimalHabitatMapView mapView, IAnimalSanctuaryAnimalModel model, bool feedingViewWasActive,
        Action? onFinish) => Controller.PlayGrowthAnimation(habitatView, mapView, model, feedingViewWasActive, onFinish);

    public void OnClickClose() => Controller.OnClickClose();

    /// <summary>
    /// Without a label the text is silently left out.
    /// </summary>
    public void SetRarity(string text) => rarityText.OrNull()?.Text = text;

    /// <summary>
    /// Puts a new animal under the locator in its idle state; the controller triggers the growing
    /// or reveal state after this returns.
    /// </summary>
    public void CreateAnimalPrefab(IAnimalSanctuaryAnimalModel model, AnimalView prefab, Transform locator) =>
        Instantiate(prefab, locator).Place().InitState(model, AnimalCharacterState.HabitatIdle);

    public void PlayAnimation(string name) => AnimatorHelper.PlayAnimation(animator, name);

    public void DestroyView() => Destroy(GameObject);

    public void ToggleCloseButtonInteractable(bool on) => closeButton.OrNull()?.Interactable = on;

    /// <summary>
    /// Also covers a view that is destroyed before its animation has ended, when a finish may still
    /// be waiting.
    /// </summary>
    protected override void OnDestroyed() => Controller.Clear();
}
