/// <inheritdoc cref="IAnimalHabitatMapView"/>
public class AnimalHabitatMapView : Component, IAnimalHabitatMapView
{
    public AnimalZoneView[] zones = [];
    public AnimalHabitatDecoSlotView[] decoSlots = [];
    /// <summary>
    /// The order matters: searches return the first match, and the lists of free or occupied slots
    /// follow it.
    /// </summary>
    public AnimalSlotView[] animalSlots = [];
    public AnimalSlotUnlockInfoView[] animalSlotUnlocks = [];

    /// <summary>
    /// Null until OnCreated has run. Nearly all members pass straight through to it, so none of
    /// those may be called earlier.
    /// </summary>
    private AnimalHabitatMapController _controller = null!;

    public string HabitatType { get; private set; } = "";

    /// <summary>
    /// All slots, locked ones included. Use FindAllUnlockedAnimalSlots for those that the habitat's
    /// level has opened.
    /// </summary>
    public IReadOnlyList<IAnimalSlotView> AnimalSlots => animalSlots;

    public void Init(string habitatType)
    {
        // Set before the controller looks for the habitat, so it holds the requested type even
        // when no model is found for it.
        HabitatType = habitatType;
        // The controller keeps these same arrays rather than copies, so an element replaced later
        // is seen by its searches.
        _controller.Init(habitatType, animalSlots, decoSlots, zones, animalSlotUnlocks);
    }

    public IAnimalHabitatDecoSlotView? FindDecoSlotById(string? slotId) => _controller.FindDecoSlotById(slotId);

    /// <summary>
    /// Built afresh at each call. A list kept by the caller doesn't follow when an animal moves in
    /// or leaves.
    /// </summary>
    public List<IAnimalSlotView> FindAllVacantAnimalSlots() => _controller.FindAllVacantAnimalSlots();

    public List<IAnimalSlotView> FindAllOccupiedAnimalSlots() => _controller.FindAllOccupiedAnimalSlots();

    public IAnimalSlotView? FindAnimalSlotBySlotId(string? slotId) => _controller.FindAnimalSlotBySlotId(slotId);

    public IAnimalSlotView? FindAnimalSlotByAnimalId(string? animalId) => _controller.FindAnimalSlotByAnimalId(animalId);

    /// <summary>
    /// Null when no slot holds the animal, so a caller that wants to scroll there has to check
    /// first.
    /// </summary>
    public Transform? FindAnimalSlotTransformByAnimalId(string? animalId) => FindAnimalSlotByAnimalId(animalId)?.transform;

    public List<IAnimalSlotView> FindAllUnlockedAnimalSlots() => _controller.FindAllUnlockedAnimalSlots();

    public List<IAnimalHabitatDecoSlotView> FindAllUnlockedDecoSlots() => _controller.FindAllUnlockedDecoSlots();

    public void HideAllAnimalStatsView() => _controller.HideAllAnimalStatsView();

    public void HideAllDecoSelectionView() => _controller.HideAllDecoSelectionView();

    public void HideAllFeedConfirmation() => _controller.HideAllFeedConfirmation();

    public void AllowRefreshForAnimalSlots(IEnumerable<IAnimalSanctuaryAnimalModel> animalModels) => _controller.AllowRefreshForAnimalSlots(animalModels);

    public void DisallowRefreshForAnimalSlots(IEnumerable<IAnimalSanctuaryAnimalModel> animalModels) =>
        _controller.DisallowRefreshForAnimalSlots(animalModels);

    public void AllowRefreshForAllAnimalSlots() => _controller.AllowRefreshForAllAnimalSlots();

    public void DisallowRefreshForAllAnimalSlots() => _controller.DisallowRefreshForAllAnimalSlots();

    public void EnableClickableDecos() => _controller.EnableClickableDecos();

    public void EnableClickableAnimals() => _controller.EnableClickableAnimals();

    public void DisableClickableDecos() => _controller.DisableClickableDecos();

    public void DisableClickableAnimals() => _controller.DisableClickableAnimals();

    public void ToggleAllDecoNotificationBadgeVisibility(bool isVisible) => _controller.ToggleAllDecoNotificationBadgeVisibility(isVisible);

    public void ShowUnlockInfoBubble(string? slotId, string info) => _controller.ShowUnlockInfoBubble(slotId, info);

    /// <summary>
    /// Has to happen before Init, which uses the controller at once. AnimalHabitatView therefore
    /// switches its panel on before it instantiates the map.
    /// </summary>
    protected override void OnCreated() =>
        _controller = Services.Make<AnimalHabitatMapController>();
}
