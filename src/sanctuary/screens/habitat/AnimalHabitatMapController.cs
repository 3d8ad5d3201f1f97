/*
 * Decides which zones, decoration slots and animal slots of a habitat are open, and answers
 * searches over them. Init has to come first: it fetches the habitat model, keeps the lists of
 * views and lets UnlockMap switch each view on or off once. Later calls work on those same lists.
 * Searches for unlocked slots ask IAnimalSanctuaryUtils anew each time, and the vacant, occupied
 * and clickable variants build on them, while searches by id look through locked slots too.
 */
using System.Globalization;

public interface IAnimalHabitatMapController
{
    void Init(string habitatType, IReadOnlyList<IAnimalSlotView> animalSlots, IReadOnlyList<IAnimalHabitatDecoSlotView> decoSlots,
        IReadOnlyList<IAnimalZoneView> zones, IReadOnlyList<IAnimalSlotUnlockInfoView> animalSlotUnlocks);

    void AllowRefreshForAnimalSlots(IEnumerable<IAnimalSanctuaryAnimalModel> animalModels);

    void DisallowRefreshForAnimalSlots(IEnumerable<IAnimalSanctuaryAnimalModel> animalModels);

    void AllowRefreshForAllAnimalSlots();

    void DisallowRefreshForAllAnimalSlots();

    IAnimalSlotView? FindAnimalSlotBySlotId(string? slotId);

    IAnimalSlotView? FindAnimalSlotByAnimalId(string? animalId);

    List<IAnimalHabitatDecoSlotView> FindAllUnlockedDecoSlots();

    List<IAnimalSlotView> FindAllVacantAnimalSlots();

    List<IAnimalSlotView> FindAllOccupiedAnimalSlots();

    List<IAnimalSlotView> FindAllUnlockedAnimalSlots();

    IAnimalHabitatDecoSlotView? FindDecoSlotById(string? slotId);

    void HideAllAnimalStatsView();

    void HideAllDecoSelectionView();

    void HideAllFeedConfirmation();

    void EnableClickableDecos();

    void DisableClickableDecos();

    void EnableClickableAnimals();

    void DisableClickableAnimals();

    void ShowUnlockInfoBubble(string? slotId, string info);

    void ToggleAllDecoNotificationBadgeVisibility(bool isVisible);
}

