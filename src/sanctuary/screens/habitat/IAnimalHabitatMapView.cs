/// <summary>The ground of a habitat, with all that stands on it.</summary>
public interface IAnimalHabitatMapView
{
    IAnimalHabitatDecoSlotView? FindDecoSlotById(string? slotId);

    List<IAnimalSlotView> FindAllVacantAnimalSlots();

    List<IAnimalSlotView> FindAllOccupiedAnimalSlots();

    IAnimalSlotView? FindAnimalSlotBySlotId(string? slotId);

    IAnimalSlotView? FindAnimalSlotByAnimalId(string? animalId);

    Transform? FindAnimalSlotTransformByAnimalId(string? animalId);

    List<IAnimalSlotView> FindAllUnlockedAnimalSlots();

    List<IAnimalHabitatDecoSlotView> FindAllUnlockedDecoSlots();

    void HideAllAnimalStatsView();

    void HideAllDecoSelectionView();

    void HideAllFeedConfirmation();

    void AllowRefreshForAnimalSlots(IEnumerable<IAnimalSanctuaryAnimalModel> animalModels);

    void DisallowRefreshForAnimalSlots(IEnumerable<IAnimalSanctuaryAnimalModel> animalModels);

    void AllowRefreshForAllAnimalSlots();

    void DisallowRefreshForAllAnimalSlots();

    void EnableClickableDecos();

    void EnableClickableAnimals();

    void DisableClickableDecos();

    void DisableClickableAnimals();

    void ToggleAllDecoNotificationBadgeVisibility(bool isVisible);

    string HabitatType { get; }

    IReadOnlyList<IAnimalSlotView> AnimalSlots { get; }

    /// <summary>Of all bubbles, only the one of this place stays.</summary>
    void ShowUnlockInfoBubble(string? slotId, string info);
}
