/// <summary>
/// Holds the widgets of one habitat icon and passes its taps on. Init and OnClicked go to a
/// controller made on first use, which answers through the view's setters for name, level,
/// condition and visible group. Widgets that aren't set are skipped. When the component is
/// destroyed, the controller is disposed along with it.
/// </summary>
public interface IAnimalSanctuaryMapIconView
{
    string HabitatType { get; }

    void Init(IAnimalSanctuaryHabitatModel? habitat);

    void SetHabitatName(string name);

    void ToggleUnlockedButtonInteractable(bool isInteractable);

    void ToggleUnlockedVisibility(bool isVisible);

    void ToggleLockedVisibility(bool isVisible);

    void ToggleComingSoonVisibility(bool isVisible);

    void SetLevelText(string level);

    /// <summary>What the player has to do before it opens.</summary>
    void SetWayToOpen(string way);

    IBadgeNotificationController? GetNotificationBadgeController();
}

/// <summary>One habitat on the sanctuary's map.</summary>
public class AnimalSanctuaryMapIconView : Component, IAnimalSanctuaryMapIconView
{
    /// <summary>
    /// Ties the icon to its habitat: the map controller looks it up among the sanctuary's habitats,
    /// and a tap hands it on. It has to match a key there, or the icon is never inited from the
    /// map.
    /// </summary>
    public string habitatType = "";
    public Image? image;
    public Label? animalName;
    public Label? levelText;
    public Label? wayToOpen;
    public GameObject? unlockedObj;
    public GameObject? lockedObj;
    public GameObject? comingSoonObj;
    public BetterButton? unlockedBtn;

    private AnimalSanctuaryMapIconController? _controller;

    public string HabitatType => habitatType;

    /// <summary>
    /// Make is given the two arguments that belong to this icon; the constructor's other parameters
    /// are services shared with the rest of the game.
    /// </summary>
    private AnimalSanctuaryMapIconController Controller => _controller ??= Services.Make<AnimalSanctuaryMapIconController>(this, NotificationController);

    /// <summary>
    /// One for each icon and kept for its lifetime, because it remembers the type of its habitat.
    /// </summary>
    private IAnimalSanctuaryMapIconNotificationController NotificationController => field ??= Services.Make<AnimalSanctuaryMapIconNotificationController>();

    public void Init(IAnimalSanctuaryHabitatModel? habitat) => Controller.Init(habitat);

    /// <summary>Wired to the habitat's buttons, open or not.</summary>
    public void OnClicked() => Controller.OnClicked(habitatType);

    public void SetHabitatName(string name) => animalName.OrNull()?.Text = name;

    /// <summary>
    /// Changes whether the button reacts, not whether it is seen; visibility goes with unlockedObj.
    /// </summary>
    public void ToggleUnlockedButtonInteractable(bool isInteractable) => unlockedBtn.OrNull()?.Interactable = isInteractable;

    public void ToggleUnlockedVisibility(bool isVisible) => unlockedObj.OrNull()?.SetActive(isVisible);

    public void ToggleLockedVisibility(bool isVisible) => lockedObj.OrNull()?.SetActive(isVisible);

    public void ToggleComingSoonVisibility(bool isVisible) => comingSoonObj.OrNull()?.SetActive(isVisible);

    public void SetLevelText(string level) => levelText.OrNull()?.Text = level;

    public void SetWayToOpen(string way) => wayToOpen.OrNull()?.Text = way;

    /// <summary>
    /// The argument true also finds a badge on an inactive child, which matters as the groups of
    /// the icon are switched on and off. Without a badge view the result is null, which the
    /// notification controller logs as an error.
    /// </summary>
    public IBadgeNotificationController? GetNotificationBadgeController() =>
        GameObject.GetComponentInChildren<BadgeNotificationView>(true)?.InitAndCreateController();

    /// <summary>
    /// Reads the field and not the property, so an icon that was never used doesn't make a
    /// controller just to dispose of it.
    /// </summary>
    protected override void OnDestroyed() => _controller?.Dispose();
}