/// <summary>Knows which places the habitat's level has opened, and finds them for everybody else. What opens meanwhile shows at the next visit.</summary>
public sealed class AnimalHabitatMapController(IAnimalSanctuaryManager manager, IAnimalSanctuaryUtils utils, ICustomLogger logger)
    : IAnimalHabitatMapController
{
    /// <summary>
    /// Null before Init and after an Init with an unknown habitat type.
    /// </summary>
    private IAnimalSanctuaryHabitatModel? _habitat;
    private IReadOnlyList<IAnimalSlotView> _animalSlots = [];
    private IReadOnlyList<IAnimalHabitatDecoSlotView> _decoSlots = [];
    private IReadOnlyList<IAnimalZoneView> _zones = [];
    private IReadOnlyList<IAnimalSlotUnlockInfoView> _animalSlotUnlocks = [];

    public void Init(string habitatType, IReadOnlyList<IAnimalSlotView> animalSlots, IReadOnlyList<IAnimalHabitatDecoSlotView> decoSlots,
        IReadOnlyList<IAnimalZoneView> zones, IReadOnlyList<IAnimalSlotUnlockInfoView> animalSlotUnlocks)
    {
        _habitat = manager.GetHabitat(habitatType);
        // An unknown type is logged and ends here, before the lists are taken over, so a fresh
        // controller keeps its empty lists and no view is switched.
        if (_habitat == null)
        {
            logger.ErrorLog("AnimalHabitatMapController.Init() - Could not get habitat model from " + habitatType);
            return;
        }
        (_animalSlots, _decoSlots, _zones, _animalSlotUnlocks) = (animalSlots, decoSlots, zones, animalSlotUnlocks);
        UnlockMap(_habitat);
    }

    public void AllowRefreshForAnimalSlots(IEnumerable<IAnimalSanctuaryAnimalModel> animalModels) => OfAnimals(animalModels, static slot => slot.AllowRefresh());

    public void DisallowRefreshForAnimalSlots(IEnumerable<IAnimalSanctuaryAnimalModel> animalModels) =>
        OfAnimals(animalModels, static slot => slot.DisallowRefresh());

    public void AllowRefreshForAllAnimalSlots() => Each(_animalSlots, static slot => slot.AllowRefresh());

    public void DisallowRefreshForAllAnimalSlots() => Each(_animalSlots, static slot => slot.DisallowRefresh());

    /// <summary>
    /// Locked slots are searched as well. The first match wins, and an unknown id gives null.
    /// </summary>
    public IAnimalSlotView? FindAnimalSlotBySlotId(string? slotId) => _animalSlots.FirstOrDefault(slot => slot.SlotId == slotId);

    /// <summary>
    /// IsEmpty is asked before AnimalId, so a slot without an animal can't match, whatever id it
    /// reports.
    /// </summary>
    public IAnimalSlotView? FindAnimalSlotByAnimalId(string? animalId) => _animalSlots.FirstOrDefault(slot => !slot.IsEmpty() && slot.AnimalId == animalId);

    /// <summary>
    /// Keeps the order of the map's own list, not that of the ids. The result is a new list, which
    /// a caller may change without touching the map.
    /// </summary>
    public List<IAnimalHabitatDecoSlotView> FindAllUnlockedDecoSlots() =>
        utils.GetUnlockedDecoSlotIds(_habitat) is var open ? [.. _decoSlots.Where(slot => open.Contains(slot.SlotId))] : [];

    /// <summary>
    /// Locked slots don't count as vacant, because the search starts from the unlocked ones.
    /// </summary>
    public List<IAnimalSlotView> FindAllVacantAnimalSlots() => [.. FindAllUnlockedAnimalSlots().Where(static slot => slot.IsEmpty())];

    public List<IAnimalSlotView> FindAllOccupiedAnimalSlots() => [.. FindAllUnlockedAnimalSlots().Where(static slot => !slot.IsEmpty())];

    public List<IAnimalSlotView> FindAllUnlockedAnimalSlots() =>
        utils.GetUnlockedAnimalSlotIds(_habitat) is var open ? [.. _animalSlots.Where(slot => open.Contains(slot.SlotId))] : [];

    public IAnimalHabitatDecoSlotView? FindDecoSlotById(string? slotId) => _decoSlots.FirstOrDefault(slot => slot.SlotId == slotId);

    public void HideAllAnimalStatsView() => Each(_animalSlots, static slot => slot.HideAnimalInfo());

    public void HideAllDecoSelectionView() => Each(_decoSlots, static slot => slot.DismissDecoSelectionView());

    public void HideAllFeedConfirmation() => Each(_animalSlots, static slot => slot.HideFeedConfirmation());

    public void EnableClickableDecos() => Each(FindAllUnlockedDecoSlots(), static slot => slot.AllowButtonClick());

    public void DisableClickableDecos() => Each(FindAllUnlockedDecoSlots(), static slot => slot.DisallowButtonClick());

    /// <summary>
    /// Reaches the slots that are unlocked and occupied at the time of the call. A slot that gets
    /// its animal afterwards is not touched and needs another call.
    /// </summary>
    public void EnableClickableAnimals() => Each(FindAllOccupiedAnimalSlots(), static slot => slot.AllowButtonClick());

    public void DisableClickableAnimals() => Each(FindAllOccupiedAnimalSlots(), static slot => slot.DisallowButtonClick());

    public void ShowUnlockInfoBubble(string? slotId, string info)
    {
        // Closing them all first leaves at most one bubble open. With an unknown slot id, all stay
        // closed.
        Each(_animalSlotUnlocks, static bubble => bubble.DisableView());
        _animalSlotUnlocks.FirstOrDefault(bubble => bubble.SlotId == slotId)?.Show(info);
    }

    public void ToggleAllDecoNotificationBadgeVisibility(bool isVisible) =>
        Each(FindAllUnlockedDecoSlots(), slot => slot.ToggleNotificationVisibility(isVisible));

    private static void Each<T>(IEnumerable<T> all, Action<T> what)
    {
        foreach (var one in all)
            what(one);
    }

    /// <summary>
    /// Animals that stand in no slot are dropped by OfType, since their search gives null. The
    /// search is lazy: each animal is looked up just before its slot is handled.
    /// </summary>
    private void OfAnimals(IEnumerable<IAnimalSanctuaryAnimalModel> animals, Action<IAnimalSlotView> what) =>
        Each(animals.Select(animal => FindAnimalSlotByAnimalId(animal.AnimalId)).OfType<IAnimalSlotView>(), what);

    private void UnlockMap(IAnimalSanctuaryHabitatModel habitat)
    {
        // Without any configuration nothing is switched, neither on nor off, and the views keep
        // the state they came with.
        if (habitat.UnlockConfigs.Count == 0)
        {
            logger.ErrorLog("AnimalHabitatMapController.UnlockMap() - configs for habitat unlock are null");
            return;
        }
        // This loop only reports gaps and doesn't stop the unlocking. A habitat at level 3 with
        // rows for 1 and 3 logs level 2 and still opens the zones of the other two.
        for (var level = 1; level <= habitat.HabitatLevel; level++)
            if (!habitat.UnlockConfigs.ContainsKey(level))
                logger.ErrorLog("AnimalHabitatMapController.UnlockMap cannot get level unlock config " + level.ToString(CultureInfo.InvariantCulture));
        // Zones add up over the levels: at level 2, a row for level 1 with zone A and one for
        // level 2 with zone B open both, while a row for level 3 is left out. The set swallows
        // zones named twice.
        var zones = habitat.UnlockConfigs.Values.Where(step => step.HabitatLevel <= habitat.HabitatLevel).SelectMany(static step => step.EnabledZones).ToHashSet();
        Switch(_zones, zones.Contains, static zone => zone.ZoneId, static zone => zone.EnableZone(), static zone => zone.DisableZone());
        // The ids are fetched once, when the Contains delegate is made, and then serve for all the
        // slots.
        Switch(_decoSlots, utils.GetUnlockedDecoSlotIds(habitat).Contains, static slot => slot.SlotId,
            static slot => slot.EnableSlot(), static slot => slot.DisableSlot());
        Switch(_animalSlots, utils.GetUnlockedAnimalSlotIds(habitat).Contains, static slot => slot.SlotId,
            static slot => slot.EnableSlot(), static slot => slot.DisableSlot());
    }

    /// <summary>
    /// Calls exactly one of the two actions for each view, so a view that isn't open is actively
    /// closed rather than left as it was.
    /// </summary>
    private static void Switch<T>(IEnumerable<T> all, Func<string, bool> isOpen, Func<T, string> id, Action<T> on, Action<T> off) =>
        Each(all, one => (isOpen(id(one)) ? on : off)(one));
}
