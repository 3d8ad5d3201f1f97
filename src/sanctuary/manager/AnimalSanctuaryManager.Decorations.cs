/*
 * Finds the decorations of a habitat slot in the loaded sanctuary, and fetches or unloads the
 * bundles that hold animals, decorations and icons. The lookups go through Slot and give null
 * where habitat or slot is unknown. Prefab requests derive a bundle id and a prefab name from the
 * model, and the unload methods derive the same bundle id again. Decoration counts go to
 * analytics, after a load if no sanctuary is there yet.
 */
using DecoState = AnimalSanctuaryDecoModel.DecoState;

/// <summary>Decorations, and the templates of all that stands in a habitat.</summary>
public sealed partial class AnimalSanctuaryManager
{
    public IAnimalSanctuaryShopItemConfig[] GetAnimalSanctuaryShopItemConfig() => _dataService.GetAnimalSanctuaryShopItemConfig();

    public IRewardVisualCfgEntry GetResourceCfgById(string id) => _dataService.GetResourceCfgById(id);

    /// <summary>
    /// A read-only wrapper around the model's own list, not a copy, so later changes to that list
    /// show through.
    /// </summary>
    public IReadOnlyList<IAnimalSanctuaryDecoModel>? GetDecosForSlot(string? habitatType, string? slotId) => Slot(habitatType, slotId)?.AsReadOnly();

    /// <summary>
    /// FindAll builds a new list: empty if the slot has only defaults, null if the slot is unknown.
    /// </summary>
    public List<IAnimalSanctuaryDecoModel>? GetDecosForSlotWithoutDefault(string? habitatType, string? slotId) =>
        Slot(habitatType, slotId)?.FindAll(static deco => !deco.IsDefault);

    public IAnimalSanctuaryDecoModel? GetSelectedDecoForSlot(string? habitatType, string? slotId) =>
        Slot(habitatType, slotId)?.Find(static deco => deco.Selected);

    public IAnimalSanctuaryDecoModel? GetDefaultDecoForSlot(string? habitatType, string? slotId) =>
        Slot(habitatType, slotId)?.Find(static deco => deco.IsDefault);

    /// <summary>
    /// With default A and selected B this gives B; with nothing selected it gives A, and with
    /// neither, null.
    /// </summary>
    public IAnimalSanctuaryDecoModel? GetCurrentDecoForSlot(string? habitatType, string? slotId) =>
        GetSelectedDecoForSlot(habitatType, slotId) ?? GetDefaultDecoForSlot(habitatType, slotId);

    public IAnimalSanctuaryDecoModel? GetSpecificDeco(string? decoId, string? habitatType, string? slotId) =>
        Slot(habitatType, slotId)?.Find(deco => deco.DecoId == decoId);

    /// <summary>
    /// The bundle depends on the habitat type alone; age, gender and rarity only pick the prefab
    /// inside it.
    /// </summary>
    public void GetAnimalPrefab(IAnimalSanctuaryAnimalModel animal, Action<AnimalView?>? callback) => _bundleService.GetAnimalAsync(
        _bundleService.GetAnimalBundleId(animal.HabitatType),
        _bundleService.GetAnimalPrefabName(animal.HabitatType, animal.Age, animal.Gender, animal.AnimalRarity), callback);

    public void GetDecoPrefab(IAnimalSanctuaryDecoModel deco, Action<AnimalHabitatDecoView?>? callback) => _bundleService.GetDecoAsync(
        _bundleService.GetDecoBundleId(deco.HabitatType, deco.SlotId),
        _bundleService.GetDecoPrefabName(deco.HabitatType, deco.SlotId, deco.DecoId, deco.DecoRarity), callback);

    public void GetDecoIconPrefab(IAnimalSanctuaryDecoModel deco, Action<AnimalSanctuaryDecoIconView?>? callback) => _bundleService.GetDecoIconAsync(
        _bundleService.GetDecoIconBundleId(deco.HabitatType, deco.SlotId),
        _bundleService.GetDecoIconPrefabName(deco.HabitatType, deco.SlotId, deco.DecoId, deco.DecoRarity), callback);

    public void UnloadAllBundles() => _bundleService.UnloadAllBundles();

    /// <summary>
    /// The bundle belongs to the whole slot, so this also unloads it for the other decorations
    /// there.
    /// </summary>
    public void UnloadDecoSlot(IAnimalSanctuaryDecoModel deco) => _bundleService.UnloadBundle(_bundleService.GetDecoBundleId(deco.HabitatType, deco.SlotId));

    public void UnloadDecoIcons(IAnimalSanctuaryDecoModel deco) =>
        _bundleService.UnloadBundle(_bundleService.GetDecoIconBundleId(deco.HabitatType, deco.SlotId));

    /// <summary>
    /// Affects the bundle shared by all animals of this habitat type, not just the one passed in.
    /// </summary>
    public void UnloadAnimalSlot(IAnimalSanctuaryAnimalModel animal) => _bundleService.UnloadBundle(_bundleService.GetAnimalBundleId(animal.HabitatType));

    public void SendInventoryStateAnalytic()
    {
        // The load's result is ignored: if it fails and no sanctuary is there, Habitats is empty
        // and nothing is reported.
        if (GetSanctuary() != null)
            ReportDecorations();
        else
            LoadAnimalSanctuary("AnimalSanctuaryManager.SendInventoryStateAnalytic()", (_, _) => ReportDecorations());
    }

    /// <summary>
    /// A null slot id is replaced because a dictionary lookup throws on a null key.
    /// </summary>
    private List<IAnimalSanctuaryDecoModel>? Slot(string? habitatType, string? slotId) => GetHabitat(habitatType)?.Decos.GetValueOrDefault(slotId ?? "");

    private void ReportDecorations()
    {
        var utils = Locator.Inst.GetService<IAnimalSanctuaryUtils>();
        foreach (var habitat in Habitats)
        {
            var decos = habitat.Decos.Values.SelectMany(static slot => slot).ToList();
            // One report per habitat, with counts that can overlap: the first ignores the state,
            // so a decoration coming soon may be in it and in the third. Without utils the first
            // is 0.
            _analytics.DecoInventoryState(habitat.HabitatType,
                decos.Count(deco => utils != null && !deco.IsDefault && !utils.IsDecoPurchasableByPaws(deco) && !utils.IsDecoPurchasableByIAP(deco)),
                decos.Count(static deco => !deco.IsDefault && deco.State is not (DecoState.unavailable or DecoState.comingSoon or DecoState.preview)),
                decos.Count(static deco => deco.State == DecoState.comingSoon), decos.Count(static deco => deco.State == DecoState.preview));
        }
    }
}
