/*
 * Builds the names of animal and decoration prefabs and bundles, and loads the prefabs from the
 * game's resources. The three Get...Async methods differ only in folder and component type and all
 * go through Load, which starts DoLoad as a sequence on the update manager. The callback gets the
 * component of the template itself, not a new instance.
 */
using System.Collections;
using Animal = AnimalSanctuaryAnimalModel;
using Rarity = AnimalSanctuaryDecoModel.Rarity;

/// <summary>Everything comes with the game, so a bundle is no more than a name under which loads are counted.</summary>
public sealed class AnimalSanctuaryAssetBundleService : IAnimalSanctuaryAssetBundleService
{
    /// <summary>
    /// The name builders append this and DoLoad cuts it off again, so a prefab name given to a load
    /// has to end with it.
    /// </summary>
    private const string Ending = ".prefab";

    /// <summary>
    /// One entry for each successful load, so a bundle loaded three times is listed three times.
    /// </summary>
    private readonly List<string> _loadedBundles = [];

    public void GetDecoIconAsync(string bundleName, string prefabName, Action<AnimalSanctuaryDecoIconView?>? callback) =>
        Load("icons", bundleName, prefabName, callback);

    public void GetDecoAsync(string bundleName, string prefabName, Action<AnimalHabitatDecoView?>? callback) =>
        Load("decorations", bundleName, prefabName, callback);

    public void GetAnimalAsync(string bundleName, string prefabName, Action<AnimalView?>? callback) => Load("animals", bundleName, prefabName, callback);

    public void UnloadAllBundles() => _loadedBundles.Clear();

    /// <summary>
    /// Removes every entry of that name at once, however often it was loaded. Views already handed
    /// out are not touched.
    /// </summary>
    public void UnloadBundle(string bundleName) => _loadedBundles.RemoveAll(loaded => loaded == bundleName);

    /// <summary>
    /// Rarity is part of the name only for adults; for other ages the argument is ignored and the
    /// name ends after the gender.
    /// </summary>
    public string GetAnimalPrefabName(string habitatType, Animal.AnimalAge age, Animal.AnimalGender gender, Animal.AdultRarity rarity) =>
        $"animal_{habitatType}_{age}_{gender}{(age == Animal.AnimalAge.adult ? $"_{rarity}" : "")}{Ending}";

    public string GetDecoPrefabName(string habitatType, string slotId, string decoId, Rarity tier) => $"{habitatType}_deco_{slotId}_{decoId}_{tier}{Ending}";

    public string GetDecoIconPrefabName(string habitatType, string slotId, string decoId, Rarity tier) =>
        $"{habitatType}_deco_icon_{slotId}_{decoId}_{tier}{Ending}";

    public string GetDecoBundleId(string habitatType, string slotId) => $"lorvane_as_{habitatType}_deco_bundle_{slotId}.assetbundle";

    public string GetDecoIconBundleId(string habitatType, string slotId) => $"lorvane_as_{habitatType}_deco_icon_bundle_{slotId}.assetbundle";

    public string GetAnimalBundleId(string habitatType) => $"lorvane_as_animal_{habitatType}_bundle.assetbundle";

    private void Load<T>(string folder, string bundleName, string prefabName, Action<T?>? callback) where T : Component =>
        UpdateMgr.Inst.StartSequence(DoLoad(folder, bundleName, prefabName, callback));

    /// <summary>Nobody hears of it before his call has ended.</summary>
    private IEnumerator DoLoad<T>(string folder, string bundleName, string prefabName, Action<T?>? callback) where T : Component
    {
        yield return null;
        // The path comes from folder and prefab name alone: "x.prefab" in "icons" is looked up as
        // "sanctuary/icons/x". The result is null both when the resource is missing and when it
        // lacks the component.
        var view = Resources.Find<GameObject>($"sanctuary/{folder}/{prefabName[..^Ending.Length]}")?.GetComponent<T>();
        if (view != null)
            _loadedBundles.Add(bundleName);
        callback?.Invoke(view);
    }
}
